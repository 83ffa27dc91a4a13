import type { Page } from '@playwright/test';
import { expect, read, test } from '../fixtures';

const menu = (page: Page) => page.getByRole('navigation').getByRole('button');
const settings = (page: Page) => page.getByRole('button', { name: 'Settings' });

test.use({ customer: 'anna@lumet.test' });

test('a customer with a session sees who is signed in, and the studio keeps the language', async ({
  page,
  request,
}) => {
  await page.goto('/');
  await expect(settings(page)).toHaveText('A');
  await expect(settings(page).locator('img')).toBeVisible();
  await settings(page).click();
  await expect(page.getByTestId('logout')).toHaveText('Sign out');
  await page.keyboard.press('Escape');

  await page.setViewportSize({ width: 390, height: 844 });
  await menu(page).filter({ hasText: 'More' }).click();
  await expect(page.getByText('Anna Reed')).toBeVisible();
  expect(await read(request, 'requests?path=user')).toHaveLength(1);

  await page.getByTestId('languages').click();
  await page.getByText('Deutsch').click();
  await expect(menu(page).filter({ hasText: 'Start' })).toBeVisible();
  expect((await read(request, 'requests?path=user')).at(-1)).toMatchObject({
    method: 'POST',
    data: { language: 'de' },
  });
});

test('when the studio has ended the session of a customer whom the device remembers, they can sign in or go on as a guest', async ({
  page,
  request,
}) => {
  await page.goto('/');
  await expect(settings(page).locator('img')).toBeVisible();
  await request.post('/control/session/end');

  let refuse = () => {};
  const refused = new Promise<void>((resolve) => (refuse = resolve));
  await page.route('/api/client/user?*', async (route) => {
    await refused;
    await route.continue();
  });
  await page.reload();
  await expect(settings(page)).toHaveText('A');
  refuse();
  await expect(page.getByRole('tab', { name: 'Sign up' })).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(settings(page)).toHaveText('');
  await settings(page).click();
  await expect(page.getByTestId('login')).toBeVisible();
});
