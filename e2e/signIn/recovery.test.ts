/*
 * Covers the ways back into an account without its password: a reset link, a sign-in link and the
 * claim of an account that the staff has made. Most paths ask for a mail on the screen, read it
 * through the control requests and check its number or its link. A link then either starts the
 * application anew or reaches the one that still runs, and the new password is proved by signing
 * in with it.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import { button, expect, read, test } from '../fixtures';
import { receiveLink } from '../receiveLink';

const ANNA = 'anna@lumet.test';
/** The staff has added him: he has no password. */
const FRANK = 'frank@lumet.test';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name });

/**
 * Reads the mails once and does not wait for them, so callers first wait for the screen that
 * follows the sending.
 */
const mailsTo = (request: APIRequestContext, email: string) => read(request, `mails?to=${email}`);

async function openSignIn(page: Page): Promise<void> {
  await page.goto('/?host');
  await button(page, 'Ask to sign in').click();
}

/** As a phone opens it: the application starts with it. */
async function startWith(page: Page, link: string): Promise<void> {
  // Encoded, so that a query within the link stays part of it and does not mix with that of the
  // page.
  await page.goto(`/?url=${encodeURIComponent(link)}`);
  await expect(field(page, 'New password')).toBeVisible();
}

// Each test begins narrow; the last one widens the window halfway through.
test.beforeEach(({ page }) => page.setViewportSize({ width: 390, height: 844 }));

test('a link that has been used leads to the sign-in, and typing goes on after the message', async ({
  page,
  baseURL,
}) => {
  await startWith(page, `${baseURL}/recover-password/used`);
  await field(page, 'New password').fill('Tea&cake1');
  await field(page, 'Confirm password').fill('Tea&cake1');
  await button(page, 'Reset password').click();
  await expect(page.getByRole('alertdialog')).toContainText('This link has been used already.');
  // Enter closes the message. The field must still hold its text afterwards, so the key has
  // neither cleared nor replaced it.
  await page.keyboard.press('Enter');
  await expect(field(page, 'New password')).toHaveValue('Tea&cake1');
  await button(page, 'Sign in').click();
  await expect(button(page, 'Sign in')).toBeVisible();
});

test('a link to sign in without a password is mailed', async ({ page, request }) => {
  await page.goto('/?host');
  await button(page, 'Ask for a sign-in link').click();
  await field(page, 'Email').fill(ANNA);
  await button(page, 'Send link').click();
  await expect(page.getByText(ANNA)).toBeVisible();
  // The whole list is compared: a second mail would fail here as much as a wrong subject.
  expect(await mailsTo(request, ANNA)).toEqual([expect.objectContaining({ subject: 'Your link to sign in' })]);
  await button(page, 'Close').click();
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('a forgotten password gives way to a new one, by keyboard alone', async ({ page, request }) => {
  await openSignIn(page);
  await button(page, 'Forgot password?').press('Enter');
  await expect(heading(page, 'Forgot your password?')).toBeVisible();
  await field(page, 'Email').focus();
  // The keyboard types into whatever has the focus, which is why the field is focused first and
  // Enter sends the form without a click.
  await page.keyboard.type(ANNA);
  await page.keyboard.press('Enter');
  // The focus has to move to the new heading, or someone without a mouse would be left on a screen
  // that is gone. It also tells that the mail can be read now.
  await expect(heading(page, 'We have sent you an email')).toBeFocused();
  const [{ link }] = await mailsTo(request, ANNA);

  await startWith(page, link);
  await expect(field(page, 'New password')).toHaveAttribute('autocomplete', 'new-password');
  await field(page, 'New password').focus();
  await page.keyboard.type('Tea&cake1');
  // This Enter leads on to the second field, where the same password is typed; the next Enter
  // sends the form. Were the focus to stay, both would land in one field.
  await page.keyboard.press('Enter');
  await page.keyboard.type('Tea&cake1');
  await page.keyboard.press('Enter');
  await expect(page.getByText(`${ANNA}, you have successfully reset your password!`).first()).toBeVisible();

  await button(page, 'Sign in').press('Enter');
  // A sign-in with the new password shows that the reset has reached the studio, which the message
  // alone does not.
  await field(page, 'Email').fill(ANNA);
  await field(page, 'Password').fill('Tea&cake1');
  await field(page, 'Password').press('Enter');
  await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
  await expect(page.getByText('Anna Reed')).toBeVisible();
});

test.describe('a visitor', () => {
  // Nobody is signed in here, so the way to the form starts at the first screen and not at the
  // host's button.
  test.use({ customer: null });

  test('comes back from the mail to the application that still runs, and signs in with the new password', async ({
    page,
    request,
  }) => {
    await page.goto('/');
    await button(page, 'Sign in').click();
    await button(page, 'Forgot password?').click();
    await field(page, 'Email').fill(ANNA);
    await button(page, 'Send reset link').click();
    await expect(page.getByText('We have sent you an email', { exact: true })).toBeVisible();
    const [{ link }] = await mailsTo(request, ANNA);
    // Not startWith: that would load the page again, and this test is about the application that
    // has been running all along.
    await receiveLink(page, link);
    await field(page, 'New password').fill('Tea&cake1');
    await field(page, 'Confirm password').fill('Tea&cake1');
    await button(page, 'Reset password').click();
    await button(page, 'Sign in').click();
    await field(page, 'Email').fill(ANNA);
    await field(page, 'Password').fill('Tea&cake1');
    await field(page, 'Password').press('Enter');
    await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
    await expect(page.getByText('Anna Reed')).toBeVisible();
  });
});

test('claiming an account is explained on a screen of its own that leads on, and beside the button where there is room', async ({
  page,
  request,
}) => {
  await openSignIn(page);
  const explanation = "If you've booked a service via phone or email previously";
  await button(page, 'More information').click();
  await expect(heading(page, 'Claim your account')).toBeVisible();
  // This button leads from the explanation to the form. The one of the same name below sends it,
  // and filling in the address between them waits for the form to be there.
  await button(page, 'Claim account').click();
  await field(page, 'Email').fill(FRANK);
  await button(page, 'Claim account').click();
  await expect(page.getByText(FRANK)).toBeVisible();
  expect(await mailsTo(request, FRANK)).toHaveLength(1);
  await button(page, 'Close').click();
  await button(page, 'Not now').click();

  // The same button now opens a dialog over the page, where the narrow window showed a screen of
  // its own.
  await page.setViewportSize({ width: 1280, height: 800 });
  await button(page, 'More information').click();
  // Until the dialog has faded in, the browser's part of React Native hears no Escape.
  await expect(page.getByRole('dialog')).toContainText(explanation);
  await page.keyboard.press('Escape');
  await expect(page.getByText(explanation)).toHaveCount(0);
  // Closing hands the focus back to the button that opened the dialog, so the keyboard goes on
  // from there.
  await expect(button(page, 'More information')).toBeFocused();
});
