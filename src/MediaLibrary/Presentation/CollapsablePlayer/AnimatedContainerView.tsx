import { useMemo } from 'react';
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
import { type ContainerProps, endDrag, getLowest, getStyle, MOVE, SIDEWAYS, SLACK, styles } from './container';

/** After a drag it moves on by so many points, until another thread has decided on the switch. */
const DRIFT = { distance: 250, duration: 200 };

/** What is asked here by `isMotionReduced` follows the settings, unlike the library's own answer. */
const reduceMotion = ReduceMotion.Never;

/**
 * Stands at the bottom of its parent, whole or with its top alone, and follows the finger between the two places, also
 * while the application is busy.
 */
export function AnimatedContainerView(props: ContainerProps) {
  const { expanded, onLayout, children } = props;
  const drag = useSharedValue(0);
  /** From the first movement until the switch is decided. */
  const isDragged = useSharedValue(false);
  const lowest = getLowest(props);
  const place = expanded ? 0 : lowest;
  const isReduced = isMotionReduced();

  const release = useSteadyCallback((offset: number) => {
    isDragged.set(false);
    endDrag(props, offset);
  });

  const gesture = useMemo(
    () =>
      Gesture.Pan()
        .activeOffsetY([-SLACK, SLACK])
        .failOffsetX([-SIDEWAYS, SIDEWAYS])
        .onStart(() => isDragged.set(true))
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
        <Animated.View style={[getStyle(props), style]} onLayout={onLayout}>
          {children}
        </Animated.View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}
