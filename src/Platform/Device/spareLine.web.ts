/** In milliseconds. The pictures of a page come with shorter breaks. */
const REST = 200;

/** In megabits a second: all late scripts take a second and a half then. */
const SLOW = 1;

/** `navigator.connection`, as far as a browser has it. */
interface Connection {
  saveData?: boolean;
  type?: string;
  /** In megabits a second. */
  downlink?: number;
}

/**
 * Whether the line is neither slow nor known to be metered, so that something may be loaded that is perhaps never needed.
 * One that only answers late counts as well: there a script that has come already saves most. Safari and Firefox do not tell,
 * and may load too: all late scripts together weigh as much as the pictures of one page.
 */
export function hasSpareLine(): boolean {
  const { saveData, type, downlink = SLOW } = (navigator as { connection?: Connection }).connection ?? {};
  return !saveData && type !== 'cellular' && downlink >= SLOW;
}

/** Completes once nothing has come in for a while. */
export function whenLineRests(): Promise<void> {
  return new Promise((resolve) => {
    const end = (): void => {
      arrivals.disconnect();
      resolve();
    };
    let timer = setTimeout(end, REST);
    const arrivals = new PerformanceObserver(() => {
      clearTimeout(timer);
      timer = setTimeout(end, REST);
    });
    arrivals.observe({ type: 'resource' });
  });
}
