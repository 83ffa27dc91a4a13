import type { View } from 'react-native';

/** Keeps the Tab key from what is drawn and not shown. Phones have `aria-hidden` for it. */
export const setInert = (_view: View, _isInert: boolean): void => undefined;
