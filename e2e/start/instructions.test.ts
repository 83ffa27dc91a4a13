import type { APIRequestContext } from '@playwright/test';
import { button, expect, test } from '../fixtures';

const instruct = (request: APIRequestContext, instructions: object[], require_login = false) =>
  request.post('/control/config', { data: { application: { settings: { instructions, require_login } } } });
const tour = { action: 'book', data: { service_id: 104 } };

for (const way of [['Close', 'Leave'], ['Back']])
  test(`a customer who comes back may leave the booking that the studio begins with by "${way[0]}"`, async ({
    page,
    request,
  }) => {
    await instruct(request, [{ action: 'welcome' }, { action: 'login' }, tour]);
    await page.goto('/');
    await expect(page.getByRole('radio', { name: /^\d\d:\d\d/ }).first()).toBeVisible();
    for (const name of way) await button(page, name).first().click();
    await expect(page.getByRole('heading', { name: 'Home', exact: true })).toBeVisible();
  });

test.describe('a new visitor', () => {
  test.use({ customer: null, expectedErrors: /^WebSocket connection|status of 400/ });

  test('books from the welcome of a studio for customers alone, and then signs in', async ({ page, request }) => {
    await instruct(request, [{ action: 'welcome', data: { interactions: [{ ...tour, text: 'Look around' }] } }], true);
    const refusal = { code: 400, message: 'The studio is full.' };
    await request.post('/control/rule', { data: { path: 'register', error: refusal } });
    await page.goto('/');
    await button(page, 'Look around').click();
    const alert = page.getByRole('alertdialog');
    await expect(alert).toContainText(refusal.message);
    await alert.getByRole('button').click();

    await button(page, 'Look around').click();
    await page
      .getByRole('radio', { name: /^17:00, Free,/ })
      .first()
      .click();
    await page.getByTestId('button-Next').click();
    await expect(alert).toContainText('Your booking is confirmed.');
    await alert.getByRole('button').click();
    await button(page, 'Sign in').click();
    await expect(page.getByRole('textbox', { name: 'Password' })).toBeVisible();
    await expect(button(page, 'Close')).toHaveCount(0);
  });
});
