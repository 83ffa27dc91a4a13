import { useEffect, useState } from 'react';
import { Animated, Easing, View, type ViewStyle } from 'react-native';

import { component } from '../../../Core/Frame/Binding/component';
import type { MediaQuery } from '../../../Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '../../../Core/Frame/Binding/types';
import { type MotionStep, repeat, run } from '../../../Core/Frame/motion';
import { getColorScheme } from '../../../Core/Frame/Theme/colorScheme';
import type { Size } from '../../../Core/Frame/Theme/screen';
import { MediaLibraryConfig } from '../../MediaLibraryConfig';

interface WaveProps {
  /** The bars move while the medium plays, and rest while it is paused. */
  started?: boolean;
  /** On dark pages the bars are white all the same. */
  color?: string;
}

const getStyle = ({ colors }: StyleTheme, _media: MediaQuery, _window: Size, { color }: WaveProps) => ({
  container: { flexDirection: 'row', height: 20 } as ViewStyle,
  bar: {
    width: 1,
    marginRight: 1,
    backgroundColor: getColorScheme().value.scheme === 'dark' ? '#fff' : color || colors?.primary_color || '#f1f1f1',
  } as ViewStyle,
});

const BARS = 12;
/** Of a bar's whole height. */
const REST = 0.2;

const stretch = (target: number, delay = 0): MotionStep => ({
  target,
  delay,
  duration: 500,
  easing: Easing.linear,
  useNativeDriver: true,
});

/** Marks what the player holds. */
export const WaveView = component({ ...MediaLibraryConfig, componentName: 'wave', style: getStyle })(({
  started,
  style,
}: WaveProps & BoundProps<typeof getStyle>) => {
  const [heights] = useState(() => Array.from({ length: BARS }, () => new Animated.Value(0)));
  useEffect(() => {
    heights.forEach((height, place) => {
      if (started) repeat(height, [stretch(1, place * 100), stretch(REST)]);
      else void run(height, REST, stretch(REST));
    });
    return () => heights.forEach((height) => height.stopAnimation());
  }, [heights, started]);
  return (
    <View aria-hidden style={style.container}>
      {heights.map((scaleY, place) => (
        // eslint-disable-next-line react/no-array-index-key
        <Animated.View key={place} style={[style.bar, { transform: [{ scaleY }] }]} />
      ))}
    </View>
  );
});
