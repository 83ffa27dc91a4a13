import type { APIRequestContext, Page } from '@playwright/test';
import { expect, read, test } from '../fixtures';

test.use({ customer: 'anna@lumet.test' });

const channel = (page: Page, name: string) => page.getByRole('switch', { name });

async function openSettings(page: Page): Promise<void> {
  await page.goto('/');
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByText('Account', { exact: true }).click();
  await expect(channel(page, 'Email')).toBeVisible();
}

/** What the studio has been sent. */
const saved = async (request: APIRequestContext): Promise<Array<Record<string, boolean>>> =>
  (await read(request, 'requests?method=POST&path=user/preferences')).map(({ data }) => data);

test('two channels that are switched quickly are both saved, and still on after a reload', async ({
  page,
  request,
}) => {
  await openSettings(page);
  // In one moment: the second press comes before the first is saved, however busy the computer is.
  await page.evaluate(() => {
    for (const name of ['Email', 'Messenger']) {
      document.querySelector<HTMLElement>(`[role=switch][aria-label="${name}"]`)!.click();
    }
  });
  for (const name of ['Email', 'Messenger']) await expect(channel(page, name)).toBeChecked();
  expect(await saved(request)).toMatchObject([
    { allow_mk_email: true, allow_mk_messenger: false },
    { allow_mk_email: true, allow_mk_messenger: true },
  ]);
  await openSettings(page);
  for (const name of ['Email', 'Messenger']) await expect(channel(page, name)).toBeChecked();
  await expect(channel(page, 'Phone')).not.toBeChecked();
});

test('who refuses notifications on the device reads so, and nothing is saved', async ({ page, request }) => {
  await page.addInitScript(() => localStorage.setItem('push_permission', 'denied'));
  await openSettings(page);
  await channel(page, 'Push notification').click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByRole('alert')).toHaveText('No notifications permissions!');
  await expect(channel(page, 'Push notification')).not.toBeChecked();
  expect(await saved(request)).toEqual([]);

  // The message goes with the next change.
  await channel(page, 'Letter').press('Space');
  await expect(channel(page, 'Letter')).toBeChecked();
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test('who is asked for notifications gets them, also when the studio has never recorded an answer', async ({
  page,
  request,
}) => {
  const preferences = { allow_mk_push_notification: null, allow_mk_sms: true };
  await request.post('/control/record', { data: { kind: 'user', id: 1, patch: { preferences } } });
  await page.goto('/?host');
  await page.getByRole('button', { name: 'Ask for notifications' }).click();
  await page.getByRole('button', { name: 'Yes, please' }).click();
  await expect.poll(() => saved(request)).toHaveLength(1);
  expect(await saved(request)).toMatchObject([{ allow_mk_push_notification: true, allow_mk_sms: true }]);

  await openSettings(page);
  for (const name of ['Push notification', 'Text message']) await expect(channel(page, name)).toBeChecked();
});
