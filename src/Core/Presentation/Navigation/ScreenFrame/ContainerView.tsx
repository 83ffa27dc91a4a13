import { type PropsWithChildren, useContext } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import { getIsLandscape, getScreenOffset } from '#/Core/Frame/Theme/screen';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { ErrorBoundary } from '../ErrorBoundary';

interface ContainerProps {
  /** Any value in it may be an animated one. */
  containerStyle?: StyleProp<ViewStyle> | Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  /** Covers the ground. */
  image?: ImageSource;
  /** Has no effect: all pictures are kept alike. */
  cache?: string;
  /** Nothing shows while the image loads. */
  removeSkeleton?: boolean;
  removePaddingHorizontal?: boolean;
}

const container: ViewStyle = { flexGrow: 1, flexShrink: 1, padding: 20 };
const style = { container, overlay: StyleSheet.absoluteFill as ViewStyle };

/** A padded area, which in landscape keeps clear of what the phone has at its sides. */
export const ContainerView = kitView(
  Configuration.ComponentNames.container,
  style,
)((props: PropsWithChildren<ContainerProps> & BoundProps<typeof style>) => {
  const { style, image } = props;
  const padding = props.removePaddingHorizontal ? 0 : Number(style.container.padding ?? 0);
  // Beside a menu that keeps clear of the notch there is less to keep clear of than in the window.
  const insets = useContext(SafeAreaInsetsContext) ?? getScreenOffset().value;
  const { left, right } = getIsLandscape().value ? insets : { left: 0, right: 0 };
  const sides = { paddingLeft: padding + left, paddingRight: padding + right };
  return (
    <Animated.View style={[style.container, sides, props.containerStyle]}>
      {image && (
        <AnimatedImageView
          image={image}
          resizeMode="cover"
          removeSkeleton={props.removeSkeleton}
          containerStyle={style.overlay}
        />
      )}
      <ErrorBoundary>{props.children}</ErrorBoundary>
    </Animated.View>
  );
});
