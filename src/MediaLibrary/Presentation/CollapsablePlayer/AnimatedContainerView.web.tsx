import { type PointerEvent, useState } from 'react';
import { Animated, PanResponder, View, type ViewProps, type ViewStyle } from 'react-native';
import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { dropClick } from '#/Platform/Press/dropClick.web';
import { type ContainerProps, endDrag, getLowest, getStyle, MOVE, SIDEWAYS, SLACK, styles } from './container';

/** Stands at the bottom of its parent, whole or with its top alone, and follows finger and mouse between the two places. */
export function AnimatedContainerView(props: ContainerProps) {
  const { expanded, onLayout, children } = props;
  const lowest = getLowest(props);
  const place = expanded ? 0 : lowest;
  const top = useMotionTo(place, { initialValue: place, duration: MOVE });
  const follow = useSteadyCallback((offset: number) => top.setValue(Math.min(lowest, Math.max(0, place + offset))));
  const release = useSteadyCallback((offset: number) => endDrag(props, offset));
  const [responder] = useState(() => createResponder(follow, release));
  return (
    <View style={styles.room}>
      <Animated.View
        {...responder.panHandlers}
        {...holdMouse}
        style={[getStyle(props), touched, { transform: [{ translateY: top }] }]}
        onLayout={onLayout}
      >
        {children}
      </Animated.View>
    </View>
  );
}

function createResponder(follow: (offset: number) => void, release: (offset: number) => void) {
  let isSideways = false;
  /** How far it had come when it was taken over: on a busy device a quick drag is a single movement. */
  let covered = 0;
  return PanResponder.create({
    onStartShouldSetPanResponderCapture: () => (isSideways = false),
    onMoveShouldSetPanResponder: (_, { dx, dy, numberActiveTouches }) => {
      isSideways ||= Math.abs(dx) >= Math.max(SIDEWAYS, Math.abs(dy));
      covered = dy;
      return numberActiveTouches === 1 && !isSideways && Math.abs(dy) >= SLACK;
    },
    onPanResponderGrant: dropClick,
    onPanResponderMove: (_, { dy }) => follow(covered + dy),
    onPanResponderRelease: (_, { dy }) => release(covered + dy),
    onPanResponderTerminate: (_, { dy }) => release(covered + dy),
  });
}

/** Its movements go on to what was pressed, also when the first one leaves the bar. */
const holdMouse = {
  onPointerDown: ({ target, pointerId, pointerType }: PointerEvent<Element>) => {
    if (pointerType === 'mouse') (target as Element).setPointerCapture(pointerId);
  },
} as unknown as ViewProps;

// The browser would take a finger for itself, and a pull would load the page anew. Two fingers are left to it: the player may
// cover all of an enlarged page, which could not be made smaller again.
const touched = { touchAction: 'pinch-zoom', userSelect: 'none' } as unknown as ViewStyle;
