import type { Browser } from '@playwright/test';
import { startQuietly } from '../../e2e/startQuietly';
import { median } from './compare.mts';
import { readTime } from './views.mts';

const ROUNDS = 15;

/** Runs in the page: presses a recording as soon as there is one, and gives the milliseconds until its player shows. */
export const pressRecording = `new Promise((resolve) => {
  let start;
  const look = () => {
    if (start) {
      if (document.querySelector('[aria-label=Play], [aria-label=Pause]')) resolve(performance.now() - start);
      return;
    }
    const recording = document.querySelector('[data-testid="text-Rain on leaves"]');
    if (!recording) return;
    start = performance.now();
    recording.click();
  };
  new MutationObserver(look).observe(document, { subtree: true, childList: true });
  look();
})`;

/** Runs in the page: presses the first time that is not picked, and ends with its mark. */
const pressTime = `new Promise((resolve) => {
  const isFree = '[aria-checked=false]:not([aria-disabled=true])';
  const time = document.querySelector('[role=radio][aria-label*=":"]' + isFree);
  new MutationObserver(resolve).observe(time, { attributeFilter: ['aria-checked'] });
  time.click();
})`;

/**
 * How many times as long as a plain page, which draws all its two hundred times anew, the booking takes to mark the time
 * that is pressed. Only the processor's time of the page counts.
 */
export async function comparePresses(browser: Browser, plain: string, application: string): Promise<number> {
  // On a busy machine more frames of an animation, and the server's answer, would come before the clock is read.
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, reducedMotion: 'reduce' });
  const rule = { path: 'booking_transactions/*', method: 'POST', times: ROUNDS, delay: 300 };
  await fetch(`${application}/control/rule`, { method: 'POST', body: JSON.stringify(rule) });
  await startQuietly(context, application, { email: 'anna@lumet.test' });

  const open = async (address: string) => {
    const page = await context.newPage();
    const devTools = await context.newCDPSession(page);
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
    await page.goto(address);
    const press = async (): Promise<number> => {
      // While the last time is being saved the page has other work.
      await page.waitForFunction(`!document.querySelector('[role=progressbar]')`);
      const start = await readTime(devTools);
      await page.evaluate(pressTime);
      return (await readTime(devTools)) - start;
    };
    return { radio: (name: RegExp) => page.getByRole('radio', { name }), press };
  };
  const one = await open(`${plain}/#times`);
  await one.radio(/^10:/).first().waitFor();
  const other = await open(`${application}/?qv_screen=book&qv_element_id=104`);
  // Today may be nearly over.
  await other.radio(/^\D/).nth(1).click();
  await other.radio(/^09:/).first().waitFor();

  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const time = await one.press();
    ratios.push((await other.press()) / time);
  }
  await context.close();
  return median(ratios);
}
