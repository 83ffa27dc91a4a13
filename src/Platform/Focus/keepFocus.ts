import type { BlurEvent, ViewProps } from 'react-native';

/** Phones take the focus from a text field only where a list does not let presses through. */
export const keepFocus: ViewProps = {};

/** Nothing but text fields has the focus there. */
export const isFocusKept = (_event: BlurEvent): boolean => false;
