import type { Subscription } from '../types';

interface Timer {
  /** In milliseconds since 1970. */
  readonly due: number;
  readonly run: () => void;
}

const timers = new Set<Timer>();

/**
 * For what has to happen behind the application as well: there Android stops all other timers, while the sound plays on.
 * `time` is in milliseconds.
 */
export function startSteadyTimer(onEnd: () => void, time: number): Subscription {
  const timer: Timer = {
    due: Date.now() + time,
    run: () => {
      remove();
      onEnd();
    },
  };
  const timeout = setTimeout(timer.run, time);
  const remove = (): void => {
    clearTimeout(timeout);
    timers.delete(timer);
  };
  timers.add(timer);
  return { remove };
}

/** Ends the timers that are due. Players call it: they hear of the time twice a second, wherever the application is. */
export function endDueTimers(): void {
  const now = Date.now();
  for (const timer of timers) if (timer.due <= now) timer.run();
}
