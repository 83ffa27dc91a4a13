import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { BookingBanner } from '#/Book/Data/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { LIGHT, ThemeContext } from '#/Core/Frame/Theme/ThemeContext';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { H5View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => {
  const isWide = !!media.sm({});
  return {
    type: { mobile: !isWide },
    container: {
      justifyContent: 'center',
      borderRadius: RADIUS,
      backgroundColor: getColorScheme().value.colors.background,
      ...Shadow.level(1),
      ...(!isWide && { minHeight: 122 }),
    } as ViewStyle,
    image: { ...StyleSheet.absoluteFill, borderRadius: RADIUS, overflow: 'hidden' } as ViewStyle,
    /** Narrow windows leave the sides to what the picture shows. */
    content: (isWide ? { padding: 20 } : { paddingVertical: 15, paddingLeft: 105, paddingRight: 40 }) as ViewStyle,
    title: { marginBottom: 10 } as TextStyle,
    subTitle: { fontSize: 18, marginBottom: 0 } as TextStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  value: BookingBanner;
  onPress?: (banner: BookingBanner) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** What the studio announces, in windows of the kind that it is meant for. */
export const BannerView = bookView(
  BookConfiguration.ComponentNames.banner,
  getStyle,
)(({ value, onPress, containerStyle, style }: Props) => {
  const { content, publishing_condition } = value;
  const { mobile } = style.type;
  if (!publishing_condition?.device_type?.includes(mobile ? 'mobile' : 'desktop')) return null;
  const images = [content.image_url, content.right_image_url].filter((url) => !!url);
  const Box = onPress ? PressArea : View;
  const banner = (
    <Box {...(onPress && { role: 'button', onPress: () => onPress(value) })} style={[style.container, containerStyle]}>
      {images.map((url) => (
        <AnimatedImageView
          key={url}
          image={url}
          resizeMode={mobile ? 'cover' : 'contain'}
          containerStyle={style.image}
        />
      ))}
      <View style={style.content}>
        {content.title ? (
          <H5View role="none" textStyle={style.title}>
            {content.title}
          </H5View>
        ) : null}
        {content.sub_title ? <ParagraphView textStyle={style.subTitle}>{content.sub_title}</ParagraphView> : null}
      </View>
    </Box>
  );
  // Pictures are the same in the dark look.
  return images.length ? <ThemeContext.Provider value={LIGHT}>{banner}</ThemeContext.Provider> : banner;
});
