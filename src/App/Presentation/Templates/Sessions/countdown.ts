import { useLayoutEffect, useState } from 'react';

const SECOND = 1000;

/** "2m 5s", or "59s" in the last minute; empty once the time has come. */
export function formatCountdown(seconds: number): string {
  if (seconds <= 0) return '';
  const minutes = Math.trunc(seconds / 60);
  return `${minutes ? `${minutes}m ` : ''}${seconds % 60}s`;
}

/** What is left until then, by the clock: timers stand still while the application is in the background. */
export function useSecondsUntil(start = 0): number {
  const [seconds, setSeconds] = useState(() => secondsUntil(start));
  useLayoutEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const left = secondsUntil(start);
      setSeconds(left);
      // As the clock turns, so that no second is skipped or shown twice.
      if (left > 0) timer = setTimeout(tick, SECOND - (Date.now() % SECOND));
    };
    tick();
    return () => clearTimeout(timer);
  }, [start]);
  return seconds;
}

function secondsUntil(start: number): number {
  return start - Math.trunc(Date.now() / SECOND);
}
