import type { TextStyle, ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { FIELD_LINE, RADIUS } from '#/Core/Frame/Theme/shapes';
import type { InputProps } from '../types';

const line: TextStyle = { fontSize: 16, lineHeight: 18 };

/** What fields whose value is picked have in common. */
export const getPickerStyle = (
  { colors }: StyleTheme,
  media: MediaQuery,
  { disabled, disabledStyle }: Pick<InputProps, 'disabled' | 'disabledStyle'>,
) => {
  const opacity = disabled && !disabledStyle ? 0.4 : 1;
  return {
    /** With the room of a text field for the floating label: the boxes of both stand in one line. */
    container: { width: '100%', minWidth: 200, paddingTop: 5 } as ViewStyle,
    input: {
      borderRadius: RADIUS,
      borderWidth: 1,
      borderStyle: 'solid',
      // As text fields have it, beside which they stand.
      borderColor: colors?.link_color || FIELD_LINE,
      backgroundColor: '#fff',
    } as ViewStyle,
    placeholder: { ...line, color: 'rgb(115, 135, 159)', opacity } as TextStyle,
    text: { ...line, color: '#394E66', opacity } as TextStyle,
    label: {
      ...line,
      paddingHorizontal: 2,
      borderRadius: 3,
      backgroundColor: '#fff',
      color: `rgba(115, 135, 159, ${opacity})`,
    } as TextStyle,
    modal: { flex: 1 } as ViewStyle,
    /** Its border has the colour that the field itself takes while it is open. */
    card: { borderWidth: 1, borderColor: colors?.secondary_color || 'rgb(17, 85, 204)' } as ViewStyle,
    /** Never drawn: "flex" stands for a sheet, "none" for a card at the field. */
    actionSheet: { display: 'flex', ...media.sm({ display: 'none' }) } as Pick<ViewStyle, 'display'>,
  };
};
