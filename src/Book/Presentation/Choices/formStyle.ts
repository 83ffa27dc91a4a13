import type { TextStyle, ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { getBorderStyle } from '#/Core/Frame/Theme/colorScheme';
import { RADIUS } from '#/Core/Frame/Theme/shapes';

const column = (maxWidth: number): ViewStyle => ({ width: '100%', maxWidth, alignSelf: 'center' });
const row: ViewStyle = { flexDirection: 'row', alignItems: 'center' };

export const getFormStyle = ({ colors }: StyleTheme, media: MediaQuery) => {
  const secondary = colors?.secondary_color || 'rgb(17, 85, 204)';
  return {
    container: {} as ViewStyle,
    /** Of a question, with its title. */
    content: { ...column(800), marginBottom: 30 } as ViewStyle,
    /** Of its answers. */
    body: column(600),
    title: { marginBottom: 10 } as TextStyle,
    description: { marginBottom: 10 } as TextStyle,

    /** What is found lies over the page: phones scroll no further than this. */
    search: { minHeight: 380 } as ViewStyle,
    most_popular_container: {} as ViewStyle,
    most_popular_content: {} as ViewStyle,

    choice_item_container: getBorderStyle() as ViewStyle,
    choice_item_content: {
      ...row,
      flexWrap: 'wrap',
      alignContent: 'center',
      gap: 12,
      minHeight: 52,
      paddingVertical: 12,
    } as ViewStyle,
    choice_item_start: {} as ViewStyle,
    /** With less room, what stands behind the texts goes below them. */
    choice_item_end: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: '50%' } as ViewStyle,
    choice_item_title: { fontSize: 18, lineHeight: 24, marginBottom: 0 } as TextStyle,
    choice_item_description: { marginTop: 2 } as TextStyle,
    choice_item_image: { width: 42, height: 42 } as ViewStyle,
    /** Of the price. */
    details: { marginLeft: 'auto' } as ViewStyle,
    caption: { fontWeight: '600' } as TextStyle,
    /** What belongs to an answer stands below it. */
    nested: { paddingLeft: 20, paddingBottom: 8 } as ViewStyle,
    info: { color: secondary },
    text_field: {} as TextStyle,
    /** What the studio tells of an answer. */
    modal: {} as ViewStyle,
    modal_body: {} as ViewStyle,
    modal_footer: {} as ViewStyle,

    multiselect_choice_items: { marginTop: 10 } as ViewStyle,
    multiselect_item: { ...row, gap: 12, minHeight: 52, paddingVertical: 8, ...getBorderStyle() } as ViewStyle,
    multiselect_item_icon: { color: secondary },
    multiselect_item_content: { ...row, gap: 12, flexGrow: 1, flexShrink: 1 } as ViewStyle,
    multiselect_item_title: { flexGrow: 1, flexShrink: 1, marginBottom: 0 } as TextStyle,

    cross_sell_container: {
      alignItems: 'center',
      gap: 20,
      marginTop: 10,
      ...media.sm({ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'stretch', justifyContent: 'center' }),
    } as ViewStyle,
    pick_unit_container: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      rowGap: 14,
      marginTop: 10,
      ...media.sm({ justifyContent: 'flex-start', gap: 20 }),
    } as ViewStyle,
    image: { width: '100%', height: 300, marginBottom: 20, borderRadius: RADIUS, overflow: 'hidden' } as ViewStyle,
    video: { width: '100%', height: 300, marginBottom: 20, borderRadius: RADIUS, overflow: 'hidden' } as ViewStyle,
  };
};

export type FormStyle = ReturnType<typeof getFormStyle>;
