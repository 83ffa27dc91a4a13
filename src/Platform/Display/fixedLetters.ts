import type { TextStyle } from 'react-native';

/** Phones need no style to keep letters in their size: `allowFontScaling` does it. */
export const fixedLetters: TextStyle | undefined = undefined;
