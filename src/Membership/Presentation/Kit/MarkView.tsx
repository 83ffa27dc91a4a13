import type { ImageStyle, ViewStyle } from 'react-native';
import { useColorScheme } from '#/Core/Frame/Theme/ThemeContext';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';

interface Props {
  /** A picture with colours of its own. */
  image?: string;
  /** Flat, and goes before the picture. */
  icon_url?: string;
  /** A glyph of the icon font, where there is neither. */
  icon?: string;
  /** A `tintColor` colours pictures, too. */
  style: ImageStyle;
}

/** The small picture beside a line of text. Icons have the colour of the text: they are seen on dark grounds as well. */
export function MarkView({ image, icon_url, icon, style: { tintColor, ...containerStyle } }: Props) {
  const { text } = useColorScheme().colors;
  const own = image && !icon_url ? undefined : text;
  return (
    <AnimatedImageView
      image={icon_url || image}
      icon={icon}
      color={tintColor ?? own}
      resizeMode="contain"
      removeSkeleton
      containerStyle={containerStyle as ViewStyle}
    />
  );
}
