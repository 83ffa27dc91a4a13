import { StyleSheet, type TextStyle } from 'react-native';

/** The style of texts in boxes that don't grow, for customers who have their browser enlarge letters alone. */
export const { fixedLetters } = StyleSheet.create({ fixedLetters: { textSizeAdjust: '100%' } as TextStyle });
