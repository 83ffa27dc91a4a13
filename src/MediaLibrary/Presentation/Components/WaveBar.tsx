import { useEffect, useState } from 'react';
import { Animated, type ViewStyle } from 'react-native';
import { linear, type MotionStep, repeat, run } from '#/Core/Frame/motion';

interface WaveBarProps {
  started?: boolean;
  /** In milliseconds, before each time that it rises. */
  delay: number;
  style: ViewStyle;
}

const stretch = (target: number, delay = 0): MotionStep => ({
  target,
  delay,
  duration: 500,
  easing: linear,
  useNativeDriver: true,
});
const rest = stretch(0.2);

/** Rises and falls without end, or settles at a fifth of its height. */
export function WaveBar({ started, delay, style }: WaveBarProps) {
  const [scaleY] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (started) repeat(scaleY, [stretch(1, delay), rest]);
    else void run(scaleY, rest.target, rest);
    return () => scaleY.stopAnimation();
  }, [scaleY, started, delay]);
  return <Animated.View style={[style, { transform: [{ scaleY }] }]} />;
}
