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
  const message = page.getByText('Successful copy!');
  await expect(message).toBeVisible();
  await button(page, 'Open player').click();
  await expect(button(page, 'Open player')).toHaveCount(0);
  const { y } = (await message.boundingBox())!;
  expect(y).toBeLessThan((await page.getByRole('heading', { name: 'Sun salutation' }).boundingBox())!.y);
});
