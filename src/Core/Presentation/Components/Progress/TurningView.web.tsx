import { useLayoutEffect, useRef } from 'react';
import { View, type ViewStyle, type ViewInstance } from 'react-native';

/**
 * Turns without end, once in `duration` milliseconds. The browser does it by itself: also while the main thread is
 * busy, and not at all outside of the screen.
 */
export function TurningView({ duration, style }: { duration: number; style: ViewStyle }) {
  const view = useRef<ViewInstance>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const { transform } = getComputedStyle(element);
    const steps = ['0deg', '360deg'].map((angle) => `${transform === 'none' ? '' : transform} rotate(${angle})`);
    const animation = element.animate({ transform: steps }, { duration, iterations: Infinity });
    return () => animation.cancel();
    // Any other style may change while it turns: it would jump back to its start.
  }, [duration, style.transform]);
  return <View ref={view} style={style} />;
}
