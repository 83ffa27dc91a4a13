import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';

const press = (page: Page, title: string) => page.getByRole('button', { name: title, exact: true }).click();
const answer = (page: Page, title: string) => page.getByRole('status', { name: title, exact: true });

test('two alerts that are raised at once are both answered, the one without a way out only by its buttons', async ({
  page,
}) => {
  await page.goto('/?platform');
  await press(page, 'Two alerts');
  const alert = page.getByRole('alertdialog');
  await expect(alert).toHaveAccessibleName('First');
  for (let times = 0; times < 4; times++) await page.keyboard.press('Escape');
  await alert.getByRole('button', { name: 'No' }).click();
  await expect(alert).toHaveAccessibleName('Second');
  // The text is no way out, and takes none away.
  await alert.getByRole('heading').click();
  await page.keyboard.press('Escape');
  await expect(alert).toBeHidden();
  await expect(answer(page, 'Two alerts')).toHaveText('["No","Done"]');
});

test('a stored file can be shown after a reload, even without its server', async ({ page }) => {
  await page.goto('/?platform');
  await press(page, 'Store a picture');
  await expect(answer(page, 'Store a picture')).toContainText('"type":"image/png"');
  await page.route('**/files/**', (route) => route.abort());
  await page.reload();
  await press(page, 'Show the stored picture');
  const picture = page.getByRole('img', { name: 'Stored picture' });
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
});

test('files can be stored again after the browser has cleared their place', async ({ page, baseURL }) => {
  await page.goto('/?platform');
  await press(page, 'Store a picture');
  await expect(answer(page, 'Store a picture')).toContainText('"exists":true');
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Storage.clearDataForOrigin', { origin: baseURL!, storageTypes: 'indexeddb' });
  await press(page, 'Remove the picture');
  await expect(answer(page, 'Remove the picture')).toHaveText('done');
  await press(page, 'Store a picture');
  await expect(answer(page, 'Store a picture')).toContainText('"exists":true');
});

test('links reach the application at its start and while it runs', async ({ page }) => {
  await page.goto(`/?platform&url=${encodeURIComponent('app.lumet.client://media?id=601')}`);
  await press(page, 'Launch link');
  await expect(answer(page, 'Launch link')).toHaveText('"app.lumet.client://media?id=601"');

  await press(page, 'Links while running');
  await expect(answer(page, 'Links while running')).toHaveText('listening');
  const other = await page.context().newPage();
  await other.goto('/files/logo.png');
  await other.evaluate(() => new BroadcastChannel('app-url').postMessage('app.lumet.client://bookings'));
  await expect(answer(page, 'Links while running')).toHaveText('["app.lumet.client://bookings"]');
});

test('a sign-in with another provider comes back with a code, or with nothing when the customer leaves it', async ({
  page,
}) => {
  await page.goto('/?platform');
  await press(page, 'Sign-in by OAuth');
  const choose = async (name: string) => {
    const opened = page.waitForEvent('popup');
    await press(page, 'Sign in');
    const provider = await opened;
    const closed = provider.waitForEvent('close');
    await provider.getByRole('link', { name }).click();
    await closed;
  };
  await choose('Cancel');
  await expect(page.getByText('{"type":"other"}')).toBeVisible();
  await choose('Continue as Olga');
  await expect(page.getByText('"type":"success","code":')).toBeVisible();
  const opened = page.waitForEvent('popup');
  await press(page, 'Sign in');
  await (await opened).close();
  await expect(page.getByText('{"type":"other"}')).toBeVisible();
});
