import { type ColorValue, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { BaseButtonView } from '#/Core/Presentation/Components/Buttons/Base/BaseButtonView';
import { fill } from '#/Core/Presentation/Components/Buttons/Base/shades';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';

export interface SocialButtonStyle extends Record<'container' | 'hover' | 'pressed', ViewStyle> {
  text: TextStyle;
  /** Of the provider's name. */
  provider: TextStyle;
}

interface Props {
  text?: string;
  /** Of the provider. */
  name?: string;
  image?: ImageSource;
  /** In place of an image that is absent or fails. */
  fallbackImage?: ImageSource;
  /** A glyph, where there is no image. */
  icon?: string;
  /** Of the logo. Without it a picture keeps its own colours. */
  iconColor?: ColorValue;
  /** The provider's own looks, over those that all have in common. */
  externalStyle?: Partial<SocialButtonStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => unknown;
}

const LOGO = 25;
const GAP = 10;

const style = {
  container: { ...fill('#fff'), borderRadius: RADIUS, paddingHorizontal: LOGO + 2 * GAP },
  hover: fill('rgba(255, 255, 255, 0.8)'),
  pressed: fill('rgba(255, 255, 255, 0.7)'),
  image: { position: 'absolute', left: GAP, width: LOGO, height: LOGO },
  text: { fontSize: 16, fontWeight: '400', color: '#000', textAlign: 'center', flexShrink: 1 },
  provider: { fontWeight: '600', color: '#000' },
} as const;

/** The button of a provider: its logo at the edge, and "Sign in with" and its name in the middle. */
export const SocialButtonView = authView(
  AuthConfiguration.ComponentNames.oauthButton,
  style,
)((props: Props & BoundProps<SocialButtonStyle & { image: ViewStyle }>) => {
  const { text = '', name, image, fallbackImage, icon, iconColor, externalStyle, style } = props;
  const colorOf = (state: 'container' | 'hover' | 'pressed') =>
    StyleSheet.flatten([style[state], externalStyle?.[state]])?.backgroundColor as string;
  const hasLogo = Boolean(image || fallbackImage || icon);
  const label = [text, name].filter(Boolean).join(' ');
  return (
    <BaseButtonView
      aria-label={label}
      testID={label}
      defaultBackground={colorOf('container')}
      hoverBackground={colorOf('hover')}
      pressBackground={colorOf('pressed')}
      containerStyle={[style.container, externalStyle?.container, props.containerStyle]}
      onPress={props.onPress}
    >
      {hasLogo && (
        <AnimatedImageView
          image={image}
          fallbackImage={fallbackImage}
          icon={icon}
          color={iconColor}
          containerStyle={style.image}
        />
      )}
      {/* In large letters the name, which is what counts, comes on a line of its own. */}
      <ThemedText numberOfLines={2} ellipsizeMode="tail" textStyle={[style.text, externalStyle?.text]}>
        {text} {name ? <ThemedText textStyle={[style.provider, externalStyle?.provider]}>{name}</ThemedText> : null}
      </ThemedText>
    </BaseButtonView>
  );
});
