import { startSteadyTimer } from '#/Platform/Playback/steadyTimer';
import type { Subscription } from '#/Platform/types';

/** What the work gives, or nothing when it takes longer than `seconds`. The work itself goes on. */
export async function noLongerThan<T>(seconds: number, work: Promise<T>): Promise<T | undefined> {
  let timer: Subscription | undefined;
  const timeIsUp = new Promise<undefined>((resolve) => {
    timer = startSteadyTimer(() => resolve(undefined), seconds * 1000);
  });
  try {
    return await Promise.race([work, timeIsUp]);
  } finally {
    timer?.remove();
  }
}
