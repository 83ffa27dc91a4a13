import type { Page } from '@playwright/test';

/**
 * What takes exactly so many milliseconds in the page lasts until the answer is called, however long a busy machine
 * needs for what the journey does meanwhile.
 */
export async function holdTimers(page: Page, duration: number): Promise<() => Promise<unknown>> {
  await page.evaluate((held) => {
    const start = window.setTimeout;
    const hold = (run: () => void, time?: number, ...rest: unknown[]) =>
      time === held ? addEventListener('goOn', () => run(), { once: true }) : start(run, time, ...rest);
    Object.assign(window, { setTimeout: hold });
  }, duration);
  return () => page.evaluate(() => dispatchEvent(new Event('goOn')));
}
