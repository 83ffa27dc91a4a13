import { type PropsWithChildren, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { useMotionTo } from './useAnimation';

export type CollapseProps = PropsWithChildren<{
  isExpanded: boolean;
  /** How high it opens; as high as its content when absent. */
  maxHeight?: number;
  duration?: number;
  style?: StyleProp<ViewStyle>;
}>;

/** Grows to the height of its content while that fades in. Closed, it holds nothing. */
export function CollapseView({ isExpanded, maxHeight, duration, style, children }: CollapseProps) {
  const [contentHeight, setContentHeight] = useState(0);
  const height = useMotionTo(isExpanded ? (maxHeight ?? contentHeight) : 0, { duration });
  const opacity = useMotionTo(isExpanded ? 1 : 0, { duration, nativeDriver: true });
  return (
    <View style={style}>
      <Animated.ScrollView nestedScrollEnabled style={{ maxHeight: height }}>
        <Animated.View
          style={{ opacity }}
          onLayout={({ nativeEvent: { layout } }) => setContentHeight(layout.height + 2 * layout.y)}
        >
          {isExpanded && children}
        </Animated.View>
      </Animated.ScrollView>
    </View>
  );
}
