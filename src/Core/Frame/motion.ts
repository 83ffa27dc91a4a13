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
  const { duration, useNativeDriver = false, ...others } = options;
  return new Promise((resolve) => {
    Animated.timing(value, { ...others, toValue: target, duration: duration || 300, useNativeDriver }).start(
      ({ finished }) => resolve(finished),
    );
  });
}
