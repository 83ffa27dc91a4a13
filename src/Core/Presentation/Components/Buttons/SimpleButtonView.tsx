import type { PropsWithChildren } from 'react';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { kitView } from '../Kit/kitView';
import { ownPropsWithout } from '../Kit/ownProps';
import { AnimatedPressable } from '../Motion/AnimatedPressable';
import { useAnimation } from '../Motion/useAnimation';

type Handed = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'onHoverIn' | 'onHoverOut' | 'disabled'>;

/** Whatever else the platform's press target knows is handed on to it. */
export interface SimpleButtonProps extends Handed {
  disabled?: boolean;
  /** 0.8 when absent. */
  disabledOpacity?: number;
  /** Its opacity does not count: the button has its own. */
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => unknown;
}

const DIMMED = 0.6;

const handOn = ownPropsWithout('disabledOpacity', 'containerStyle');

/** Makes a button of pictures, glyphs and rows. It answers by its opacity. */
export const SimpleButtonView = kitView(Configuration.ComponentNames.simpleButton)((
  props: PropsWithChildren<SimpleButtonProps> & BoundProps<{ container?: ViewStyle }>,
) => {
  const { disabled, disabledOpacity = 0.8, onPress } = props;
  const [opacity, moveTo] = useAnimation({ initialValue: 1, duration: 150 });
  return (
    <AnimatedPressable
      role="button"
      {...handOn(props)}
      style={[props.style.container, props.containerStyle, { opacity: disabled ? disabledOpacity : opacity }]}
      onPress={() => {
        onPress?.();
        void moveTo(DIMMED).then(() => moveTo(1));
      }}
      onHoverIn={() => void moveTo(DIMMED)}
      onHoverOut={() => void moveTo(1)}
    />
  );
});
