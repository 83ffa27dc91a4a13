import type { PropsWithChildren } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { FoldView } from './FoldView';
import { useMotionTo } from './useAnimation';

type AlternateProps = PropsWithChildren<{ isShown: boolean; style?: StyleProp<ViewStyle> }>;

const DURATION = 200;

/**
 * One of two contents that take turns in one place: it goes first, and comes only when the other one has gone. Both stay
 * as they are meanwhile, with what was typed in them.
 */
export function AlternateView({ isShown, style, children }: AlternateProps) {
  const target = isShown ? 1 : 0;
  const delay = isShown ? DURATION : 0;
  const opacity = useMotionTo(target, { initialValue: target, duration: DURATION, delay, nativeDriver: true });
  return (
    <FoldView isOpen={isShown} duration={DURATION}>
      <Animated.View style={[style, { opacity }]}>{children}</Animated.View>
    </FoldView>
  );
}
