import type { ViewProps } from 'react-native';

/** Phones take the focus from a text field only where a list does not let presses through. */
export const keepFocus: ViewProps = {};
