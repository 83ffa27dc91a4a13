import type { Locator } from '@playwright/test';

import { expect, test } from './fixtures';

test.use({ viewport: { width: 390, height: 844 } });

/** Where the element stands in each frame until it has been still for a while. */
const follow = (element: Locator): Promise<number[]> =>
  element.evaluate(
    (node) =>
      new Promise((resolve) => {
        const places = [node.getBoundingClientRect().top];
        let lastMove = Infinity;
        const look = (time: number) => {
          const { top } = node.getBoundingClientRect();
          if (top !== places.at(-1)) lastMove = time;
          places.push(top);
          if (time - lastMove > 300) resolve(places);
          else requestAnimationFrame(look);
        };
        requestAnimationFrame(look);
      }),
  );

test('shortcuts open and close in one move, and nobody gets among those that are closed', async ({ page }) => {
  await page.goto('/');
  const below = page.getByRole('heading', { name: 'For home' });
  const more = page.getByRole('button', { name: 'More', expanded: false });
  const less = page.getByRole('button', { name: 'Less', expanded: true });

  const opening = follow(below);
  await more.click();
  const down = await opening;
  expect(down).toEqual(down.toSorted((a, b) => a - b));
  await page.setViewportSize({ width: 700, height: 844 });
  await expect(less).toBeVisible();
  expect((await below.boundingBox())!.y).toBe(down.at(-1));

  const closing = follow(below);
  await less.click();
  const up = await closing;
  expect(up).toEqual(up.toSorted((a, b) => b - a));
  expect(up.at(-1)).toBe(down[0]);
  await more.focus();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'See all' })).toBeFocused();
});

test('each tab stays as the customer has left it', async ({ page }) => {
  await page.goto('/');
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  await page.getByRole('button', { name: 'Sessions' }).click();
  await tab('Breathe').click();
  const last = page.getByRole('button', { name: 'Breathing basics' });
  await last.scrollIntoViewIfNeeded();
  await tab('All').click();
  await page.getByRole('searchbox').fill('mia');
  await expect(page.getByRole('button', { name: /min · / })).toHaveCount(2);
  await tab('Breathe').click();
  await expect(last).toBeInViewport();
  await tab('All').click();
  await expect(page.getByRole('searchbox')).toHaveValue('mia');
});
