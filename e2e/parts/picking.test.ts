import type { Locator, Page } from '@playwright/test';
import { button, expect, test } from '../fixtures';

const group = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
const room = (within: Page | Locator) => within.getByRole('button', { name: /^Room/ });
const rows = (page: Page) => page.getByRole('dialog').getByRole('radio');
const box = async (place: Locator) => (await place.boundingBox())!;

test.describe('in a wide window', () => {
  test.use({ viewport: { width: 1280, height: 800 } });

  test('a select works by keyboard, begins at what is chosen, and gives the focus back', async ({ page }) => {
    await page.goto('/?gallery=select');
    const field = group(page, 'with a value').getByRole('button');
    await field.focus();
    await page.keyboard.press('Enter');
    await expect(page.getByRole('dialog').getByRole('radio', { checked: true })).toBeFocused();
    const scrolled = () =>
      rows(page)
        .first()
        .evaluate((row: any) => row.parentElement.parentElement.parentElement.scrollTop);
    await expect.poll(scrolled).toBe(4 * 54);
    await page.keyboard.press('ArrowUp');
    await page.keyboard.press('ArrowUp');
    await page.keyboard.press('Enter');
    await expect(field).toHaveAccessibleName('Duration 45 minutes');
    await expect(field).toBeFocused();

    await page.keyboard.press('Enter');
    await expect(page.getByRole('dialog')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(field).toHaveAttribute('aria-expanded', 'false');
    await expect(field).toBeFocused();
  });

  test('its list stays at the field when the window changes, and within the window', async ({ page }) => {
    await page.goto('/?gallery=select');
    const field = group(page, 'with a value').getByRole('button');
    await field.click();
    const list = page.getByRole('dialog').getByRole('radiogroup');
    const distance = async () => {
      const [above, below] = [await box(field), await box(list)];
      return [
        Math.round(below.x - above.x),
        Math.round(below.y - above.y - above.height),
        Math.round(below.width - above.width),
      ];
    };
    /** Below the field, however much the gallery has above it. */
    const leaveRoom = async (width: number, room: number) => {
      await page.setViewportSize({ width, height: 2000 });
      const { y, height } = await box(field);
      await page.setViewportSize({ width, height: Math.round(y + height + room) });
    };
    await leaveRoom(1280, 300);
    // With a border on either side.
    await expect.poll(distance).toEqual([0, 12, 0]);
    await leaveRoom(900, 300);
    await expect.poll(distance).toEqual([0, 12, 0]);
    await leaveRoom(900, 40);
    await expect.poll(async () => (await box(list)).y + (await box(list)).height < (await box(field)).y).toBe(true);
  });

  test('the arrows of a calendar stay where they are, however many weeks a month has', async ({ page }) => {
    await page.clock.setFixedTime(new Date(2027, 0, 31));
    await page.goto('/?gallery=date+picker');
    await group(page, 'with a value').getByRole('button').click();
    const dialog = page.getByRole('dialog');
    const next = dialog.getByRole('button', { name: 'Next month' });
    await expect(dialog.getByRole('heading')).toHaveText('January 2027');
    await expect(dialog.locator('[aria-current=date]')).toBeFocused();
    await expect.poll(async () => (await box(next)).y).toBeGreaterThan(0);
    const place = await box(next);
    // Four weeks, then five, then six.
    for (const month of ['February', 'March', 'April', 'May']) {
      await next.click();
      await expect(dialog.getByRole('heading')).toHaveText(`${month} 2027`);
      expect(await box(next)).toEqual(place);
    }
  });

  test('the search field keeps the focus while something is pressed or reached by keys', async ({ page }) => {
    await page.goto('/?gallery=search');
    const place = group(page, 'of the studio');
    const field = place.getByRole('textbox');
    await field.click();
    await expect(place.getByRole('button', { name: 'Rest' })).toBeVisible();
    await field.fill('massa');
    const found = place.getByRole('button', { name: 'Deep tissue massage' });
    await expect(found).toBeVisible();
    await place.getByRole('button', { name: 'Clear' }).click({ delay: 300 });
    await expect(field).toHaveValue('');
    await expect(place.getByRole('button', { name: 'Rest' })).toBeVisible();
    await expect(field).toBeFocused();
    await field.fill('massa');
    await expect(place.getByRole('button', { name: 'Rest' })).toHaveCount(0);
    await found.click({ delay: 300 });
    await expect(field).toHaveValue('Deep tissue massage');
    await expect(found).toHaveCount(0);
  });

  test('by keys one comes from the search field to the next, or to a row of the screen below the results', async ({
    page,
  }) => {
    await page.goto('/?gallery=search');
    const place = group(page, 'above another field');
    await place.getByLabel('Class or treatment').focus();
    await expect(place.getByRole('button', { name: 'Rest' })).toBeVisible();
    await page.keyboard.press('Tab');
    await expect(place.getByLabel('Note')).toBeFocused();

    const field = group(page, 'with a row of its own').getByRole('textbox');
    await field.focus();
    const row = button(page, 'New customer');
    await expect(row).toBeVisible();
    await page.keyboard.press('Tab');
    // Longer than results take to fade.
    await page.waitForTimeout(300);
    await expect(row).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(row).toHaveCount(0);
  });
});

test.describe('in a narrow window', () => {
  test.use({ viewport: { width: 390, height: 844 }, hasTouch: true });

  test('arrow keys lead through the sheet of a select', async ({ page }) => {
    await page.goto('/?navigation');
    await button(page, 'Open bookings').press('Enter');
    await room(page).press('Enter');
    await expect(button(page, 'Canal')).toBeInViewport();
    for (const [key, name] of [
      ['ArrowDown', 'Cancel'],
      ['ArrowDown', 'Garden'],
      ['ArrowDown', 'Canal'],
      ['Tab', 'Canal'],
    ] as const) {
      await page.keyboard.press(key);
      await expect(button(page, name)).toBeFocused();
    }
    // A sheet that still slides in takes no answer.
    await expect(async () => {
      await page.keyboard.press('Enter');
      await expect(room(page)).toHaveAccessibleName('Room Canal', { timeout: 2000 });
    }).toPass();
  });

  test('Back closes the sheet of a select and not what it lies on, be it a dialog or a module', async ({ page }) => {
    await page.goto('/?navigation');
    await button(page, 'Open bookings').click();
    await expect(page.getByRole('heading', { name: 'Free places' })).toBeVisible();
    await room(page).click();
    await expect(button(page.getByRole('dialog', { name: 'Room' }), 'Canal')).toBeVisible();
    await page.goBack();
    await expect(button(page, 'Canal')).toHaveCount(0);
    await expect(page.getByRole('heading', { name: 'Free places' })).toBeVisible();

    await button(page, 'Open a dialog').click();
    const field = room(page.getByRole('dialog'));
    await field.click();
    await expect(button(page, 'Canal')).toBeVisible();
    await page.goBack();
    await expect(field).toHaveAttribute('aria-expanded', 'false');
    await expect(field).toBeFocused();
    await field.click();
    await button(page, 'Canal').click();
    await expect(field).toHaveAccessibleName('Room Canal');
  });
});
