import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle, type ViewInstance } from 'react-native';

interface WaveBarProps {
  started?: boolean;
  delay: number;
  style: ViewStyle;
}

const REST = 'scaleY(0.2)';

/** The browser moves it by itself: a page that is scrolled meanwhile needs all its time for that. */
export function WaveBar({ started, delay, style }: WaveBarProps) {
  const view = useRef<ViewInstance>(null);
  useLayoutEffect(() => {
    if (!started || matchMedia('(prefers-reduced-motion: reduce)').matches) return undefined;
    const element = view.current as unknown as HTMLElement;
    const duration = delay + 1000;
    const steps = [
      { transform: REST },
      { transform: REST, offset: delay / duration },
      { transform: 'none', offset: (delay + 500) / duration },
      { transform: REST },
    ];
    const wave = element.animate(steps, { duration, iterations: Infinity });
    return () => {
      const { transform } = getComputedStyle(element);
      wave.cancel();
      element.animate({ transform: [transform, REST] }, 500);
    };
  }, [started, delay]);
  return <View ref={view} style={[style, styles.resting]} />;
}

const styles = StyleSheet.create({ resting: { transform: REST } });
