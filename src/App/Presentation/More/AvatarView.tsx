import { StyleSheet, View } from 'react-native';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import { firstLetter } from '#/Core/Frame/Helpers/firstLetter';
import { getContentColor } from '#/Core/Frame/Theme/colors';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import type { Portrait } from './types';

interface AvatarProps extends Portrait {
  size: number;
  /** Drawn for a customer who has neither a picture nor a name. */
  defaultImage?: ImageSource;
  style: ReturnType<typeof getAvatarStyle>;
}

export const getAvatarStyle = ({ colors }: StyleTheme) => {
  const backgroundColor = colors?.primary_color || 'rgb(112, 112, 112)';
  return { backgroundColor, color: getContentColor(backgroundColor, colors?.text_color, '#293b51') };
};

/** The customer in a circle. Below the picture, and in its place when it fails, stands the first letter of the name. */
export function AvatarView({ image, name, defaultImage, size, style }: AvatarProps) {
  const { backgroundColor, color } = style;
  const square = { width: size, height: size };
  const inset = { width: size - 24, height: size - 24 };
  return (
    <View style={[styles.circle, square, { borderRadius: size / 2, backgroundColor }]} aria-hidden>
      {name ? (
        <ThemedText textStyle={{ fontSize: size * 0.4, fontWeight: '600', color }}>{firstLetter(name)}</ThemedText>
      ) : (
        <AnimatedImageView
          image={defaultImage}
          icon="kq-account-contact-details"
          color={color}
          resizeMode="contain"
          removeSkeleton
          containerStyle={inset}
        />
      )}
      {!!image && (
        <AnimatedImageView
          image={image}
          resizeMode="cover"
          removeSkeleton
          containerStyle={[StyleSheet.absoluteFill, square]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
