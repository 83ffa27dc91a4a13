import { AccessibilityInfo, type HostInstance } from 'react-native';

/** After a change of what a view shows, screen readers go on at its beginning. */
export const focusHeading = (view: HostInstance): void => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
