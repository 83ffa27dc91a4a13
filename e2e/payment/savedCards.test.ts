import type { APIRequestContext, Page } from '@playwright/test';
import { button, expect, read, test } from '../fixtures';
import { loseAnswer } from '../loseAnswer';

test.use({ customer: 'anna@lumet.test', viewport: { width: 390, height: 844 } });

const card = (page: Page, label: string) => page.getByRole('radio', { name: `Default: ${label}` });
const cardNumber = (page: Page) => page.getByRole('textbox', { name: 'Card number' });

async function openSettings(page: Page): Promise<void> {
  await page.goto('/');
  await page.getByTestId('more').click();
  await button(page, 'Account').click();
  await expect(button(page, 'Add card')).toBeVisible();
}

async function expectRefusal(page: Page, message: string): Promise<void> {
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText(message);
  await alert.getByRole('button').click();
  await expect(alert).toBeHidden();
}

/** How often the studio was asked for this. */
const count = async (request: APIRequestContext, path: string): Promise<number> =>
  (await read(request, `requests?method=POST&path=${path}`)).length;

test('a customer adds a card after one that was refused, makes it the default one and deletes the other', async ({
  page,
  request,
}) => {
  await openSettings(page);
  await expect(card(page, 'Visa •••• 4242')).toBeChecked();
  await button(page, 'Add card').click();
  await cardNumber(page).fill('4000 0000 0000 0002');
  // By the keyboard, since the form is still opening.
  await button(page, 'Save').press('Enter');
  await expectRefusal(page, 'These details are wrong or incomplete.');
  await expect(cardNumber(page)).toHaveValue('4000 0000 0000 0002');

  await cardNumber(page).fill('5555 5555 5555 4444');
  await button(page, 'Save').dblclick();
  const added = card(page, 'Mastercard •••• 4444');
  await expect(added).not.toBeChecked();
  await expect(cardNumber(page)).toHaveCount(0);
  expect(await count(request, 'paymethods')).toBe(1);

  await added.click();
  await expect(added).toBeChecked();
  await button(page, 'Delete: Visa •••• 4242').click();
  await expect(page.getByRole('radio', { name: '••••' })).toHaveCount(2);
  await openSettings(page);
  await expect(added).toBeChecked();
  await expect(page.getByRole('radio', { name: '••••' })).toHaveCount(2);
});

test('a card that the studio fails to store is stored with the next "Save"', async ({ page, request }) => {
  await openSettings(page);
  await button(page, 'Add card').click();
  await cardNumber(page).fill('5555 5555 5555 4444');
  const message = 'The studio is closed.';
  await request.post('/control/rule', { data: { path: 'paymethods', method: 'POST', error: { code: 503, message } } });
  await button(page, 'Save').press('Enter');
  await expectRefusal(page, message);
  await button(page, 'Save').click();
  await expect(card(page, 'Mastercard •••• 4444')).toBeVisible();
  await expect(button(page, 'Add card')).toBeVisible();
});

test.describe('without a connection', () => {
  test.use({ expectedErrors: /^WebSocket connection|Failed to load resource/ });

  test('a card is added once, whatever answers get lost', async ({ page }) => {
    await openSettings(page);
    await button(page, 'Add card').click();
    await cardNumber(page).fill('5555 5555 5555 4444');
    await page.route('**/stripe/confirm', loseAnswer, { times: 1 });
    await page.route(/\/paymethods\b/, loseAnswer, { times: 1 });
    await page.route(/\/user\?/, (route) => route.abort(), { times: 1 });
    await button(page, 'Save').press('Enter');
    await expectRefusal(page, 'Connection error');
    await button(page, 'Save').click();
    await expect(button(page, 'Add card')).toBeVisible();
    await expect(page.getByRole('radio', { name: '••••' })).toHaveCount(3);
    await expect(card(page, 'Mastercard •••• 4444')).toBeVisible();
  });
});
