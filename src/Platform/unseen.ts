import type { TextStyle } from 'react-native';

/** For screen readers alone: they skip a text that is not drawn at all. */
export const unseen = {
  position: 'absolute',
  top: 0,
  left: 0,
  width: 1,
  height: 1,
  margin: 0,
  overflow: 'hidden',
  color: 'transparent',
  fontSize: 1,
  lineHeight: 1,
} as const satisfies TextStyle;
