import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { isMotionReduced, run } from '#/Core/Frame/motion';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';

/** In milliseconds. */
const PAUSE = 2000;
/** Without a logo by then the intro begins all the same: the customer would have nothing to press. */
const LATEST = 5000;
const LENGTH = 400;

/** How far below the top the logo comes to rest: at a sixth of the height, where that leaves room for the rest. */
const getRest = (height: number): number => (height / 6 < 100 ? 20 : height / 6);

const nativeDriver = { duration: LENGTH, useNativeDriver: true };
const arrival = { duration: LENGTH, delay: LENGTH, nativeDriver: true };

/**
 * How the welcome screen opens: the logo stands in the middle, where the splash screen had it, then makes room for the
 * greeting and the buttons, which come when it has arrived.
 */
export function useIntro(height: number, logoHeight: number, isLogoSettled: boolean) {
  const [hasBegun, setHasBegun] = useState(false);
  useEffect(() => {
    // Asks the system early: it has answered by the time that the logo is there.
    isMotionReduced();
    const timer = setTimeout(() => setHasBegun(true), LATEST);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (!isLogoSettled) return undefined;
    // Where nothing moves, there is nothing to wait for.
    const timer = setTimeout(() => setHasBegun(true), isMotionReduced() ? 0 : PAUSE);
    return () => clearTimeout(timer);
  }, [isLogoSettled]);

  const rest = getRest(height);
  const middle = (height - logoHeight) / 2;
  /** How far from its place in the layout the logo is seen. */
  const [distance] = useState(() => new Animated.Value(middle - rest));
  const seenAt = useRef(middle);
  useLayoutEffect(() => {
    if (!hasBegun) seenAt.current = middle;
    distance.setValue(seenAt.current - rest);
    if (!hasBegun) return;
    seenAt.current = rest;
    void run(distance, 0, nativeDriver);
  }, [hasBegun, middle, rest, distance]);

  return { hasBegun, rest, distance, arrival: useMotionTo(hasBegun ? 1 : 0, arrival) };
}
