/*
 * Tests the sign-up form: what it says of mistakes, how it takes a refusal, how it writes phone
 * numbers and what it takes over from an invitation. Each test opens the form by a link, fills it
 * in and compares the sign-ups that reached the studio with what was typed. That list leaves out
 * requests without an email, so the guest's own registration does not count.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import { expect, read, test } from '../fixtures';

const PASSWORD = 'Lumet-2024';

const field = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true });
/** A password field has no role, and the other form has one too. */
const password = (page: Page) => page.getByLabel('Password', { exact: true }).and(page.locator(':visible'));
const consent = (page: Page) => page.getByRole('checkbox', { name: /^I have read/ });
const register = (page: Page) => page.getByRole('button', { name: 'Sign up', exact: true });
const alert = (page: Page) => page.getByRole('alertdialog');
const more = (page: Page) => page.getByRole('navigation').getByRole('button', { name: 'More' });

/** The sign-ups that have reached the studio. The first one is that of the guest. */
const getSignUps = async (request: APIRequestContext): Promise<Array<Record<string, unknown>>> =>
  (await read(request, 'requests?path=register')).map(({ data }) => data).filter(({ email }) => email);

/** By a link of the studio, as it is mailed. */
async function openForm(page: Page, invitation = ''): Promise<void> {
  // The invitation is joined to a query that has begun already, so it must start with '&'.
  await page.goto(`/?qv_screen=register${invitation}`);
  await expect(field(page, 'First name')).toBeVisible();
}

/**
 * Leaves the consent open and sends nothing; both are up to the test.
 */
async function fillIn(page: Page, phone = '07700 900123'): Promise<void> {
  await field(page, 'First name').fill('Tom');
  await field(page, 'Last name').fill('Hill');
  await field(page, 'Email').fill('tom@lumet.test');
  await password(page).fill(PASSWORD);
  await page.getByLabel('Repeat password').fill(PASSWORD);
  await field(page, 'Phone').fill(phone);
}

test.use({ customer: null, viewport: { width: 390, height: 844 } });

test('a new customer signs up by keyboard, and is led to what is wrong', async ({ page, request }) => {
  await openForm(page);
  await field(page, 'First name').focus();
  // In the order of the fields, as Enter leads from each to the next. The repeated password starts
  // with a small letter and so differs from the first.
  for (const text of ['Tom', 'Hill', 'tom@lumet.test', PASSWORD, 'lumet-2024', '07700 900123']) {
    await page.keyboard.type(text);
    await page.keyboard.press('Enter');
  }
  await register(page).press('Enter');
  await expect(page.getByText('The two passwords differ.')).toBeVisible();
  await expect(page.getByText('We cannot go on without your consent.')).toBeVisible();
  // Two things are wrong, and the focus goes to the one that stands first in the form.
  await expect(page.getByLabel('Repeat password')).toBeFocused();
  // Selects the old text, so that typing replaces it and does not add to it.
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type(PASSWORD);
  await expect(page.getByText('The two passwords differ.')).toHaveCount(0);

  await register(page).press('Enter');
  // With the passwords alike, the consent is the next thing missing, and the focus shows it.
  await expect(consent(page)).toBeFocused();
  await page.keyboard.press('Space');
  await register(page).press('Enter');
  await more(page).click();
  await expect(page.getByText('Tom Hill')).toBeVisible();
  // One entry, although the form was sent three times: the first two tries never left the page.
  // The phone loses its leading 0 and gains +44.
  expect(await getSignUps(request)).toMatchObject([{ email: 'tom@lumet.test', phone: '+447700900123' }]);
});

test('a refusal is told at each try, and loses nothing; the friend with the code gets the thanks', async ({
  page,
  request,
}) => {
  await openForm(page);
  await fillIn(page);
  await page.getByRole('button', { name: 'Add referral code' }).click();
  await field(page, 'Referral code').fill('ANNA26');
  await consent(page).click();
  // Twice with the same code, so that a message which shows up just once would be noticed.
  for (let time = 0; time < 2; time++) {
    await register(page).click();
    await expect(alert(page)).toContainText('We do not know this referral code.');
    await page.keyboard.press('Enter');
    await expect(alert(page)).toHaveCount(0);
  }
  await field(page, 'Referral code').fill('ANNA25');
  await register(page).click();
  await more(page).click();
  await expect(page.getByText('Tom Hill')).toBeVisible();
  // All three tries have reached the studio, in this order, and the code corrected last went with
  // the last one.
  expect((await getSignUps(request)).map(({ referrer_code }) => referrer_code)).toEqual(['ANNA26', 'ANNA26', 'ANNA25']);
});

test('whichever way a phone number is written, the studio can call it', async ({ page, request }) => {
  await openForm(page);
  await fillIn(page);
  await consent(page).click();
  // The studio refuses this address each time, so that the form stays.
  await field(page, 'Email').fill('anna@lumet.test');
  // Waits until the message has come and gone, as it would otherwise lie over the form when the
  // next number is typed.
  const send = async (phone: string) => {
    await field(page, 'Phone').fill(phone);
    await register(page).click();
    await expect(alert(page)).toBeVisible();
    await page.keyboard.press('Enter');
    await expect(alert(page)).toHaveCount(0);
  };
  // With a leading 0, without it and with the country's code: the three must end up the same.
  for (const phone of ['07700 900123', '7700 900123', '+44 7700 900123']) await send(phone);
  await page.getByRole('button', { name: 'Phone United Kingdom +44' }).click();
  const search = page.getByRole('textbox', { name: 'Select country' });
  // A part of the name in small letters is enough to find the country.
  await search.fill('ivoire');
  await page.getByRole('button', { name: /^Cote d'Ivoire/ }).click();
  // The list has to be closed before the form behind it can be used.
  await expect(search).toHaveCount(0);
  // This country keeps the 0 of its numbers: '0707123456' becomes '+2250707123456', where a
  // British number drops it.
  await send('0707123456');
  const british = '+447700900123';
  expect((await getSignUps(request)).map(({ phone }) => phone)).toEqual([british, british, british, '+2250707123456']);
});

test('an invitation fills in what the studio knows, and goes with the sign-up', async ({ page, request }) => {
  // Two things in one link: the token stands for what the studio knows of Gina, and the payload
  // carries the friend's code.
  await openForm(page, '&merge_token=invite-gina&qv_payload[referral_code]=ANNA25');
  await expect(field(page, 'First name')).toHaveValue('Gina');
  await expect(field(page, 'Last name')).toHaveValue('Moss');
  await expect(field(page, 'Referral code')).toHaveValue('ANNA25');
  await password(page).fill(PASSWORD);
  await page.getByLabel('Repeat password').fill(PASSWORD);
  await consent(page).click();
  await register(page).click();
  await more(page).click();
  await expect(page.getByText('Gina Moss')).toBeVisible();
  // The token of the link comes back as register_token, by which the studio can tell whose
  // invitation it was.
  expect(await getSignUps(request)).toMatchObject([{ register_token: 'invite-gina', referrer_code: 'ANNA25' }]);
});
