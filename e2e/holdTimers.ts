import type { Page } from '@playwright/test';

/** After so many milliseconds a toast goes. */
export const TOAST_TIME = 3000;

/**
 * What takes exactly so many milliseconds in the page lasts until the answer is called, however long a busy machine
 * needs for what the journey does meanwhile.
 */
export async function holdTimers(page: Page, duration: number): Promise<() => Promise<unknown>> {
  await page.evaluate((held) => {
    for (const name of ['setTimeout', 'setInterval'] as const) {
      const start = window[name];
      const hold = (run: () => void, time?: number, ...rest: unknown[]) =>
        time === held ? addEventListener('goOn', () => run(), { once: true }) : start(run, time, ...rest);
      Object.assign(window, { [name]: hold });
    }
  }, duration);
  return () => page.evaluate(() => dispatchEvent(new Event('goOn')));
}
