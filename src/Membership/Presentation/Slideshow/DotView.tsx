import { Animated, type ViewStyle } from 'react-native';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { hexToRgb } from '#/Core/Frame/Theme/colors';
import { blend, useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';

const getStyle = ({ colors }: StyleTheme) => ({
  container: { width: 10, height: 10, borderRadius: 5 } as ViewStyle,
  active: hexToRgb(colors?.primary || colors?.primary_color || '#1155CC'),
});

interface Props extends BoundProps<typeof getStyle> {
  active: boolean;
}

/** Stands for one slide. */
export const DotView = membershipView(
  MembershipConfiguration.ComponentNames.dot,
  getStyle,
)(({ active, style }: Props) => {
  const target = active ? 1 : 0;
  const motion = useMotionTo(target, { initialValue: target, duration: 300, nativeDriver: false });
  return (
    <Animated.View style={[style.container, { backgroundColor: blend(motion, 'rgb(206, 210, 217)', style.active) }]} />
  );
});
