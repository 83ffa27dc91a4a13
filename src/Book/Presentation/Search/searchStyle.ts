import type { TextStyle, ViewStyle } from 'react-native';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { FIELD_LINE, LINE, RADIUS } from '#/Core/Frame/Theme/shapes';
import { withAlpha } from '#/Core/Presentation/Components/Buttons/Base/shades';

const row: ViewStyle = { flexDirection: 'row', alignItems: 'center' };
/** How high the field is, with its border. */
const HEIGHT = 60;

export const getSearchStyle = ({ colors, fonts }: StyleTheme) => {
  const secondary = colors?.secondary_color || '#1155cc';
  const square: ViewStyle = { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 };
  return {
    container: {
      ...row,
      gap: 12,
      height: HEIGHT,
      paddingLeft: 16,
      overflow: 'hidden',
      borderWidth: 1,
      borderColor: colors?.link_color || FIELD_LINE,
      borderRadius: RADIUS,
      backgroundColor: '#fff',
    } as ViewStyle,
    focused: { ...square, borderColor: secondary } as ViewStyle,
    search_icon: { width: 20, height: 20, color: secondary },
    cancel_icon: { width: 14, height: 14, color: secondary },
    input: {
      flexGrow: 1,
      flexShrink: 1,
      flexBasis: 0,
      minWidth: 0,
      height: 48,
      fontFamily: fonts?.primary,
      fontSize: 16,
      color: '#394e66',
      // The border tells where the focus is.
      outlineStyle: 'solid',
      outlineWidth: 0,
    } as TextStyle,
    input_placeholder: { color: '#4f657e' },
    cancel: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', width: 48 } as ViewStyle,
    /** Over the button, as long as a search lasts. */
    loading: { position: 'absolute', inset: 0, justifyContent: 'center', backgroundColor: '#fff' } as ViewStyle,
    /** When nothing was found, or the search has failed. */
    message: { padding: 16 } as TextStyle,
    /** What was found lies over what follows. */
    list: {
      position: 'absolute',
      top: HEIGHT - 1,
      left: 0,
      right: 0,
      maxHeight: 300,
      overflow: 'hidden',
      borderWidth: 1,
      borderColor: LINE,
      borderBottomLeftRadius: RADIUS,
      borderBottomRightRadius: RADIUS,
      backgroundColor: '#fff',
      ...Shadow.level(2),
    } as ViewStyle,
    focused_list: { borderColor: secondary } as ViewStyle,
    item: { ...row, gap: 12, minHeight: 52, paddingVertical: 8, paddingHorizontal: 16 } as ViewStyle,
    selected_item: { backgroundColor: withAlpha(secondary, 0.12) } as ViewStyle,
    item_image: { width: 35, height: 35, borderRadius: 4, overflow: 'hidden' } as ViewStyle,
    text_container: { flexShrink: 1 } as ViewStyle,
    item_title: { marginBottom: 0, fontWeight: '600' } as TextStyle,
    item_description: {} as TextStyle,
    delimiter_title: { marginTop: 16, marginBottom: 4, marginHorizontal: 16 } as TextStyle,
    button: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 } as ViewStyle,
    button_title: { color: colors?.primary_color || secondary } as TextStyle,
  };
};

export type SearchStyle = ReturnType<typeof getSearchStyle>;
