import type { APIRequestContext, Page } from '@playwright/test';
import { createGate } from '../createGate';
import { button, expect, openFromMore, read, test } from '../fixtures';
import { payAtStudio } from '../payAtStudio';
import { receiveLink } from '../receiveLink';

test.use({ viewport: { width: 390, height: 844 }, expectedErrors: /^WebSocket connection|Failed to load resource/ });

const consent = (page: Page) => page.getByRole('checkbox', { name: /^I have read/ });
const home = (page: Page) => page.getByRole('heading', { name: 'Breathe with us' });
const alert = (page: Page) => page.getByRole('alertdialog');

/** The bookings that the customer has begun. */
const readBookings = (request: APIRequestContext) => read(request, 'requests?method=POST&path=booking_transactions');

test('customers join from the page of the membership, and read there that they are members', async ({
  page,
  request,
}) => {
  await page.goto('/');
  await openFromMore(page, 'Membership');
  await expect(page.getByText('Ginger tea, and always a second cup')).toBeVisible();
  await button(page, 'View more').click();
  await expect(button(page, 'View less')).toBeVisible();
  await page.getByRole('radio', { name: /^One year/ }).click();
  await button(page, 'Join the club').dblclick();
  await payAtStudio(page);
  await expect(page.getByText('You are a member')).toBeVisible();
  await expect(page.getByRole('radio')).toHaveCount(0);
  const bookings = await readBookings(request);
  expect(bookings).toHaveLength(1);
  expect(bookings[0].data.service.choices[0].choice_items).toContainEqual({ id: 90112, value: 1 });
});

test.describe('the offer', () => {
  test('comes at the first starts, which wait for its end', async ({ page, request }) => {
    await request.post('/control/config', { data: { application: { settings: { max_membership_open_times: 2 } } } });
    await page.goto('/');
    await button(page, 'Join the club').click();
    // Back closes the legal page alone: the customer is still buying.
    await button(page, 'privacy policy').last().click();
    await expect(consent(page)).toBeHidden();
    await page.goBack();
    await expect(consent(page)).toBeVisible();
    await button(page, 'Close').click();
    await button(page, 'Leave').click();
    await expect(home(page)).toBeVisible();
    await page.reload();
    await button(page, 'Later').click();
    await expect(home(page)).toBeVisible();
    await page.reload();
    await expect(home(page)).toBeVisible();
  });

  test('gives way to a link at the start, and the page of the link stays', async ({ page, request }) => {
    await request.post('/control/config', { data: { application: { settings: { max_membership_open_times: 1 } } } });
    await page.goto('/');
    await expect(button(page, 'Later')).toBeVisible();
    await receiveLink(page, '/?qv_screen=event&qv_element_id=701');
    await expect(page.getByRole('heading', { name: 'Morning flow' })).toBeVisible();
    await button(page, 'Back').click();
    await expect(home(page)).toBeVisible();
  });

  test('leads back to the account from where it was opened', async ({ page }) => {
    await openOffer(page);
    await button(page, 'Join the club').click();
    await payAtStudio(page);
    await expect(page.getByText('ben@lumet.test')).toBeVisible();
    await expect(page.getByText('Not a member yet?')).toBeHidden();
    await button(page, 'Back').click();
    await expect(button(page, 'Account')).toBeVisible();
  });

  test('ends for the host that has placed it alone, whichever way', async ({ page }) => {
    await page.goto('/?host');
    const place = page.getByRole('region', { name: 'What the host places' });
    const answer = async (name: string) => {
      await button(page, 'The membership').click();
      await button(place, name).click();
    };
    await answer('Later');
    await expect(place).toHaveCount(0);
    await answer('Join the club');
    await payAtStudio(page);
    await expect(place).toHaveCount(0);
    // The customer is a member by now.
    await answer('Join the club');
    await expect(place).toHaveCount(0);
  });

  test('sells nothing while its plan is unknown', async ({ page, request }) => {
    const error = { code: 400, message: 'The club is closed today.' };
    await request.post('/control/rule', { data: { path: 'services/900', error } });
    await openOffer(page);
    await expect(alert(page)).toContainText(error.message);
    await alert(page).getByRole('button').click();
    await expect(button(page, 'Join the club')).toBeDisabled();
    await button(page, 'Later').click();
    await expect(page.getByText('Not a member yet?')).toBeVisible();
  });
});

test('a studio without a club asks nobody to join it', async ({ page, request }) => {
  await request.post('/control/config', { data: { membership_service_id: null } });
  await page.goto('/?qv_screen=account_details');
  await expect(page.getByText('Change photo')).toBeVisible();
  await expect(page.getByText('Not a member yet?')).toBeHidden();
});

async function openOffer(page: Page): Promise<void> {
  await page.goto('/');
  await openFromMore(page, 'Account');
  await page.getByText('Not a member yet?').click();
}

test('customers who leave while the plan is being paid, and join again, pay once', async ({ page, request }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  const checkout = createGate();
  await page.route(/\/checkout/, async (route) => {
    await checkout.opened;
    await route.continue();
  });
  const open = async () => {
    await button(page, 'Settings').click();
    await button(page, 'Membership').click();
  };
  await page.goto('/');
  await open();
  await button(page, 'Join the club').click();
  await page.getByRole('tab', { name: 'Pay at the studio' }).click();
  await consent(page).click();
  const paying = page.waitForRequest(/\/checkout/);
  await page.getByTestId('button-Next').click();
  await paying;
  await open();
  await button(page, 'Join the club').click();
  checkout.open();
  await expect(page.getByText('You are a member')).toBeVisible();
  expect(await readBookings(request)).toHaveLength(1);
});

test.describe('beside the menu', () => {
  test.use({ customer: 'anna@lumet.test', viewport: { width: 1280, height: 800 } });

  test('each customer invites with a link of their own, which fills the code in', async ({
    page,
    browser,
    baseURL,
  }) => {
    await page.goto('/');
    await button(page, 'Settings').click();
    await button(page, 'Invite friends').click();
    const link = page.getByText(/\/referral\?code=/);
    await expect(link).toHaveText(`${baseURL}/referral?code=ANNA25`);
    await expect(page.getByText('Friends who have signed up')).toBeVisible();

    const friend = await browser.newPage();
    await friend.goto(`${baseURL}/?url=${encodeURIComponent((await link.textContent())!)}`);
    await expect(friend.getByRole('textbox', { name: 'Referral code' })).toHaveValue('ANNA25');
    await friend.close();

    await button(page, 'Settings').click();
    await button(page, 'Sign out').click();
    await expect(link).not.toHaveText(/ANNA/);
    await button(page, 'Settings').click();
    await button(page, 'Sign in').click();
    await page.getByRole('textbox', { name: 'Email', exact: true }).fill('ben@lumet.test');
    await page.getByRole('textbox', { name: 'Password', exact: true }).fill('Lumet-2024');
    await page.keyboard.press('Enter');
    await expect(link).toHaveText(`${baseURL}/referral?code=BEN2`);
  });
});

test.describe('members', () => {
  test.use({ customer: 'anna@lumet.test' });

  test('read what credits are for, slide by slide', async ({ page, request }) => {
    await request.post('/control/rule', {
      data: { path: 'credit_activity', error: { code: 400, message: 'The books are closed.' } },
    });
    await page.setViewportSize({ width: 1280, height: 800 });
    await page.goto('/');
    await button(page, 'Settings').click();
    await button(page, 'Credits').click();
    // What fails is told once, and the rest is there.
    await expect(alert(page)).toContainText('The books are closed.');
    await alert(page).getByRole('button').click();
    await expect(alert(page)).toBeHidden();
    await expect(page.getByText('£12.50')).toBeVisible();

    const slide = (name: string) => page.getByRole('heading', { name });
    await button(page, 'How do I get credit?').click();
    await expect(slide('Book something')).toBeInViewport();
    await page.getByRole('tab', { name: 'Have a birthday' }).click();
    await expect(slide('Have a birthday')).toBeInViewport();
    await expect(slide('Book something')).not.toBeInViewport();
    await button(page, 'Next').click();
    await expect(slide('Book something')).toBeInViewport();
    await expect(page.getByRole('tab', { name: 'Book something' })).toHaveAttribute('aria-selected', 'true');
    await page.keyboard.press('Escape');
    await expect(slide('Book something')).toBeHidden();

    await button(page, 'Settings').click();
    await button(page, 'Sign out').click();
    await expect(page.getByText('£12.50')).toBeHidden();
    await expect(page.getByRole('heading', { name: 'Credit history' })).toBeVisible();
  });

  test('leave with a reason, and read how to rest instead', async ({ page, request }) => {
    await page.goto('/');
    await openFromMore(page, 'Membership');
    await button(page, 'Cancel membership').click();
    await expect(page.getByRole('radiogroup')).toBeVisible();
    // Only a panel that has faded in hears the key.
    await expect(async () => {
      await page.keyboard.press('Escape');
      await expect(page.getByRole('radiogroup')).toBeHidden({ timeout: 1000 });
    }).toPass();

    await button(page, 'Cancel membership').click();
    await page.getByRole('radio', { name: 'Something else' }).click();
    await page.getByRole('textbox', { name: 'Please specify' }).fill('The tea');
    await page.getByRole('radio', { name: 'I need a break' }).click();
    await button(page, 'Continue').click();
    await alert(page).getByRole('button', { name: 'Cancel membership' }).click();
    await expect(alert(page)).toContainText('it can rest instead');
    const opening = page.waitForEvent('popup');
    await alert(page).getByRole('button').click();
    await expect((await opening).getByText(/rest your membership/)).toBeVisible();
    await expect(button(page, 'Cancelled')).toBeVisible();
    const requests = await read(request, 'requests?method=POST&path=cancel_membership');
    expect(requests).toMatchObject([{ data: { cancel_membership_reason_id: 1, comment: '' } }]);
  });
});
