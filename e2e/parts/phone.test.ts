import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';

test('a country is found and picked by the keyboard', async ({ page }) => {
  await page.goto('/?gallery=phone');
  const place = page.getByRole('group', { name: 'with a number' });
  const button = place.getByRole('button', { name: 'Phone United Kingdom +44' });
  const list = page.getByRole('dialog');
  const search = list.getByRole('textbox', { name: 'Select country' });
  await button.focus();
  await page.keyboard.press('Enter');
  await expect(list).toBeFocused();

  // A key in the very moment in which it has slid in would start from the beginning.
  await list.evaluate(async (element) => {
    const slides = document
      .getAnimations()
      .filter(({ effect }) => (effect as KeyframeEffect).target?.contains(element));
    await Promise.all(slides.map((slide) => slide.finished));
    for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
  });
  // Rows that were not drawn yet are reached as well.
  await page.keyboard.press('Tab');
  for (let row = 0; row < 30; row++) await page.keyboard.press('Tab', { delay: 30 });
  await expect(list.getByRole('button', { name: 'Brazil' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button).toBeFocused();

  await page.keyboard.press('Enter');
  await search.fill('GERM');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(place.getByText('Number: +497700900123')).toBeVisible();
  await expect(place.getByRole('button', { name: 'Phone Germany +49' })).toBeFocused();

  await page.keyboard.press('Enter');
  await expect(search).toHaveValue('GERM');
});

test('a ring turns on while its number grows', async ({ page }) => {
  await page.goto('/?gallery=progress');
  const place = page.getByRole('group', { name: 'growing' });
  const ring = place.getByRole('progressbar', { name: 'Download' });
  const getStart = () => ring.evaluate((view) => view.getAnimations({ subtree: true })[0]?.startTime);
  await expect.poll(getStart).toBeGreaterThan(0);
  const start = await getStart();
  await place.getByRole('button', { name: 'Go on' }).click();
  await expect(ring).toHaveText('80%');
  expect(await getStart()).toBe(start);
});

test.describe('the slider', () => {
  const open = async (page: Page) => {
    await page.goto('/?gallery=slider');
    const place = page.getByRole('group', { name: 'half way' });
    const slider = place.getByRole('slider');
    await slider.scrollIntoViewIfNeeded();
    const getPlace = async () => {
      const { x, y, width, height } = (await slider.boundingBox())!;
      return { x, y: y + height / 2, width, middle: x + width / 2 };
    };
    return { slider, value: place.getByText(/^Value: /), getPlace };
  };

  test('follows a mouse past both ends, and the arrow keys', async ({ page }) => {
    const { slider, value, getPlace } = await open(page);
    const { x, y, width, middle } = await getPlace();
    await page.mouse.click(middle, y);
    await expect(value).toHaveText('Value: 0.5');
    for (const [end, shown] of [
      [x + width + 100, 'Value: 1'],
      [x - 10, 'Value: 0'],
    ] as const) {
      await page.mouse.move(middle, y);
      await page.mouse.down();
      await page.mouse.move(end, y + 80, { steps: 10 });
      await page.mouse.up();
      await expect(value).toHaveText(shown);
    }
    await slider.press('ArrowRight');
    await expect(value).toHaveText('Value: 0.05');
  });

  test.describe(() => {
    test.use({ viewport: { width: 390, height: 700 }, hasTouch: true, isMobile: true });

    test('is dragged by a finger, and lets the page scroll', async ({ page, context }) => {
      const { value, getPlace } = await open(page);
      const session = await context.newCDPSession(page);
      const swipe = async (from: { x: number; y: number }, by: { x: number; y: number }) => {
        const touch = (type: 'touchStart' | 'touchMove', part: number) =>
          session.send('Input.dispatchTouchEvent', {
            type,
            touchPoints: [{ x: from.x + by.x * part, y: from.y + by.y * part }],
          });
        await touch('touchStart', 0);
        for (let part = 0.1; part <= 1; part += 0.1) await touch('touchMove', part);
        await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
      };

      const { y, middle } = await getPlace();
      await swipe({ x: middle, y }, { x: 300, y: -60 });
      await expect(value).toHaveText('Value: 1');
      expect((await getPlace()).y).toBe(y);

      await swipe({ x: middle, y }, { x: 5, y: -150 });
      await expect.poll(async () => (await getPlace()).y).toBeLessThan(y - 50);
      await expect(value).toHaveText('Value: 1');
    });
  });
});
