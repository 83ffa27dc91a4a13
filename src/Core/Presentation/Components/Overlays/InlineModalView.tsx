import { type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle, type ViewInstance } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { coverBelow } from '#/Platform/Focus/coverBelow';
import { Ground } from '../Kit/Ground';
import { kitView } from '../Kit/kitView';
import { useFading } from './useFading';

interface InlineModalProps {
  visible?: boolean;
  /** Of each fade, in milliseconds; 300 when absent. */
  animationDuration?: number;
  /** How long it stays after it has been hidden, in milliseconds; twice as long when it had only just appeared. */
  delayHide?: number;
  /** How long it waits before it appears, in milliseconds: what is over sooner would only flash. */
  delayShow?: number;
  noShadow?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

const getStyle = () => ({
  wrapper: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  } as const,
  container: { borderRadius: RADIUS, backgroundColor: getColorScheme().value.colors.background, ...Shadow.level(1) },
  noShadow: Shadow.level(0),
});

/** A card in the middle of whatever it is placed in, which it covers. */
export const InlineModalView = kitView(
  Configuration.ComponentNames.inlineModal,
  getStyle,
  {},
  { isEarly: true },
)((props: PropsWithChildren<InlineModalProps> & BoundProps<typeof getStyle>) => {
  const { style, visible = false, noShadow } = props;
  const opacity = useFading(visible, props.animationDuration, props.delayHide, props.delayShow);
  const wrapper = useRef<ViewInstance>(null);
  useLayoutEffect(() => (visible ? coverBelow(wrapper.current!) : undefined), [visible]);
  return (
    opacity && (
      <Animated.View
        ref={wrapper}
        // Not `aria-modal`, which browsers know for dialogs alone. They are kept from what lies below by `coverBelow`.
        accessibilityViewIsModal
        needsOffscreenAlphaCompositing
        style={[style.wrapper, props.wrapperStyle, { opacity }]}
      >
        <Ground style={[style.container, props.containerStyle, noShadow && style.noShadow]}>{props.children}</Ground>
      </Animated.View>
    )
  );
});
