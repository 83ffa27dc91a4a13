import { AccessibilityInfo } from 'react-native';

/**
 * Reads a text out. Most news come as a press has closed a dialog or led elsewhere: with a lower priority iPhones would
 * break off to read what has the focus then.
 */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { priority: 'high' });
