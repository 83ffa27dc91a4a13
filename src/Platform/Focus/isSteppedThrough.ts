import { AccessibilityInfo, type ViewInstance } from 'react-native';

/**
 * Whether the customer steps from control to control in a view, by the keyboard or with a screen reader: nothing in it may
 * disappear by itself then. Phones do not tell where a screen reader is, only that there is one.
 */
export const isSteppedThrough = (_view: ViewInstance | null): Promise<boolean> =>
  AccessibilityInfo.isScreenReaderEnabled();
