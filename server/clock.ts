/** The studio's time, in milliseconds since 1970. A test can set it; it runs on from there. */
export interface Clock {
  now(): number;
  /** Without a time it is the real one again. */
  set(time?: number): void;
}

export function createClock(): Clock {
  let ahead = 0;
  return {
    now: () => Date.now() + ahead,
    set: (time) => {
      ahead = time === undefined ? 0 : time - Date.now();
    },
  };
}
