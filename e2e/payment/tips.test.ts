import type { APIRequestContext, Page } from '@playwright/test';
import { createGate } from '../createGate';
import { button, expect, read, test } from '../fixtures';

test.use({ customer: 'anna@lumet.test', expectedErrors: /^WebSocket connection|Failed to load resource/ });

const option = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const amount = (page: Page) => page.getByRole('textbox', { name: 'Another amount' });

const readTips = async (request: APIRequestContext) =>
  (await read(request, 'requests?method=POST&path=bookings/*/tip')).map(({ data }) => data.choice_items);

test.describe('on a phone', () => {
  test.use({ viewport: { width: 390, height: 844 } });

  test('a booking takes the tip that was typed, and none from a customer who goes back', async ({ page }) => {
    await page.goto('/');
    await page
      .getByRole('button', { name: /^Deep tissue massage/ })
      .first()
      .click();
    await button(page, 'Next').click();
    await expect(page.getByRole('radio', { name: /Mia Hart/ })).toBeVisible();
    // Most phones are no higher when they lie on their side or show a keyboard.
    await page.setViewportSize({ width: 390, height: 480 });
    const openTip = async () => {
      await page.getByRole('button', { name: /^£48.00/ }).click();
      await button(page, 'Add a tip').click();
      await option(page, 'Another amount').click();
    };

    await openTip();
    await page.goBack();
    await expect(page.getByRole('button', { name: /^£48.00/ })).toBeVisible();

    await openTip();
    // Keypads of many countries have no point.
    await amount(page).pressSequentially('2,5');
    // What the field leaves out does not move the caret.
    await amount(page).press('Home');
    await amount(page).pressSequentially('£1');
    // The field is unfolding still, and moves the end of the page.
    await expect(async () => {
      await page.mouse.wheel(0, 1000);
      await expect(button(page, 'Add tip')).toBeInViewport({ ratio: 1, timeout: 100 });
    }).toPass();
    await button(page, 'Add tip').click();
    await page.getByRole('button', { name: /^£60.50/ }).click();
    await expect(page.getByText('£12.50')).toBeVisible();
  });
});

test('a refused tip can be changed, and the page that thanks leads back out', async ({ page, request }) => {
  await page.goto('/?host');
  await button(page, 'Tip for a booking').click();
  await expect(page.getByText('Mia Hart')).toBeVisible();
  await expect(button(page, 'Send tip')).toBeDisabled();
  expect(await read(request, 'requests?path=bookings/*/tip_choice')).toHaveLength(1);
  await option(page, 'Another amount').click();
  await amount(page).fill('500');
  await button(page, 'Send tip').click();
  await expect(page.getByRole('alert')).toHaveText('A tip is at most £100.');
  expect(await readTips(request)).toEqual([]);

  const error = { code: 400, message: 'Not so much, please.' };
  await request.post('/control/rule', { data: { path: 'bookings/*/tip', method: 'POST', error } });
  await amount(page).fill('50');
  await button(page, 'Send tip').click();
  await expect(page.getByRole('heading', { name: error.message })).toBeVisible();
  await page.goBack();
  await option(page, '10 %').click();
  await button(page, 'Send tip').click();
  await expect(page.getByRole('heading', { name: 'Your gesture is truly appreciated.' })).toBeVisible();
  expect((await readTips(request)).map(([{ choice_items }]: any) => choice_items?.[0].value)).toEqual([50, undefined]);
  await button(page, 'Continue').click();
  await expect(page.getByRole('heading', { name: 'For home' })).toBeVisible();

  await button(page, 'Another tip for a booking').click();
  await button(page, 'Add another tip').click();
  await expect(option(page, '10 %')).toBeVisible();
});

test('customers who go elsewhere while the tip loads stay there, and find it when they come back', async ({ page }) => {
  const line = createGate();
  await page.route(/\/tip_choice/, async (route) => {
    await line.opened;
    await route.continue();
  });
  await page.goto('/?host');
  const asked = page.waitForRequest(/\/tip_choice/);
  await button(page, 'Tip for a booking').click();
  await asked;
  await button(page, 'Sessions').click();
  const sessions = page.getByRole('tab', { name: 'Move' });
  await expect(sessions).toBeVisible();
  line.open();
  await expect(page.getByText('Mia Hart')).toBeAttached();
  await expect(sessions).toBeVisible();
  await page.goBack();
  await expect(option(page, '10 %')).toBeVisible();
});

test('a host places the options alone', async ({ page }) => {
  await page.goto('/?host');
  await button(page, 'The tips alone').click();
  const place = page.getByRole('region', { name: 'What the host places' });
  await place.getByRole('radio', { name: '10 %' }).click();
  await expect(place.getByRole('radio', { name: '10 %' })).toBeChecked();
  await expect(place.getByRole('button')).toHaveCount(0);

  // The system's way back leads out of the tips, and then back in the application below.
  await button(page, 'Book').click();
  await expect(page.getByRole('searchbox')).toBeVisible();
  await page.goBack();
  await expect(place).toHaveCount(0);
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'For home' })).toBeVisible();
});
