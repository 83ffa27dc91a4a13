/*
 * Opens two tabs in one browser and checks that the first follows what happens in the second. One
 * test signs out while a payment is open, the other signs in while a booking waits for it. In both
 * the first tab is brought to the critical point, and is then watched without a click until it has
 * changed by itself.
 */
import type { Page } from '@playwright/test';
import { answerAll } from '../comeToPayment';
import { button, expect, openAsGuest, openFromMore, read, test } from '../fixtures';

// Who signs in or out in one tab of the browser does so in all of them.
test.use({ customer: null, viewport: { width: 390, height: 844 } });

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const next = (page: Page) => page.getByTestId('button-Next');

async function signIn(page: Page, email: string): Promise<void> {
  await button(page, 'Sign in').click();
  await field(page, 'Email').fill(email);
  await field(page, 'Password').fill('Lumet-2024');
  await field(page, 'Password').press('Enter');
}

const openService = (page: Page, name: RegExp) => page.getByRole('button', { name }).first().click();

test.describe('a customer', () => {
  // The studio tells this tab nothing more of the booking.
  test.use({ expectedErrors: /^(WebSocket connection|Failed to load resource)/ });

  test('who signs out leaves nothing open or to be paid in the other tab', async ({ page, request, context }) => {
    await request.post('/control/payment', { data: { set: 'card' } });
    await page.goto('/');
    await signIn(page, 'anna@lumet.test');
    await openService(page, /^Sound bath/);
    await answerAll(page);
    await next(page).click();
    await expect(button(page, 'Pay')).toBeVisible();

    // A page of the same context shares cookies and storage with the first, as tabs of one browser
    // do.
    const other = await context.newPage();
    await other.goto('/');
    await openFromMore(other, 'Sign out');
    // Nothing has been pressed in this tab: the sign-out in the other one has brought it here.
    await expect(button(page, 'Sign up')).toBeVisible();
    await expect(button(page, 'Pay')).toHaveCount(0);
    await signIn(other, 'ben@lumet.test');
    // The first tab is also expected to take over Ben, who has signed in next door.
    await button(page.getByRole('navigation'), 'More').click();
    await expect(page.getByText('Ben Cole')).toBeVisible();
    // One payment, and still open: the sign-out has neither completed it nor begun another.
    expect(await read(request, 'payments')).toMatchObject([{ state: 'open' }]);
  });
});

test('a guest who signs in goes on with a booking that waits for it in the other tab', async ({ page, context }) => {
  await openAsGuest(page);
  await openService(page, /^First consultation/);
  await next(page).click();
  // The booking now asks who the guest is, and this is the point at which it waits.
  await expect(field(page, 'Email')).toBeVisible();

  const other = await context.newPage();
  await other.goto('/');
  await signIn(other, 'anna@lumet.test');
  // The next step of the booking, reached without filling in the form that was open here.
  await expect(page.getByRole('heading', { name: 'A few words about you' })).toBeVisible();
});
