import { View } from 'react-native';

import type { StyleTheme } from '../../../Core/Frame/Binding/types';
import type { ImageSource } from '../../../Core/Frame/Contracts/images';
import { checkColorType } from '../../../Core/Frame/Theme/colors';
import { AnimatedImageView } from '../../../Core/Presentation/Components/Images/AnimatedImageView';
import { ThemedText } from '../../../Core/Presentation/Components/Texts/AnimatedTextView';
import { firstLetter } from '../firstLetter';

import type { Portrait } from './types';

interface AvatarProps extends Portrait {
  /** For whoever has no name either. */
  defaultImage?: ImageSource;
  style: ReturnType<typeof getAvatarStyle>;
}

export const getAvatarStyle = ({ colors }: StyleTheme, size: number) => {
  const ground = colors?.primary_color || 'rgb(112, 112, 112)';
  return {
    circle: {
      width: size,
      height: size,
      borderRadius: size / 2,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: ground,
    } as const,
    letter: {
      fontSize: size * 0.4,
      fontWeight: '600',
      color: checkColorType(ground) === 'light' ? '#fff' : colors?.text_color || '#293b51',
    } as const,
    picture: { position: 'absolute', width: size, height: size } as const,
    defaultPicture: { width: size - 24, height: size - 24 },
  };
};

/** The customer in a circle. Below the picture, and in its place when it fails, stands the first letter of the name. */
export const AvatarView = ({ image, name, defaultImage, style }: AvatarProps) => (
  <View style={style.circle} aria-hidden>
    {name ? (
      <ThemedText textStyle={style.letter}>{firstLetter(name)}</ThemedText>
    ) : (
      <AnimatedImageView
        image={defaultImage}
        color={style.letter.color}
        resizeMode="contain"
        removeSkeleton
        containerStyle={style.defaultPicture}
      />
    )}
    {!!image && <AnimatedImageView image={image} resizeMode="cover" removeSkeleton containerStyle={style.picture} />}
  </View>
);
