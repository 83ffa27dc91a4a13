import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import type { Size } from '#/Core/Frame/Theme/screen';
import { FIELD_LINE, RADIUS } from '#/Core/Frame/Theme/shapes';

const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 12 };
const topCorners = (radius: number) => ({ borderTopLeftRadius: radius, borderTopRightRadius: radius });

export const getCardStyle = (
  { colors }: StyleTheme,
  _media: MediaQuery,
  _window: Size,
  { compact }: { compact?: boolean },
) => {
  const { scheme: name, colors: scheme } = getColorScheme().value;
  const secondary = colors?.secondary_color || '#2e67cb';
  const applied = name === 'dark' ? '#7ecc94' : '#18662f';
  const corners = topCorners(compact ? 0 : RADIUS);
  const line = compact ? undefined : { borderTopWidth: 1, borderTopColor: FIELD_LINE };
  return {
    container: (compact ? { borderRadius: 0 } : {}) as ViewStyle,
    body: { paddingHorizontal: 0, paddingVertical: 0 } as ViewStyle,
    header: {
      minHeight: 110,
      justifyContent: 'flex-end',
      padding: 20,
      backgroundColor: scheme.empty_background_color,
      ...corners,
    } as ViewStyle,
    header_image: { ...StyleSheet.absoluteFill, overflow: 'hidden', ...corners } as ViewStyle,
    /** The title has to be read on a bright picture too. */
    header_overlay: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)', ...corners } as ViewStyle,
    title: { marginBottom: 0 } as TextStyle,

    /** Each part of the card. */
    content: { paddingHorizontal: 20, paddingVertical: compact ? 8 : 16, ...line } as ViewStyle,

    text_row: { ...row, paddingVertical: 5 } as ViewStyle,
    text_icon: { width: 18, color: scheme.text },
    text: { flexShrink: 1, marginBottom: 0 } as TextStyle,

    btn: { ...row, justifyContent: 'space-between', minHeight: 44 } as ViewStyle,
    icon: { color: scheme.text },
    details: { paddingLeft: 25, paddingBottom: 4, gap: 12 } as ViewStyle,
    detail: { ...row, alignItems: 'flex-start' } as ViewStyle,
    detail_title: { flexGrow: 1, flexShrink: 1 } as TextStyle,
    detail_caption: {} as TextStyle,
    edit: {} as TextStyle,

    /** What opens the tip or the promo code. */
    add_btn: {} as ViewStyle,
    add_btn_icon: { color: secondary },
    add_btn_text: { color: secondary } as TextStyle,
    promo_code_container: { paddingTop: 12, paddingBottom: compact ? 0 : 4 } as ViewStyle,
    promo_code_row: { ...row, flexWrap: 'wrap', gap: 4 } as ViewStyle,
    promo_code_input: { flexGrow: 1, flexShrink: 1, flexBasis: 0 } as ViewStyle,
    voucher: {
      ...row,
      flexGrow: 1,
      flexShrink: 1,
      justifyContent: 'space-between',
      minHeight: 48,
      paddingHorizontal: 15,
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: FIELD_LINE,
      borderRadius: RADIUS,
    } as ViewStyle,
    voucher_text: { flexShrink: 1, marginBottom: 0 } as TextStyle,
    voucher_icon: { color: applied },
    voucher_message: { marginTop: 8, color: applied } as TextStyle,

    footer: { gap: 10 } as ViewStyle,
    /** A row of the price, with what describes it. */
    breakdown: {} as ViewStyle,
    row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 } as ViewStyle,
    /** A long name breaks beside its price, which goes below it only where letters are large. */
    item_text: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: '50%', marginBottom: 0 } as TextStyle,
    item_price: { marginLeft: 'auto', marginBottom: 0 } as TextStyle,
    note: { padding: 12, borderRadius: 4, backgroundColor: '#E9F6FE', color: '#2353af' } as TextStyle,
  };
};

export type CardStyle = ReturnType<typeof getCardStyle>;
