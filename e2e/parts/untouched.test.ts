import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';

// To the browser, every look of Playwright at the page is a touch of the user, and the trace looks all the time.
test.use({ trace: 'off' });

/** Starts a player from within the page, and tells what came of it. */
const start = async (page: Page, title: string) => {
  await page.addInitScript((name) => {
    const timer = setInterval(() => {
      const row = document.querySelector(`[role=status][aria-label="${name}"]`);
      if (row?.textContent === '') (row.previousElementSibling as HTMLElement).click();
      const outcome = /NotAllowedError|"position":0\.[1-9]/.exec(row?.textContent ?? '')?.[0];
      if (!outcome) return;
      clearInterval(timer);
      console.log(`outcome: ${outcome}`);
    }, 50);
  }, title);
  const outcome = page.waitForEvent('console', (entry) => entry.text().startsWith('outcome'));
  await page.goto('/?platform');
  return (await outcome).text();
};

test('before the first touch sound is refused', async ({ page }) => {
  expect(await start(page, 'Sound')).toContain('NotAllowedError');
});

test('a silent film starts without a touch', async ({ page }) => {
  expect(await start(page, 'Silent film')).toContain('position');
});
