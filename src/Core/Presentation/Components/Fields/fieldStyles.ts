import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { FIELD_LINE, RADIUS } from '#/Core/Frame/Theme/shapes';

const GROUND = '#fff';
const BAND = '#F0F3F7';
const TEXT = '#394E66';
const HINT = '#4F657E';
const PLACEHOLDER = 'rgb(115, 135, 159)';
const INSET = 15;

export const ERROR_COLOR = 'rgb(255, 0, 0)';

const affix: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  paddingHorizontal: INSET,
  backgroundColor: BAND,
};

/** The layout "input". */
export const getFieldStyle = ({ colors, fonts }: StyleTheme) => ({
  /** Leaves room for the label, which floats on the upper border. */
  container: { position: 'relative', paddingTop: 5 } as ViewStyle,
  inputContainer: {
    borderRadius: RADIUS,
    borderWidth: 1,
    borderStyle: 'solid',
    borderColor: colors?.link_color || FIELD_LINE,
    backgroundColor: GROUND,
  } as ViewStyle,
  inputContainerFocused: { borderColor: colors?.secondary_color || 'rgb(17, 90, 201)' } as ViewStyle,
  input: { flexDirection: 'row', alignItems: 'center' } as ViewStyle,
  textInput: {
    // Fields of several lines grow only when their caller sets a larger maximum.
    minHeight: 48,
    maxHeight: 48,
    paddingHorizontal: INSET,
    paddingVertical: 0,
    borderWidth: 0,
    borderRadius: RADIUS,
    backgroundColor: GROUND,
    fontFamily: fonts?.primary,
    fontSize: 16,
    lineHeight: 18,
    color: PLACEHOLDER,
    // The border tells where the focus is. Of the browser's own style of ring the width would be ignored.
    outlineStyle: 'solid',
    outlineWidth: 0,
  } as TextStyle,
  textInputHovered: { color: TEXT } as TextStyle,
  textInputFocused: { color: TEXT } as TextStyle,
  textInputDisabled: { color: '#BFCCDA' } as TextStyle,
  label: {
    paddingHorizontal: 2,
    borderRadius: 3,
    backgroundColor: GROUND,
    fontSize: 16,
    lineHeight: 18,
    color: 'rgba(115, 135, 159, 1)',
  } as TextStyle,
  before: { ...affix, borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS } as ViewStyle,
  after: { ...affix, borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS } as ViewStyle,
  clearBtn: { paddingHorizontal: INSET } as ViewStyle,
  hint: { paddingLeft: INSET, fontSize: 12, lineHeight: 24, color: HINT } as TextStyle,
  hintOnDark: { color: '#D5DDE7' } as TextStyle,
  errorText: { minHeight: 25, color: 'rgba(255, 0, 0, 1)' } as TextStyle,
  errorTextOnDark: { color: '#FF9B9B' } as TextStyle,
  innerHint: {
    paddingVertical: 12,
    paddingRight: 12,
    paddingLeft: INSET,
    borderBottomLeftRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
    backgroundColor: BAND,
    fontSize: 14,
    lineHeight: 20,
    color: HINT,
  } as TextStyle,
});

/** The minimum wins over a smaller maximum, as in a browser: phones would apply the maximum. */
export function limitHeight(...style: StyleProp<TextStyle>[]): TextStyle | null {
  const { minHeight, maxHeight } = StyleSheet.flatten(style) ?? {};
  return typeof minHeight === 'number' && typeof maxHeight === 'number' && minHeight > maxHeight
    ? { maxHeight: minHeight }
    : null;
}

export type FieldStyle = ReturnType<typeof getFieldStyle>;
