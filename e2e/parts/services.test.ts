import type { Page } from '@playwright/test';
import { expect, read, test } from '../fixtures';
import { holdTimers, TOAST_TIME } from '../holdTimers';

const press = (page: Page, title: string) => page.getByRole('button', { name: title, exact: true }).click();
const answer = (page: Page, title: string) => page.getByRole('status', { name: title, exact: true });

// The core connects the page with the push service as soon as it starts.
test.beforeEach(({ page }) => Promise.all([page.waitForResponse('/provider/push'), page.goto('/?services')]));

test('a link is copied, shared and led back to its screen', async ({ page, context, baseURL }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const link = `${baseURL}/media?id=601`;
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await press(page, 'Sign in');
  await expect(answer(page, 'Sign in')).toHaveText('done');

  const goOn = await holdTimers(page, TOAST_TIME);
  await press(page, 'Copy a link');
  await expect(page.getByRole('alert')).toHaveText('Copied');
  expect(await copied()).toBe(link);
  await goOn();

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

test('a notification waits for push to start, is then opened once and marked as seen', async ({ page, request }) => {
  const isOpen = (title: string) => expect(page.getByRole('heading', { name: title })).toBeVisible();
  const send = async (data: object) => (await (await request.post('/control/push', { data })).json()).data.id;
  const received = async (path: string) =>
    (await read(request, `requests?method=POST&path=${path}`)).map(({ data }) => data);

  await press(page, 'Ask for permission');
  await expect(answer(page, 'Ask for permission')).toHaveText('true');
  const early = await send({ opened: true, data: { popupTitle: 'Full moon circle' } });
  await press(page, 'Sign in');
  await expect(answer(page, 'Sign in')).toHaveText('done');
  expect(await received(`push_notifications/${early}`)).toEqual([]);

  await press(page, 'Start push');
  await isOpen('Full moon circle');
  await expect.poll(() => received(`push_notifications/${early}`)).toContainEqual({ status: 3000 });
  await press(page, 'Close');
  await isOpen('Services');

  await send({ data: { popupTitle: 'New: Body scan' } });
  await page.getByRole('alertdialog', { name: 'New: Body scan' }).getByRole('button', { name: 'Open' }).click();
  await isOpen('New: Body scan');
  await press(page, 'Close');

  await press(page, 'Stop push');
  await expect(answer(page, 'Stop push')).toHaveText('false');
  expect((await received('user_applications')).at(-1)).toMatchObject({ push_token: '' });
});
