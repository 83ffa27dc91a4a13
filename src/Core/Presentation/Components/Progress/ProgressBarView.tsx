import { Animated, type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { kitView } from '../Kit/kitView';
import { useMotionTo } from '../Motion/useAnimation';
import { progressProps } from './progressProps';

interface ProgressBarProps {
  value: number;
  /** Of an empty bar; 0 when absent. */
  startValue?: number;
  /** Of a full one; 100 when absent or 0. */
  endValue?: number;
  /** The bar's height; 6 when absent. */
  size?: number;
  barColor?: ColorValue;
  progressColor?: ColorValue;
  containerStyle?: StyleProp<ViewStyle>;
  'aria-label'?: string;
}

const getStyle = ({ colors }: StyleTheme) => ({
  container: { position: 'relative', height: 6, width: '100%' } as ViewStyle,
  bar: {
    position: 'absolute',
    width: '100%',
    borderRadius: 4,
    backgroundColor: colors?.link_color || '#DBE2EB',
  } as ViewStyle,
  progress: {
    position: 'absolute',
    left: 0,
    height: '100%',
    borderRadius: 4,
    backgroundColor: colors?.secondary_color || 'rgba(17, 85, 204, 1)',
  } as ViewStyle,
});

/** A bar that fills up, and goes on from where it stands when the value changes. */
export const ProgressBarView = kitView(
  Configuration.ComponentNames.progressBar,
  getStyle,
)((props: ProgressBarProps & BoundProps<typeof getStyle>) => {
  const { value, startValue = 0, size = 6, barColor, progressColor, style } = props;
  const endValue = props.endValue || 100;
  const width = useMotionTo(value).interpolate({
    inputRange: [startValue, endValue],
    outputRange: ['0%', '100%'],
    // Past its end it goes on, but there is no width below nothing.
    extrapolateLeft: 'clamp',
  });
  return (
    <View
      accessible
      role="progressbar"
      aria-label={props['aria-label']}
      {...progressProps(value, startValue, endValue)}
      style={[style.container, { height: size }, props.containerStyle]}
    >
      <View style={[style.bar, { height: size }, !!barColor && { backgroundColor: barColor }]}>
        <Animated.View style={[style.progress, !!progressColor && { backgroundColor: progressColor }, { width }]} />
      </View>
    </View>
  );
});
