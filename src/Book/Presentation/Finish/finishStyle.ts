import type { TextStyle, ViewStyle } from 'react-native';
import { RADIUS } from '#/Core/Frame/Theme/shapes';

/** The style of the thanks for a booking and of the question how that was. */
export const finishStyle = {
  title: {} as TextStyle,
  description: {} as TextStyle,
  bold: { fontSize: 16, lineHeight: 24 } as TextStyle,
  rate: { marginTop: 20, padding: 20, borderRadius: RADIUS, backgroundColor: '#f0f3f7' } as ViewStyle,
  rateTitle: {} as TextStyle,
  /** The thanks for it. */
  rateDescription: { marginBottom: 0 } as TextStyle,
  rateLabel: { marginTop: 10, marginBottom: 10 } as TextStyle,
  rateComment: {} as ViewStyle,
  rateActions: { alignItems: 'flex-start', marginTop: 10 } as ViewStyle,
};

export type FinishStyle = typeof finishStyle;
