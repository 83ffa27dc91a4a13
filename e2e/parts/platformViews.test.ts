import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { holdTimers } from '../holdTimers';

const press = (page: Page, title: string) => page.getByRole('button', { name: title, exact: true }).click();

const open = async (page: Page, title: string) => {
  await page.goto('/?platform');
  await press(page, title);
  return page.getByRole('status', { name: title, exact: true });
};

const position = async (film: Locator) => Number(/"position":([\d.]+)/.exec(await film.innerText())?.[1]);

test('a film plays from the wanted position, also without its view, and begins anew after its end', async ({
  page,
}) => {
  const film = await open(page, 'Film');
  await expect(film).toContainText('"playing":true');
  await expect.poll(() => position(film)).toBeGreaterThan(2);
  await film.getByRole('button', { name: 'Show or hide' }).click();
  await expect(page.locator('video')).toBeHidden();
  const hidden = await position(film);
  await expect.poll(() => position(film)).toBeGreaterThan(hidden + 0.5);
  await film.getByRole('button', { name: 'To the end' }).click();
  await expect(film).toContainText('"playing":false');
  await expect(film).toContainText('"finished":true');
  await film.getByRole('button', { name: 'Play', exact: true }).click();
  await expect(film).toContainText('"playing":true');
  expect(await position(film)).toBeLessThan(5);
});

test('a written page talks with the application, and nobody else in its name', async ({ page }) => {
  const row = await open(page, 'Web page');
  const heard = row.locator(':scope > div > div').last();
  await expect(heard).toHaveText('loaded CSS1Compat </a>');
  await page.evaluate(() => window.postMessage({ pageMessage: 'forged' }, '*'));
  await page.evaluate(() => {
    const other = document.createElement('iframe');
    other.srcdoc = '<script>parent.postMessage({ pageMessage: "forged" }, "*")</script>';
    document.body.append(other);
    return new Promise((resolve) => other.addEventListener('load', resolve));
  });
  const written = page.frameLocator('iframe[title=Page]');
  await written.getByRole('button', { name: 'Tell' }).click();
  await written.getByRole('link', { name: 'Leave' }).click();
  await expect(heard).toHaveText('loaded CSS1Compat </a>, pressed, https://example.com/');
  await expect(written.getByRole('link')).toBeVisible();
});

test('a list refreshes when it is pulled beyond its top, by wheel or by finger', async ({ page }) => {
  // High enough for all rows: otherwise the page scrolls in place of the list.
  await page.setViewportSize({ width: 800, height: 4000 });
  const row = await open(page, 'Pull to refresh');
  await row.hover({ position: { x: 50, y: 50 } });
  await page.mouse.wheel(0, 400);
  await page.waitForTimeout(300);
  // Scrolling back to the top is no pull yet. In one move: a wheel that has rested begins another.
  await Promise.all([page.mouse.wheel(0, -300), page.mouse.wheel(0, -300)]);
  await page.waitForTimeout(300);
  await expect(row).toHaveText('refreshed 0 times');
  const goOn = await holdTimers(page, 500);
  await page.mouse.wheel(0, -400);
  await expect(row).toHaveText('refreshed 1 times');
  await expect(row.getByRole('progressbar')).toBeVisible();
  await goOn();
  await expect(row.getByRole('progressbar')).toBeHidden();

  const { x, y } = (await row.boundingBox())!;
  const devTools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...down: number[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: down.map((by) => ({ x: x + 50, y: y + 20 + by })) });
  await touch('touchStart', 0);
  for (const down of [20, 60, 100, 140]) await touch('touchMove', down);
  await touch('touchEnd');
  await expect(row).toHaveText('refreshed 2 times');
});
