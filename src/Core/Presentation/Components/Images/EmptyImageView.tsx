import { StyleSheet, type Animated, type StyleProp, type View, type ViewProps, type ViewStyle } from 'react-native';
import { useColorScheme } from '#/Core/Frame/Theme/ThemeContext';

interface EmptyImageProps extends ViewProps {
  as: typeof View | typeof Animated.View;
  style: StyleProp<ViewStyle>;
}

/** The place of a picture that is missing. It alone follows the colour scheme, so that pictures need not. */
export function EmptyImageView({ as: Container, style, ...others }: EmptyImageProps) {
  const { colors } = useColorScheme();
  const { height, maxHeight, ...box } = StyleSheet.flatten(style) ?? {};
  // Nothing inside would give it a height.
  const size = height === '100%' && maxHeight ? { height: maxHeight } : { height, maxHeight };
  const backgroundColor = colors.empty_background_color || 'rgb(241, 244, 245)';
  return <Container {...others} style={[box, size, { backgroundColor }]} />;
}
