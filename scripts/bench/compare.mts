/** One ratio or size, with the bound that it has to keep. */
export interface Figure {
  what: string;
  value: number;
  atLeast?: number;
  atMost?: number;
}

/** Milliseconds: long for the clock, and short enough that other programs rarely cut in. */
const ROUND = 2;
const ROUNDS = 151;

function time(run: () => void, times: number): number {
  const start = performance.now();
  for (let i = 0; i < times; i++) run();
  return (performance.now() - start) / times;
}

export const median = (values: number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1]!;

/**
 * How many times as long as our own code each of the others takes. They take turns, and each round gives ratios of
 * its own: a machine that is busy for a while slows all of them alike.
 */
export function compare<Name extends string>(own: () => void, others: Record<Name, () => void>): Record<Name, number> {
  const names = Object.keys(others) as Name[];
  const runs = [own, ...names.map((name) => others[name])];
  const times = runs.map((run) => {
    time(run, 50);
    return Math.max(1, Math.round(ROUND / time(run, 10)));
  });
  const rounds = Array.from({ length: ROUNDS }, () => runs.map((run, index) => time(run, times[index]!)));
  const ratio = (index: number): number => median(rounds.map((round) => round[index]! / round[0]!));
  return Object.fromEntries(names.map((name, index) => [name, ratio(index + 1)])) as Record<Name, number>;
}
