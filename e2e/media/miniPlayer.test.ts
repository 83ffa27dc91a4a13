import type { Page } from '@playwright/test';
import { button, expect, test } from '../fixtures';
import { getPosition } from '../getPosition';
import { holdTimers, TOAST_TIME } from '../holdTimers';

async function drag(page: Page, from: { x: number; y: number }, distance: number): Promise<void> {
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x, from.y + distance, { steps: 8 });
  await page.mouse.up();
}

test('a drag switches between the player and its bar, and the way back leads to the page below', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/');
  await page.getByRole('button', { name: /^Sun salutation/ }).click();
  await expect(button(page, 'Minimise player')).toBeVisible();
  // The player lies over the menu.
  await button(page, 'Home').focus();
  await expect(button(page, 'Home')).not.toBeFocused();
  await drag(page, { x: 195, y: 300 }, 60);
  await expect(button(page, 'Open player')).toBeVisible();
  await expect(button(page, 'Minimise player')).toHaveCount(0);

  await button(page, 'Sessions').click();
  await expect(button(page, 'Sessions')).toHaveAttribute('aria-current', 'page');
  const { x, y } = (await button(page, 'Pause').boundingBox())!;
  await drag(page, { x: x + 20, y: y + 20 }, 60);
  await expect(button(page, 'Minimise player')).toHaveCount(0);
  await drag(page, { x: x + 20, y: y + 20 }, -60);
  await expect(button(page, 'Open player')).toHaveCount(0);
  // The button under the mouse was not pressed.
  await expect(button(page, 'Pause')).toBeVisible();

  await page.goBack();
  await expect(button(page, 'Open player')).toBeVisible();
  await expect(button(page, 'Sessions')).toHaveAttribute('aria-current', 'page');
});

test.describe('on a touch screen', () => {
  test.use({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true });

  type Point = [x: number, y: number];

  /** Opens a recording, and answers with how fingers move over it. */
  const open = async (page: Page) => {
    await page.goto('/?qv_screen=media&qv_element_id=602');
    await expect(button(page, 'Minimise player')).toBeVisible();
    const devTools = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: Point[]) =>
      devTools.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y], id) => ({ x, y, id })) });
    return async (...fingers: { from: Point; by: Point }[]) => {
      const at = (part: number) =>
        fingers.map(({ from, by }): Point => [from[0] + part * by[0], from[1] + part * by[1]]);
      await touch('touchStart', at(0));
      for (const part of [0.25, 0.5, 0.75, 1]) await touch('touchMove', at(part));
      await touch('touchEnd', []);
    };
  };

  test('a finger pulls the player, and not the page, and drags the slider when it moves sideways', async ({ page }) => {
    const move = await open(page);
    await page.evaluate(() => addEventListener('pointercancel', () => (document.title = 'taken by the browser'), true));
    const slider = page.getByRole('slider', { name: 'Position' });
    const { x, y, height } = (await slider.boundingBox())!;
    await move({ from: [x + 40, y + height / 2], by: [200, 30] });
    // Of five minutes.
    await expect.poll(async () => Number(await slider.getAttribute('aria-valuenow'))).toBeGreaterThan(50);
    await expect(button(page, 'Minimise player')).toBeVisible();

    await move({ from: [195, 300], by: [40, 160] });
    await expect(button(page, 'Open player')).toBeVisible();
    // Until it rests it is on its way down.
    await button(page, 'Open player').click({ trial: true });
    const bar = (await button(page, 'Open player').boundingBox())!;
    await move({ from: [bar.x + bar.width / 2, bar.y + bar.height / 2], by: [0, -160] });
    await expect(button(page, 'Minimise player')).toBeVisible();
    await expect(page).not.toHaveTitle('taken by the browser');
  });

  test('two fingers enlarge the page, and leave the player open', async ({ page }) => {
    const move = await open(page);
    await move({ from: [195, 300], by: [0, -60] }, { from: [195, 360], by: [0, 180] });
    await expect.poll(() => page.evaluate(() => visualViewport!.scale)).toBeGreaterThan(1);
    await expect(button(page, 'Open player')).toHaveCount(0);
  });
});

test('a recording on pause stays as it was when the logo builds the menu anew', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/');
  await page.getByRole('button', { name: /^Rain on leaves/ }).click();
  await expect.poll(() => getPosition(page)).toBeGreaterThan(0);
  await button(page, 'Pause').click();
  // An arrow key moves it by three minutes.
  await page.getByRole('slider', { name: 'Position' }).press('ArrowRight');
  const place = page.getByText(/^3:\d\d$/);
  const time = await place.innerText();
  await button(page, 'Minimise player').click();
  await page.getByRole('navigation').getByRole('button', { name: 'Lumet' }).click();
  await expect(button(page, 'Play')).toBeVisible();
  await button(page, 'Open player').click();
  await expect(button(page, 'Open player')).toHaveCount(0);
  await expect(button(page, 'Play')).toBeVisible();
  await expect(place).toHaveText(time);
});

test('a message leaves the controls of the player free', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-write']);
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/');
  await page.getByRole('button', { name: /^Sun salutation/ }).click();
  await button(page, 'Minimise player').click();
  await page.getByTestId('more').click();
  await page.getByText('Build information').click();
  await holdTimers(page, TOAST_TIME);
  await page.getByRole('button', { name: /^GUID/ }).click();
  const message = page.getByText('Copied');
  await expect(message).toBeVisible();
  await button(page, 'Open player').click();
  await expect(button(page, 'Open player')).toHaveCount(0);
  const { y } = (await message.boundingBox())!;
  expect(y).toBeLessThan((await page.getByRole('heading', { name: 'Sun salutation' }).boundingBox())!.y);
});
