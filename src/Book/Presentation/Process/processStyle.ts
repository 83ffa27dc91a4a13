import type { TextStyle, ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { isLow } from '#/Core/Frame/Theme/screen';
import { FIELD_LINE } from '#/Core/Frame/Theme/shapes';
import { finishStyle } from '../Finish/finishStyle';

const row: ViewStyle = { flexDirection: 'row', alignItems: 'center' };

export const getProcessStyle = ({ colors }: StyleTheme, media: MediaQuery) => {
  const { scheme, colors: own } = getColorScheme().value;
  const isDark = scheme === 'dark';
  const secondary = colors?.secondary_color || '#1155cc';
  // There the questions need all the room that header and menu leave.
  const isTight = isLow();
  return {
    /** Everything below the header. */
    root: {
      flexDirection: 'row',
      flexGrow: 1,
      flexShrink: 1,
      flexBasis: 0,
      ...media.lg({ width: '100%', maxWidth: 960, alignSelf: 'center' }),
      ...media.xl({ maxWidth: 1140 }),
    } as ViewStyle,
    content: { flexGrow: 1, flexShrink: 1, flexBasis: 0 } as ViewStyle,
    body: { flexGrow: 1, padding: 20, ...(isTight && { paddingVertical: 5 }) } as ViewStyle,
    sidebar: {
      display: 'none',
      ...(!isTight && media.sm({ display: 'flex', flexGrow: 1, flexShrink: 1, flexBasis: 0, maxWidth: 460 })),
    } as ViewStyle,
    sidebar_content: { padding: 20, gap: 12 } as ViewStyle,
    card: {} as ViewStyle,
    border: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: FIELD_LINE } as ViewStyle,
    cancel_policy_icon: { color: own.text },
    cancel_policy_btn: { ...row, alignSelf: 'flex-start', gap: 12, minHeight: 44 } as ViewStyle,
    cancel_policy_text: { textDecorationLine: 'underline' } as TextStyle,

    /** How the studio reaches the customer. What opens in it lies over the questions. */
    summary: { zIndex: 1, width: '100%', maxWidth: 600, alignSelf: 'center', marginBottom: 30 } as ViewStyle,
    label: { ...row, gap: 12, marginTop: 20, marginBottom: 10 } as ViewStyle,
    icon: { color: isDark ? '#fff' : own.text },
    text: { flexShrink: 1, marginBottom: 0 } as TextStyle,
    input: { marginBottom: 10 } as ViewStyle,
    /** What the account has given is there to be read. */
    input_locked: { backgroundColor: '#f0f3f7', color: '#4f657e' } as TextStyle,
    list_item: { marginBottom: 10 } as ViewStyle,
    add_btn: {} as ViewStyle,
    add_icon: { color: secondary },
    add_text: { color: secondary } as TextStyle,

    /** The consent. */
    details: { marginTop: 20 } as ViewStyle,
    consent: { ...row, flexWrap: 'wrap', flexShrink: 1, columnGap: 4 } as ViewStyle,
    choice_item_text: { marginBottom: 0 } as TextStyle,
    /** The links in its words. */
    underline_btn: {} as ViewStyle,
    error: { color: isDark ? '#ff9d9d' : '#c40000' } as TextStyle,
    caption_row: { ...row, flexWrap: 'wrap', justifyContent: 'space-between', gap: 12, marginTop: 20 } as ViewStyle,
    caption: { marginBottom: 0 } as TextStyle,

    /** The last page. */
    finish: { width: '100%', maxWidth: 600, alignSelf: 'center' } as ViewStyle,
    ...finishStyle,

    /** What the studio announces above the questions. */
    primary_banner: { width: '100%', maxWidth: 600, alignSelf: 'center', marginBottom: 20 } as ViewStyle,
    tag_details: { ...row, gap: 12, paddingHorizontal: 20, paddingVertical: 8 } as ViewStyle,
    tag_details_image: { width: 16, height: 16 } as ViewStyle,
    tag_details_text: { flexShrink: 1, marginBottom: 0 } as TextStyle,

    footer: {
      ...row,
      justifyContent: 'space-between',
      gap: 12,
      paddingTop: isTight ? 4 : 10,
      paddingHorizontal: 20,
      backgroundColor: own.background,
    } as ViewStyle,
    footer_btn: { flexGrow: 1, maxWidth: 120 } as ViewStyle,
    /** Behind the summary that slides up. */
    slider: { backgroundColor: 'rgba(0, 0, 0, 0.5)' } as ViewStyle,
    slider_btn: { ...row, flexGrow: 1, flexShrink: 1, flexBasis: 0, gap: 12, minHeight: 44 } as ViewStyle,
    slider_btn_icon: { color: own.text },
    slider_btn_text: { marginBottom: 0 } as TextStyle,
    voucher: { color: isDark ? own.text : colors?.primary_color || own.text } as TextStyle,
    voucher_applied: { color: isDark ? '#7ecc94' : '#18662f' } as TextStyle,
    header: { visible: true },
    logo: { width: '60%', height: 30, ...media.sm({ height: 40 }) } as ViewStyle,
  };
};

export type ProcessStyle = ReturnType<typeof getProcessStyle>;
