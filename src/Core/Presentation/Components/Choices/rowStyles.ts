import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export const smallText: TextStyle = { fontSize: 12, lineHeight: 16 };

/** The layout of a control with its texts beside it. */
export const getRowStyle = (disabled = false) => ({
  /** Without wrapping: it would move long texts below the control. */
  container: { flexDirection: 'row', alignItems: 'center', gap: 15, opacity: disabled ? 0.4 : 1 } as ViewStyle,
  /** Takes the room that is left. Where the row is as wide as its content, that is as much as the texts need. */
  end: { flexGrow: 1, flexShrink: 1 } as ViewStyle,
  title: { fontSize: 16, lineHeight: 20 } as TextStyle,
  description: smallText,
});

export interface RowStyle extends Omit<ReturnType<typeof getRowStyle>, 'container'> {
  container: StyleProp<ViewStyle>;
  /** Of the price. Without it none is drawn. */
  caption?: TextStyle;
}

export const reversed: ViewStyle = { flexDirection: 'row-reverse' };
