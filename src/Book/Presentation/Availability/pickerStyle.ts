import type { TextStyle, ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { checkColorType, getPageColors } from '#/Core/Frame/Theme/colors';
import { getBorderStyle, getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { whereArrowsAre } from '#/Core/Presentation/Components/Scrolling/createSectionView';

const centered: TextStyle = { textAlign: 'center', marginBottom: 0 };
/** An equal share of the row. */
const cell: ViewStyle = { flexGrow: 1, flexShrink: 1, flexBasis: 0 };
const row: ViewStyle = { flexDirection: 'row', alignItems: 'center' };

export const getPickerStyle = ({ colors }: StyleTheme, media: MediaQuery) => {
  const secondary = colors?.secondary_color || '#2353af';
  const scheme = getColorScheme().value.colors;
  return {
    container: { width: '100%', maxWidth: 800, alignSelf: 'center' } as ViewStyle,
    btn_row: row,
    btn: { ...row, gap: 10, minHeight: 44, paddingHorizontal: 6 } as ViewStyle,
    btn_icon: { width: 16, color: secondary },
    btn_text: { marginBottom: 0 } as TextStyle,
    btn_arrow: { width: 10, color: scheme.text },

    header: {
      paddingVertical: 6,
      ...getBorderStyle(),
      ...whereArrowsAre(media)({ paddingHorizontal: 65 }),
    } as ViewStyle,
    item_container: {
      alignItems: 'center',
      justifyContent: 'center',
      minWidth: 70,
      minHeight: 86,
      paddingVertical: 8,
      paddingHorizontal: 6,
      borderRadius: RADIUS,
      backgroundColor: '#fff',
      ...Shadow.level(1),
    } as ViewStyle,
    item_container_selected: { backgroundColor: secondary } as ViewStyle,
    item_text_selected: { color: checkColorType(secondary) === 'light' ? '#fff' : '#000' },
    item_caption: { ...centered, fontSize: 12, lineHeight: 16 } as TextStyle,
    item_title: centered,
    item_subtitle: { ...centered, fontSize: 12, lineHeight: 16, fontWeight: '600' } as TextStyle,
    /** A corner of the card. */
    tag: {
      position: 'absolute',
      top: 0,
      right: 0,
      borderTopWidth: 30,
      borderLeftWidth: 30,
      borderTopColor: '#000',
      borderLeftColor: 'transparent',
      borderTopRightRadius: RADIUS,
    } as ViewStyle,
    tag_content: { position: 'absolute', top: 4, right: 4 } as ViewStyle,
    tag_image: { width: 9, height: 9 } as ViewStyle,

    /** The times. */
    scroll_view: {} as ViewStyle,
    row: { ...row, gap: 8, minHeight: 60, paddingVertical: 8, ...getBorderStyle() } as ViewStyle,
    cell,
    membership_cell: {
      ...cell,
      ...row,
      flexWrap: 'wrap',
      alignContent: 'center',
      justifyContent: 'center',
      gap: 4,
      minHeight: 44,
    } as ViewStyle,
    /** Of the titles above the times. */
    caption: { ...centered, fontSize: 12, lineHeight: 16, ...media.sm({ fontSize: 14, lineHeight: 18 }) } as TextStyle,
    cell_text: centered,
    bold_text: { fontWeight: '600' } as TextStyle,
    primary_text: { flexShrink: 1, color: getPageColors(getColorScheme().value).accent } as TextStyle,
    membership_icon: { width: 14, color: secondary },

    held_time: { marginBottom: 0, paddingHorizontal: 6, paddingBottom: 12, fontWeight: '600' } as TextStyle,
    no_times: { ...centered, paddingVertical: 24 } as TextStyle,

    badges: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4, marginTop: 4 } as ViewStyle,
    badge: {
      ...row,
      maxWidth: '100%',
      gap: 4,
      paddingVertical: 2,
      paddingHorizontal: 6,
      borderRadius: 4,
      ...Shadow.level(1),
    } as ViewStyle,
    badge_image: { width: 9, height: 9 } as ViewStyle,
    badge_text: { flexShrink: 1, fontSize: 10, lineHeight: 14, fontWeight: '600' } as TextStyle,

    modal: {} as ViewStyle,
    /** Never drawn: "flex" stands for a sheet, "none" for a card at the button. */
    action_sheet: { display: 'flex', ...media.sm({ display: 'none' }) } as Pick<ViewStyle, 'display'>,
    card: { borderWidth: 1, borderColor: secondary } as ViewStyle,
    card_body: { paddingTop: 30, paddingHorizontal: 30, paddingBottom: 24 } as ViewStyle,
  };
};

export type PickerStyle = ReturnType<typeof getPickerStyle>;
