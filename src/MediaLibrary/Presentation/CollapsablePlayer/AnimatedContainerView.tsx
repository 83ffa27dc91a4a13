import { type PropsWithChildren, useMemo } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, {
  clamp,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { isMotionReduced } from '#/Core/Frame/motion';
import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';
import { dropClick } from '#/Platform/Press/dropClick';

export type ContainerProps = PropsWithChildren<{
  height: number;
  /** Below the collapsed view, where its parent ends then. */
  marginBottom: number;
  /** How much of it shows while it is collapsed: its top. */
  collapseHeight: number;
  expanded: boolean;
  onCollapse: () => void;
  onExpand: () => void;
  onLayout?: ViewProps['onLayout'];
}>;

/** In milliseconds. */
const MOVE = 60;
/** After a drag it moves on by so many points, for as long as the switch may take. */
const DRIFT = { distance: 250, duration: 200 };

/** In points: a finger that moves less presses what lies below it, and one that moves sideways drags the slider. */
const SLACK = 8;

/** What is asked here by `isMotionReduced` follows the settings, unlike the library's own answer. */
const reduceMotion = ReduceMotion.Never;

/**
 * Stands at the bottom of its parent, whole or with its top alone, and follows the finger between the two places. Any
 * drag towards the other place leads there.
 */
export function AnimatedContainerView(props: ContainerProps) {
  const { height, marginBottom, collapseHeight, expanded, onCollapse, onExpand, onLayout, children } = props;
  const drag = useSharedValue(0);
  /** From the first movement until the switch is decided. */
  const isDragged = useSharedValue(false);
  const lowest = Math.max(0, height - collapseHeight - marginBottom);
  const place = expanded ? 0 : lowest;
  const isReduced = isMotionReduced();

  const release = useSteadyCallback((offset: number) => {
    isDragged.set(false);
    if (expanded && offset > 0) onCollapse();
    if (!expanded && offset < 0) onExpand();
  });

  const gesture = useMemo(
    () =>
      Gesture.Pan()
        .activeOffsetY([-SLACK, SLACK])
        .failOffsetX([-2 * SLACK, 2 * SLACK])
        .onStart(() => {
          isDragged.set(true);
          scheduleOnRN(dropClick);
        })
        .onUpdate(({ translationY }) => drag.set(translationY))
        .onFinalize(() => {
          // A press without a movement ends here too.
          if (!isDragged.get()) return;
          const offset = drag.get();
          const { distance, duration } = DRIFT;
          const end = isReduced ? offset : offset + Math.sign(offset) * distance;
          drag.set(
            withSequence(reduceMotion, withTiming(end, { duration, reduceMotion }), withTiming(0, { duration: 0 })),
          );
          scheduleOnRN(release, offset);
        }),
    [drag, isDragged, isReduced, release],
  );

  const style = useAnimatedStyle(() => {
    const translateY = clamp(place + drag.get(), 0, lowest);
    const isFollowing = isReduced || isDragged.get();
    return {
      transform: [{ translateY: isFollowing ? translateY : withTiming(translateY, { duration: MOVE, reduceMotion }) }],
    };
  }, [place, lowest, isReduced]);

  return (
    <GestureHandlerRootView style={styles.room}>
      <GestureDetector gesture={gesture}>
        <Animated.View
          style={[styles.container, { height, bottom: expanded ? 0 : -marginBottom }, style]}
          onLayout={onLayout}
        >
          {children}
        </Animated.View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, pointerEvents: 'box-none' },
  container: { position: 'absolute', left: 0, right: 0 },
});
