import { useLayoutEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { formatCountdown } from './formatCountdown';

const SECOND = 1000;

const getSecondsUntil = (start: number): number => start - Math.trunc(Date.now() / SECOND);

interface CountdownProps {
  /** In seconds. Nothing shows without one, and once it has come. */
  start?: number;
  caption: string;
  textStyle: StyleProp<TextStyle>;
}

/** Counts by the clock: timers stand still while the application is in the background. */
export function CountdownView({ start = 0, caption, textStyle }: CountdownProps) {
  const [seconds, setSeconds] = useState(() => getSecondsUntil(start));
  useLayoutEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const left = getSecondsUntil(start);
      setSeconds(left);
      // Draws anew as the clock turns, so that no second is skipped or shown twice.
      if (left > 0) timer = setTimeout(tick, SECOND - (Date.now() % SECOND));
    };
    tick();
    return () => clearTimeout(timer);
  }, [start]);
  const countdown = formatCountdown(seconds);
  return countdown ? <SmallView role="timer" textStyle={textStyle}>{`${caption} ${countdown}`}</SmallView> : null;
}
