/** Completes after `ms` milliseconds; with 0 on the next turn. */
export const waitTimeout = (ms: number): Promise<void> =>
  new Promise((resolve) => {
    setTimeout(resolve, ms);
  });
