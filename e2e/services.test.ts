import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

const press = (page: Page, title: string) => page.getByRole('button', { name: title, exact: true }).click();
const answer = (page: Page, title: string) => page.getByRole('status', { name: title, exact: true });

test.beforeEach(({ page }) => page.goto('/?services'));

test('a link is copied, shared and led back to its screen', async ({ page, context, baseURL }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const link = `${baseURL}/media?id=601`;
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await press(page, 'Sign in');
  await expect(answer(page, 'Sign in')).toHaveText('done');

  await press(page, 'Copy a link');
  await expect(page.getByRole('alert')).toHaveText('Successful copy!');
  expect(await copied()).toBe(link);

  await press(page, 'Share a link');
  const sheet = page.getByRole('alertdialog');
  await expect(sheet).toContainText(link);
  await sheet.getByRole('button', { name: 'Close' }).click();
  await expect(answer(page, 'Share a link')).toHaveText('{"key":"unknown"}');

  await press(page, 'Resolve a link');
  const resolved = { url: link, screen: 'media', params: { id: '601' } };
  await expect(answer(page, 'Resolve a link')).toHaveText(JSON.stringify(resolved));
});

test('a step that the customer leaves leads back to the one before', async ({ page }) => {
  await press(page, 'Walk three steps');
  await expect(answer(page, 'Walk three steps')).toHaveText('["first","second","first","second","third"]');
});
