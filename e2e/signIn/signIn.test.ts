/*
 * Tests the sign-in form from all sides: keyboard, another provider, refusals, double sending, old
 * passwords and the way back. Small locators and two helpers, one to open the form and one to fill
 * and send it, carry most tests, while posted orders make the studio refuse, delay or change its
 * rules. Success is read from the menu, where the customer's name stands, and the studio's list of
 * requests tells how often something was really sent.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import { validations } from '../../server/seed/validations';
import { APPLICATION_TOKEN } from '../../server/studio';
import { expect, read, test } from '../fixtures';

const ANNA = 'anna@lumet.test';
const PASSWORD = 'Lumet-2024';

const emailField = (page: Page) => page.getByRole('textbox', { name: 'Email', exact: true });
const passwordField = (page: Page) => page.getByRole('textbox', { name: 'Password', exact: true });
const menu = (page: Page) => page.getByRole('navigation').getByRole('button');
const more = (page: Page) => menu(page).filter({ hasText: 'More' });
const close = (page: Page) => page.getByRole('button', { name: 'Close', exact: true });
const alert = (page: Page) => page.getByRole('alertdialog');

const order = (request: APIRequestContext, name: string, data: object) => request.post(`/control/${name}`, { data });

/** From the first screen that a new customer sees. */
async function openForm(page: Page): Promise<void> {
  await page.goto('/');
  await page.getByRole('button', { name: 'Sign in', exact: true }).click();
  await expect(emailField(page)).toBeVisible();
}

/**
 * Does not wait for an outcome, because some callers expect the menu and others a refusal.
 */
async function signIn(page: Page, password = PASSWORD): Promise<void> {
  await emailField(page).fill(ANNA);
  await passwordField(page).fill(password);
  await passwordField(page).press('Enter');
}

test.use({ customer: null, viewport: { width: 390, height: 844 } });

test('a customer signs in by keyboard; a wrong address is told before anything is sent', async ({ page, request }) => {
  await openForm(page);
  // What password managers go by.
  await expect(emailField(page)).toHaveAttribute('autocomplete', 'email');
  await expect(passwordField(page)).toHaveAttribute('autocomplete', 'current-password');

  await emailField(page).focus();
  // An address without its domain. Enter leads on to the password, and the mistake is told at the
  // second Enter, when the form is sent.
  await page.keyboard.type('anna');
  await page.keyboard.press('Enter');
  await expect(passwordField(page)).toBeFocused();
  await page.keyboard.type(PASSWORD);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Please enter your email address.')).toBeVisible();
  await expect(emailField(page)).toBeFocused();
  await page.keyboard.press('End');
  await page.keyboard.type('@lumet.test');
  // The message goes as soon as the address is right, before the form is sent again.
  await expect(page.getByText('Please enter your email address.')).toHaveCount(0);
  await page.keyboard.press('Tab');
  await expect(passwordField(page)).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Sign in', exact: true })).toBeFocused();
  await page.keyboard.press('Enter');
  await more(page).click();
  await expect(page.getByText('Anna Reed')).toBeVisible();
  // One request for two tries: the first was stopped in the form.
  expect(await read(request, 'requests?path=login')).toHaveLength(1);
});

test('a customer signs in with another provider', async ({ page }) => {
  await openForm(page);
  // Waiting starts before the click, as the window may open at once.
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Sign in with Lumet ID' }).click();
  await (await opened).getByRole('link', { name: 'Continue as Olga' }).click();
  await more(page).click();
  await expect(page.getByText('olga@lumet.test')).toBeVisible();
});

test('a visitor who closes the sign-in goes on as a guest, and can sign in and out later', async ({
  page,
  request,
}) => {
  await openForm(page);
  // The form is open by now, so the refusal meets the sign-up of the guest that closing it sets
  // off.
  await order(request, 'rule', { path: 'register', error: { message: 'The studio is closed.', code: 400 } });
  await close(page).click();
  await expect(alert(page)).toContainText('The studio is closed.');
  await page.keyboard.press('Enter');
  // The refusal has left the form open, and closing it again makes a second try.
  await close(page).click();
  await more(page).click();
  // Two requests are expected, the refused one and the one that went through. The empty object
  // accepts whatever the first one holds, but it still has to be there.
  expect(await read(request, 'requests?path=register')).toMatchObject([{}, { data: { type_id: 1 } }]);

  await page.getByTestId('login').click();
  await signIn(page);
  // Back where the customer was.
  await expect(page.getByText('Anna Reed')).toBeVisible();
  await expect(emailField(page)).toHaveCount(0);

  await page.getByTestId('logout').click();
  await expect(page.getByTestId('login')).toBeVisible();
  await expect(page.getByText('Anna Reed')).toHaveCount(0);
});

test('a refusal is told at each try, and loses nothing that was typed, nor does a look at the other form', async ({
  page,
}) => {
  await openForm(page);
  await signIn(page, 'guessed');
  // First round: the message comes, Enter closes it, and a further Enter sends the form again from
  // the password field. Second round: the same message must come again and is closed, but nothing
  // more is sent.
  for (let time = 0; time < 2; time++) {
    await expect(alert(page)).toContainText('Email or password is wrong.');
    await page.keyboard.press('Enter');
    await expect(alert(page)).toHaveCount(0);
    await expect(passwordField(page)).toBeFocused();
    if (!time) await page.keyboard.press('Enter');
  }
  await page.getByRole('tab', { name: 'Sign up' }).click();
  // Both forms can be in the page at once, so the visible one is asked. It is empty, as the
  // address typed for the sign-in stays with its own form.
  await expect(emailField(page).and(page.locator(':visible'))).toHaveValue('');
  await page.getByRole('tab', { name: 'Sign in' }).click();
  await expect(emailField(page)).toHaveValue(ANNA);
  await expect(passwordField(page)).toHaveValue('guessed');
});

test('a form that is sent twice signs in once, and nothing lies over the application afterwards', async ({
  page,
  request,
}) => {
  await openForm(page);
  // The answer takes 500 ms, so the second Enter, 200 ms after the first, falls while the first
  // sign-in is still under way.
  await order(request, 'rule', { path: 'login', delay: 500 });
  await emailField(page).fill(ANNA);
  await passwordField(page).fill(PASSWORD);
  // As a phone's keyboard does, which the loading sign does not cover.
  await passwordField(page).evaluate((field) => {
    // It has to bubble, since React listens further up than the field itself.
    const press = () => field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
    press();
    setTimeout(press, 200);
  });
  await more(page).click();
  await expect(page.getByText('Anna Reed')).toBeVisible();
  expect(await read(request, 'requests?path=login')).toHaveLength(1);
});

test('a password that is older than its rule signs in', async ({ page, request }) => {
  // The rules as they were, kept to be put back once the account exists.
  const [rules] = validations();
  // A single character satisfies this pattern, so the studio takes 'tea4' for now.
  const password = { name: 'password', regex: '.' };
  await order(request, 'record', { kind: 'validation', id: 'register', patch: { fields: [password] } });
  const data = {
    first_name: 'Tom',
    last_name: 'Hill',
    phone: '+447700900200',
    email: 'tom@lumet.test',
    password: 'tea4',
  };
  await request.post('/api/client/register', { data, headers: { 'X-Client-Token': APPLICATION_TOKEN } });
  // From here on the usual rules hold again, and the password is older than they are. The form
  // must leave it to the studio whether it is right.
  await order(request, 'record', { kind: 'validation', id: 'register', patch: rules! });

  await openForm(page);
  await emailField(page).fill(data.email);
  await passwordField(page).fill(data.password);
  await page.getByRole('button', { name: 'Sign in', exact: true }).click();
  await more(page).click();
  await expect(page.getByText('Tom Hill')).toBeVisible();
});

test('the way back answers what has asked for the sign-in, and does nothing where the customer must sign in', async ({
  page,
}) => {
  await page.goto('/?host');
  const toForm = page.getByRole('button', { name: 'Sign in', exact: true });
  await toForm.click();
  await expect(emailField(page)).toBeVisible();
  // Here the way back returns to the first screen and gives no answer, because the customer opened
  // the form from there.
  await page.goBack();
  await expect(toForm).toBeVisible();
  await close(page).click();
  await expect(more(page)).toBeVisible();

  await page.getByRole('button', { name: 'Ask to sign in' }).click();
  await page.getByRole('button', { name: 'Forgot password?' }).click();
  await expect(emailField(page)).toHaveCount(1);
  await page.goBack();
  await expect(passwordField(page)).toBeVisible();
  // One step back leads from the forgotten password to the sign-in. Nothing is answered yet, since
  // the customer may still sign in.
  await expect(alert(page)).toHaveCount(0);
  // This step leaves the sign-in itself, and the host gets its answer.
  await page.goBack();
  await expect(alert(page)).toContainText('Went on as a guest');
  await page.keyboard.press('Enter');
  // Once: a second answer would lie over the menu.
  await more(page).click();
  await expect(page.getByTestId('login')).toBeVisible();

  await page.getByRole('button', { name: 'Insist on a sign-up' }).click();
  await expect(page.getByRole('tab', { name: 'Sign up', selected: true })).toBeVisible();
  await expect(close(page)).toHaveCount(0);
  // With no way out offered, going back must change nothing: the tabs are still there to be used
  // in the next line.
  await page.goBack();
  await page.getByRole('tab', { name: 'Sign in' }).click();
  await expect(page.getByRole('button', { name: 'Sign in', exact: true })).toBeVisible();
  await signIn(page);
  await expect(alert(page)).toContainText('Signed in');
});
