import { startSteadyTimer } from '#/Platform/Playback/steadyTimer';
import type { Subscription } from '#/Platform/types';
import { RequestTimeout } from './failures';

/** In milliseconds: how long a request may take that carries JSON. */
export const TIME_LIMIT = 15_000;

/** In milliseconds: for so long after that the server may still be at work on what it was asked. */
export const LATE_WORK = 120_000;

/**
 * Cancels the request when its answer takes longer than `ms`. The wait ends here as well: on Android an answer that is
 * cancelled while it comes in is never settled.
 */
export async function withinTime<T>(ms: number, controller: AbortController, answer: Promise<T>): Promise<T> {
  let timer: Subscription | undefined;
  const timeIsUp = new Promise<never>((_, reject) => {
    timer = startSteadyTimer(() => {
      reject(new RequestTimeout());
      controller.abort();
    }, ms);
  });
  try {
    return await Promise.race([answer, timeIsUp]);
  } finally {
    timer?.remove();
  }
}
