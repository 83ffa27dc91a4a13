/*
 * Walks one new customer through a whole story on a phone's screen: sign-up with a friend's code,
 * club, booking with a tip, credits and cancellation. It is a single test because each stage lives
 * on the one before: the member's price needs the club, and the credits need the sign-up and both
 * payments. A change to a price or a reward therefore shows in the later amounts, too.
 */
import type { Page } from '@playwright/test';
import { button, expect, openFromMore, test } from '../fixtures';
import { payAtStudio } from '../payAtStudio';

test.use({ customer: null, isFirstStart: true, viewport: { width: 390, height: 844 } });

const next = (page: Page) => page.getByTestId('button-Next');

test("a friend of Anna's signs up, joins the club, books as a member with a tip, finds the credits and leaves the club", async ({
  page,
  request,
}) => {
  // The film that comes first has an end, which a slow machine may see before it can leave it.
  await request.post('/control/config', { data: { application: { settings: { max_intro_open_times: 0 } } } });
  await page.goto('/referral?code=ANNA25');
  // By label, and visible ones alone, as a second form may carry the same labels.
  const field = (label: string) => page.getByLabel(label, { exact: true }).and(page.locator(':visible'));
  // The code comes from the address; nobody has typed it.
  await expect(field('Referral code')).toHaveValue('ANNA25');
  const person = { 'First name': 'Tom', 'Last name': 'Hill', Email: 'tom@lumet.test', Phone: '07700 900123' };
  const secret = { Password: 'Lumet-2024', 'Repeat password': 'Lumet-2024' };
  for (const [label, text] of Object.entries({ ...person, ...secret })) await field(label).fill(text);
  await page.getByRole('checkbox', { name: /^I have read/ }).click();
  await button(page, 'Sign up').click();

  await button(page, 'No, thanks').click();
  await button(page, 'Join the club').click();
  await payAtStudio(page);

  await page
    .getByRole('button', { name: /^Sound bath/ })
    .first()
    .click();
  // Each question must be on the screen before Next is pressed, or a quick second click could fall
  // on the question before.
  for (const answer of [/^On a mat/, /^I would like to learn/, /^Loud sounds/]) {
    await expect(page.getByLabel(answer)).toBeVisible();
    await next(page).click();
  }
  // The time is already chosen, at the price for members, so Next can follow without a click on
  // it.
  await expect(page.getByRole('radio', { name: /^\d\d:\d\d, £12.00, For members/, checked: true })).toBeVisible();
  await next(page).click();
  await page.getByRole('button', { name: /^£12.00/ }).click();
  await button(page, 'Add a tip').click();
  await page.getByRole('radio', { name: '£5.00' }).click();
  await button(page, 'Add tip').click();
  // £12.00 for the booking and £5.00 for the tip.
  await expect(page.getByRole('button', { name: /^£17.00/ })).toBeVisible();
  await next(page).click();
  await payAtStudio(page);

  await openFromMore(page, 'Credits');
  await expect(page.getByText('From the friend who sent you')).toBeVisible();
  // £5 for the sign-up, and a part of both payments.
  await expect(page.getByText('£7.30', { exact: true })).toBeVisible();
  await button(page, 'Back').click();

  await button(page, 'Membership').click();
  await button(page, 'Cancel membership').click();
  // The page has a button of the same name as the alert, so the last steps look for theirs inside
  // the alert.
  const alert = page.getByRole('alertdialog');
  await page.getByRole('radio', { name: 'I have no time for it' }).click();
  await button(page, 'Continue').click();
  await button(alert, 'Cancel membership').click();
  await button(alert, 'OK').click();
  await expect(button(page, 'Cancelled')).toBeDisabled();
});
