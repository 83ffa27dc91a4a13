import { useEffect, useMemo, useState } from 'react';
import { Animated, type ViewStyle } from 'react-native';
import { linear, repeat } from '#/Core/Frame/motion';

/** Turns without end, once in `duration` milliseconds, and also while the main thread is busy. */
export function TurningView({ duration, style }: { duration: number; style: ViewStyle }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    repeat(turn, [{ target: 1, duration, easing: linear, useNativeDriver: true }]);
    return () => turn.stopAnimation();
  }, [turn, duration]);

  const turning = useMemo(() => {
    const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
    const transform = Array.isArray(style.transform) ? style.transform : [];
    return { ...style, transform: [...transform, { rotate }] };
  }, [turn, style]);
  return <Animated.View style={turning} />;
}
