import type { Page } from '@playwright/test';
import { button, expect, openAsGuest, read, test } from '../fixtures';

test.use({ customer: 'anna@lumet.test', viewport: { width: 390, height: 844 } });

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

async function openSettings(page: Page): Promise<void> {
  await page.goto('/');
  await pressAccount(page);
}

async function pressAccount(page: Page): Promise<void> {
  await page.getByTestId('more').click();
  await button(page, 'Account').click();
}

test.describe('a guest', () => {
  test.use({ customer: null });

  test('signs in on the way to the account settings', async ({ page }) => {
    await openAsGuest(page);
    await pressAccount(page);
    await field(page, 'Email').fill('anna@lumet.test');
    await field(page, 'Password').fill('Lumet-2024');
    await button(page, 'Sign in').click();
    await expect(page.getByRole('heading', { name: 'Account', exact: true })).toBeVisible();
    await button(page, 'Back').click();
    await expect(page.getByText('Anna Reed')).toBeVisible();
  });
});

test.describe('the deletion of an account', () => {
  const request = 'Delete account';

  for (const { title, reason, typed, comment } of [
    { title: 'with what the customer writes', reason: 'I was not happy', typed: 'Too loud', comment: 'Too loud' },
    { title: 'with a reason that is left without words', reason: 'Something else', comment: 'Something else' },
    { title: 'without a reason', comment: undefined },
  ]) {
    test(`is asked for ${title}`, async ({ page, request: server }) => {
      await openSettings(page);
      await button(page, request).click();
      const dialog = page.getByRole('dialog');
      if (reason) await dialog.getByRole('radio', { name: reason }).click();
      if (typed) await field(page, 'Please specify').fill(typed);

      await field(page, 'Password').fill('wrong');
      await dialog.getByRole('button', { name: request }).click();
      await expect(page.getByText('The password is wrong.')).toBeVisible();
      await button(page, 'OK').click();
      await expect(field(page, 'Password')).toHaveValue('wrong');
      if (typed) await expect(field(page, 'Please specify')).toHaveValue(typed);

      await field(page, 'Password').fill('Lumet-2024');
      await field(page, 'Password').press('Enter');
      await expect(page.getByText('We will delete your account within 30 days.')).toBeVisible();
      await button(page, 'OK').click();
      await expect(dialog).toBeHidden();
      await expect(page.getByText('We are deleting your account.')).toBeVisible();
      await expect(button(page, request)).toBeHidden();

      const data = await read(server, 'requests?path=request_delete_account');
      expect(data.at(-1).data.comment).toBe(comment);
    });
  }

  test('is left by the way back, and begins anew the next time', async ({ page }) => {
    await openSettings(page);
    await button(page, request).click();
    await page.getByRole('radio', { name: 'Something else' }).click();
    await field(page, 'Password').fill('Lumet-2024');
    await page.goBack();
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(page.getByRole('heading', { name: 'Account', exact: true })).toBeVisible();

    await button(page, request).click();
    await expect(field(page, 'Password')).toHaveValue('');
    await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
    await button(page, 'Close').click();
    await expect(page.getByRole('dialog')).toBeHidden();
  });
});

test('signing out beside the settings leaves nothing of the former customer', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  const menu = button(page, 'Settings');
  await page.goto('/');
  await menu.click();
  await button(page, 'Account').click();
  await button(page, 'Edit: Password').click();
  await field(page, 'Old password').fill('Lumet-2024');
  const cards = page.getByRole('main').last();
  await expect(cards).toContainText('anna@lumet.test');

  await menu.click();
  await page.getByTestId('logout').click();
  await expect(cards).toContainText('Unknown');
  await expect(cards).not.toContainText(/anna|reed|contact|account management/i);
  await expect(button(page, 'Edit: Password')).toBeDisabled();
  await expect(cards.getByRole('textbox')).toHaveCount(0);
  const typed = await cards
    .locator('input')
    .evaluateAll((fields: HTMLInputElement[]) => fields.map(({ value }) => value));
  expect(typed.join('')).toBe('');
});

test('what is typed stays when the device is turned', async ({ page }) => {
  await openSettings(page);
  await button(page, 'Add number').click();
  const number = page.getByRole('main').last().getByRole('textbox').last();
  await number.fill('7700900123');
  const typed = await number.inputValue();
  await page.setViewportSize({ width: 844, height: 390 });
  const place = async (text: string) => (await page.getByText(text).boundingBox())!;
  await expect(async () => {
    const [details, contacts] = [await place('Your account'), await place('Contact details')];
    expect(contacts.y).toBe(details.y);
    expect(contacts.x).toBeGreaterThan(details.x);
  }).toPass();
  await expect(number).toHaveValue(typed);
});
