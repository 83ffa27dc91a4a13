import { type PropsWithChildren, useState } from 'react';
import type { Animated, PressableProps, StyleProp, ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { isAnimated } from '../Kit/isAnimated';
import { kitView } from '../Kit/kitView';
import { ownPropsWithout } from '../Kit/ownProps';
import { AnimatedPressable } from '../Motion/AnimatedPressable';
import { useAnimation } from '../Motion/useAnimation';

type Handed = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'onHoverIn' | 'onHoverOut' | 'disabled'>;

/** Whatever else the platform's press target knows is handed on to it. */
export interface SimpleButtonProps extends Handed {
  disabled?: boolean;
  /** Like `disabled`, but the keyboard's focus stays on it. For buttons that can soon be pressed again. */
  'aria-disabled'?: boolean;
  /** 0.8 when absent. */
  disabledOpacity?: number;
  /** Any value in it may be an animated one. Its opacity does not count: the button has its own. */
  containerStyle?: StyleProp<ViewStyle> | Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  onPress?: () => unknown;
}

const DIMMED = 0.6;

const handOn = ownPropsWithout('disabledOpacity', 'containerStyle');

/** Makes a button of pictures, glyphs and rows. It answers by its opacity. */
export const SimpleButtonView = kitView(Configuration.ComponentNames.simpleButton)((
  props: PropsWithChildren<SimpleButtonProps> & BoundProps<{ container?: ViewStyle }>,
) => {
  const { disabledOpacity = 0.8, onPress } = props;
  const isResting = props['aria-disabled'];
  const isDimmed = props.disabled || isResting;
  // On the UI thread it would draw the caller's values there with it, and these could not move any more.
  const [isAlone] = useState(() => !isAnimated(props.containerStyle));
  const [opacity, moveTo] = useAnimation({ initialValue: 1, duration: 150, nativeDriver: isAlone });
  return (
    <AnimatedPressable
      role="button"
      {...handOn(props)}
      style={[props.style.container, props.containerStyle, { opacity: isDimmed ? disabledOpacity : opacity }]}
      onPress={() => {
        if (isResting) return;
        onPress?.();
        void moveTo(DIMMED).then(() => moveTo(1));
      }}
      onHoverIn={() => {
        // What is chosen would look as if it were not.
        if (!props['aria-selected'] && !props['aria-checked']) void moveTo(DIMMED);
      }}
      onHoverOut={() => void moveTo(1)}
    />
  );
});
