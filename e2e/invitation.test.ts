import { APPLICATION_TOKEN } from '../server/studio';
import { expect, test } from './fixtures';
import { startQuietly } from './startQuietly';

test.use({ customer: null });

test('guests who follow their invitation find in the account what they have saved before', async ({
  page,
  request,
  baseURL,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await startQuietly(page.context(), baseURL!);
  await page.goto('/?host');
  const guest = await page.evaluate<string>('initParams.state.sid');
  const headers = (sid: string) => ({ 'X-Client-Token': APPLICATION_TOKEN, Authorization: sid });
  const phone = { value: '+447700900300' };
  await request.post('/api/client/phones', { headers: headers(guest), data: phone });

  const mails = await (await request.get('/control/mails?to=gina@lumet.test')).json();
  await page.getByLabel('Link', { exact: true }).fill(mails.data[0].link);
  await page.getByRole('button', { name: 'Follow the link' }).click();
  await expect(page.getByRole('textbox', { name: 'First name' })).toHaveValue('Gina');
  await page.getByLabel('Password', { exact: true }).and(page.locator(':visible')).fill('Lumet-2024');
  await page.getByLabel('Repeat password').fill('Lumet-2024');
  await page.getByRole('checkbox', { name: /^I have read/ }).click();
  await page.getByRole('button', { name: 'Register' }).click();
  await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
  await expect(page.getByText('Gina Moss')).toBeVisible();

  const { data } = await (await request.post('/control/session', { data: { email: 'gina@lumet.test' } })).json();
  const phones = await (await request.get('/api/client/phones', { headers: headers(data.sid) })).json();
  expect(phones.data).toContainEqual(expect.objectContaining(phone));
});
