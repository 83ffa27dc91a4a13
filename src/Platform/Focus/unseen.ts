import type { ViewStyle } from 'react-native';

/** The style of texts for screen readers alone, which skip what is not drawn at all. */
export const unseen = {
  position: 'absolute',
  top: 0,
  left: 0,
  width: 1,
  height: 1,
  margin: 0,
  overflow: 'hidden',
} as const satisfies ViewStyle;
