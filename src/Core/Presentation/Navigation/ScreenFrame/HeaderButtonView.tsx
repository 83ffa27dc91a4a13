import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import type { Size } from '#/Core/Frame/Theme/screen';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';

interface HeaderButtonProps {
  /** Without it the button is drawn only when `forceShow` is set. */
  canGoBack?: boolean;
  forceShow?: boolean;
  onPress?: (canGoBack: boolean) => unknown;
  /** Closes instead of going back. */
  isDismissButton?: boolean;
  /** A glyph of the icon font, in place of the studio's. */
  icon?: string;
  /** In place of the studio's picture, which wins over any glyph. Null: the glyph is drawn whatever the studio has. */
  image?: ImageSource;
  tintColor?: string;
  /** 14 when absent, which makes a target of 44 points. */
  hitSlop?: number;
  containerStyle?: StyleProp<ViewStyle>;
  /** "Back" or "Close" when absent. */
  'aria-label'?: string;
}

const getStyle = (_theme: StyleTheme, _media: MediaQuery, _window: Size, { containerStyle }: HeaderButtonProps) => ({
  container: { width: 16, height: 16, marginRight: 20, ...StyleSheet.flatten(containerStyle) },
});

/** The back or close button of all headers, and with a glyph of its own any other button in them. */
export const HeaderButtonView = kitView(
  Configuration.ComponentNames.headerButton,
  getStyle,
)((props: HeaderButtonProps & BoundProps<typeof getStyle>) => {
  const { canGoBack = false, forceShow, isDismissButton, tintColor, hitSlop = 14, style, assets, localization } = props;
  if (!canGoBack && !forceShow) return null;
  const images = assets.images ?? {};
  // Its place is that of the button: the ring around what has the focus lies close to the picture.
  const { width, height, ...place } = style.container;
  const [studioImage, studioIcon, icon, label] = isDismissButton
    ? [images.close_url, images.close_icon, 'kq-close-cancel', localization.close || 'Close']
    : [images.back_url, images.back_icon, 'kq-arrow-left', localization.back || 'Back'];
  return (
    <SimpleButtonView
      aria-label={props['aria-label'] ?? label}
      hitSlop={hitSlop}
      containerStyle={place}
      onPress={() => void props.onPress?.(canGoBack)}
    >
      <AnimatedImageView
        image={props.image === undefined ? studioImage : props.image}
        icon={props.icon ?? ((studioIcon as string | undefined) || icon)}
        color={tintColor}
        resizeMode="contain"
        containerStyle={{ width, height }}
      />
    </SimpleButtonView>
  );
});
