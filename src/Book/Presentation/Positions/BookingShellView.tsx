import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: {
    gap: 20,
    ...media.sm({ flexDirection: 'row-reverse', alignItems: 'flex-start' }),
  } as ViewStyle,
  content: { ...media.sm({ flexGrow: 1, flexShrink: 1, flexBasis: 0 }) } as ViewStyle,
  /** The card needs less room than the payment beside it. */
  sidebar: { ...media.sm({ width: '45%', maxWidth: 380 }) } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  Content: ReactNode;
  Sidebar: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Two columns, or one where the window is narrow: the sidebar above the content. It comes first in both, so that the Tab key
 * and screen readers find it where it is seen. Themes know the shell by the name of the booking's card.
 */
export const BookingShellView = bookView(
  BookConfiguration.ComponentNames.bookingTransactionCard,
  getStyle,
)(({ Content, Sidebar, containerStyle, style }: Props) => (
  <View style={[style.container, containerStyle]}>
    <View style={style.sidebar}>{Sidebar}</View>
    <View style={style.content}>{Content}</View>
  </View>
));
