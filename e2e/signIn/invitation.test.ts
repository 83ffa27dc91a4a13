/*
 * Takes invited customers through the sign-up, once with a working link and once with one that is
 * over. The first test saves a phone number under the guest's session, signs up by the mailed
 * link, and then looks for that number through a new session of the account. Both tests share a
 * form helper that ends at the menu, where the customer's name proves the sign-up.
 */
import type { Page } from '@playwright/test';
import { APPLICATION_TOKEN } from '../../server/studio';
import { expect, read, test } from '../fixtures';
import { receiveLink } from '../receiveLink';

test.use({ customer: 'guest', viewport: { width: 390, height: 844 } });

test('guests who follow their invitation find in the account what they have saved before', async ({
  page,
  request,
}) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Welcome to Lumet' })).toBeVisible();
  // The session that the page itself holds: a phone saved under another one would not belong to
  // this guest.
  const guest = await page.evaluate<string>('initParams.state.sid');
  const headers = (sid: string) => ({ 'X-Client-Token': APPLICATION_TOKEN, Authorization: sid });
  const phone = { value: '+447700900300' };
  await request.post('/api/client/phones', { headers: headers(guest), data: phone });

  const [mail] = await read(request, 'mails?to=gina@lumet.test');
  await receiveLink(page, mail.link);
  await expect(page.getByRole('textbox', { name: 'First name' })).toHaveValue('Gina');
  // No names are passed, since the invitation has filled them in.
  await fillForm(page);
  await expect(page.getByText('Gina Moss')).toBeVisible();

  // A fresh session shows what the account holds, whatever the page still remembers.
  const { data } = await (await request.post('/control/session', { data: { email: 'gina@lumet.test' } })).json();
  const phones = await (await request.get('/api/client/phones', { headers: headers(data.sid) })).json();
  expect(phones.data).toContainEqual(expect.objectContaining(phone));
});

test('a customer whose invitation is over is told so, and signs up without it', async ({ page }) => {
  await page.goto('/?qv_screen=register&merge_token=used');
  await expect(page.getByText('This invitation is not valid any more.')).toBeVisible();
  await fillForm(page, { 'First name': 'Tom', 'Last name': 'Hill', Email: 'tom@lumet.test', Phone: '7700900123' });
  await expect(page.getByText('Tom Hill')).toBeVisible();
});

/** Up to the menu where the customer's name stands. */
async function fillForm(page: Page, fields: Record<string, string> = {}): Promise<void> {
  // Another form may hold a field of the same name, so hidden ones are left out.
  const find = (name: string) => page.getByRole('textbox', { name, exact: true }).and(page.locator(':visible'));
  for (const [name, text] of Object.entries(fields)) await find(name).fill(text);
  await find('Password').fill('Lumet-2024');
  await find('Repeat password').fill('Lumet-2024');
  await page.getByRole('checkbox', { name: /^I have read/ }).click();
  await page.getByRole('button', { name: 'Sign up', exact: true }).click();
  await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
}
