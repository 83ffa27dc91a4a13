import { type ImageStyle, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { H5View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { Slide } from '#/Membership/Data/types';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: { alignItems: 'center', maxWidth: 250, ...media.md({ maxWidth: 400 }) } as ViewStyle,
  image: { width: 240, height: 210, marginBottom: 25 } as ImageStyle,
  title: { textAlign: 'center' } as TextStyle,
  description: { textAlign: 'center', marginBottom: 0 } as TextStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  value: Slide;
}

/** One step of an explanation. */
export const SlideView = membershipView(
  MembershipConfiguration.ComponentNames.slide,
  getStyle,
)(({ value: { image, title, description }, style }: Props) => (
  <View style={style.container}>
    {image ? <AnimatedImageView image={image} resizeMode="contain" containerStyle={style.image as ViewStyle} /> : null}
    <H5View aria-level={1} textStyle={style.title}>
      {title}
    </H5View>
    <ParagraphView textStyle={style.description}>{description}</ParagraphView>
  </View>
));
