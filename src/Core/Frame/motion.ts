import { AccessibilityInfo, Animated, type EasingFunction } from 'react-native';

/** Whoever is made ill by motion says so in the system's settings. Looked up before the first animation. */
let isReduced: boolean | undefined;

function isMotionReduced(): boolean {
  if (isReduced === undefined) {
    isReduced = false;
    const update = (reduced: boolean): void => {
      isReduced = reduced;
    };
    void AccessibilityInfo.isReduceMotionEnabled().then(update);
    // For the rest of the process: it is one listener.
    AccessibilityInfo.addEventListener('reduceMotionChanged', update);
  }
  return isReduced;
}

export interface MotionOptions {
  /** In milliseconds; 300 when absent or 0. */
  duration?: number;
  delay?: number;
  easing?: EasingFunction;
  /** On the UI thread, which moves opacity and transforms alone. A value stays on the thread where it began. */
  useNativeDriver?: boolean;
}

/** Moves a value to a number. Resolves with whether it arrived; another run on the same value cuts this one short. */
export function run(value: Animated.Value, target: number, options: MotionOptions = {}): Promise<boolean> {
  if (isMotionReduced()) {
    value.stopAnimation();
    value.setValue(target);
    return Promise.resolve(true);
  }
  return new Promise((resolve) => {
    timing(value, target, options).start(({ finished }) => resolve(finished));
  });
}

export interface MotionStep extends MotionOptions {
  target: number;
}

/**
 * Runs through the steps again and again, until the value is stopped. A single step starts over from the value's
 * beginning each time, as rings turn. These turn with reduced motion too, since they tell that something goes on;
 * anything else stands still at its last target.
 */
export function repeat(value: Animated.Value, steps: readonly MotionStep[]): void {
  const isRing = steps.length === 1;
  if (!isRing && isMotionReduced()) {
    value.stopAnimation();
    value.setValue(steps.at(-1)!.target);
    return;
  }
  const animations = steps.map(({ target, ...options }) => timing(value, target, options));
  // Alone, an animation is repeated on the UI thread, even while all others wait.
  if (isRing) Animated.loop(animations[0]!).start();
  else Animated.loop(Animated.sequence(animations), { resetBeforeIteration: false }).start();
}

function timing(value: Animated.Value, target: number, options: MotionOptions): Animated.CompositeAnimation {
  const { duration, useNativeDriver = false, ...others } = options;
  return Animated.timing(value, { ...others, toValue: target, duration: duration || 300, useNativeDriver });
}
