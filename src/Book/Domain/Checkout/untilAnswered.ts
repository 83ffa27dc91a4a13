import { network } from '#/Platform/Device/network';

/** In milliseconds. Each pause is half as long again: a server that can hardly answer must not drown in questions. */
const PAUSE = 4000;
const LONGEST_PAUSE = 60_000;

/** Repeats the question until it has an answer, also as soon as the line is back. `hasAsked`: it begins with a pause. */
export async function untilAnswered<T>(ask: () => Promise<T | undefined>, hasAsked = false): Promise<T> {
  if (hasAsked) await rest(PAUSE);
  for (let pause = PAUSE; ; pause = Math.min(pause * 1.5, LONGEST_PAUSE)) {
    const answer = await ask();
    if (answer !== undefined) return answer;
    await rest(pause);
  }
}

const rest = (ms: number): Promise<void> =>
  new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer);
      line.remove();
      resolve();
    };
    const timer = setTimeout(end, ms);
    const line = network.onChange(({ connected }) => connected && end());
  });
