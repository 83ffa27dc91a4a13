import type { Page } from '@playwright/test';
import { button, expect, read, test } from '../fixtures';
import { getPosition } from '../getPosition';
import { storeNoBlobs } from '../storeNoBlobs';

test.use({ viewport: { width: 390, height: 844 } });

const card = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });

async function beginDownload(page: Page, name: string): Promise<void> {
  await card(page, name).click();
  await button(page, 'Download').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
}

/** From the collection that the empty page leads to. */
async function download(page: Page, names: string[]): Promise<void> {
  await page.goto('/');
  await openDownloads(page);
  await button(page, 'Find recordings').click();
  await expect(page.getByRole('heading', { name: 'Morning practice' })).toBeVisible();
  for (const name of names) {
    await beginDownload(page, name);
    await expect(button(page, 'Delete download')).toBeVisible();
    await button(page, 'Close player').click();
  }
}

async function openDownloads(page: Page): Promise<void> {
  await page.getByTestId('more').click();
  await page.getByTestId('downloads').click();
  await expect(page.getByRole('heading', { name: 'Downloads' })).toBeVisible();
}

test.describe('without a connection', () => {
  test.use({ expectedErrors: /^WebSocket connection|ERR_FAILED/ });

  test('the application opens on the downloads, and plays them from the device', async ({ page }) => {
    // The page itself has to come through, so the browser's own switch would be too much.
    await page.addInitScript(() => {
      Object.defineProperty(Navigator.prototype, 'onLine', { get: () => !sessionStorage.getItem('offline') });
    });
    await download(page, ['Sun salutation', 'Body scan']);
    await page.evaluate(() => sessionStorage.setItem('offline', 'yes'));
    for (const path of ['/api/**', '/files/**']) await page.route(path, (route) => route.abort());
    await page.reload();
    const alert = page.getByRole('alertdialog');
    await expect(alert).toContainText('You can still enjoy your downloads.');
    await alert.getByRole('button').click();
    await expect(page.getByRole('heading', { name: 'Downloads' })).toBeVisible();
    await card(page, 'Sun salutation').click();
    await expect.poll(() => getPosition(page)).toBeGreaterThan(1);
    await button(page, 'Close player').click();
    await button(page, 'Back').click();
    await expect(page.getByRole('heading', { name: 'Breathe with us' })).toBeVisible();
  });
});

test('downloads that are withdrawn, lost or deleted leave the others in the list', async ({ page, request }) => {
  const countRequests = async () => (await read(request, 'requests?path=media/601')).length;
  const patch = { download_url: '/files/calm-tones.mp3' };
  await request.post('/control/record', { data: { kind: 'media', id: 608, patch } });
  await download(page, ['Sun salutation', 'Body scan', 'Long walk']);
  await request.post('/control/record', { data: { kind: 'media', id: 608, remove: true } });
  await page.evaluate(
    () =>
      new Promise((resolve) => {
        indexedDB.open('files').addEventListener('success', ({ target }) => {
          const transaction = (target as IDBOpenDBRequest).result.transaction('files', 'readwrite');
          transaction.objectStore('files').delete('file:///cache/602.wav');
          transaction.addEventListener('complete', resolve);
        });
      }),
  );
  await page.reload();
  const before = await countRequests();
  await openDownloads(page);
  await expect(card(page, 'Sun salutation')).toBeVisible();
  await expect(card(page, 'Long walk')).toHaveCount(0);
  expect(await countRequests()).toBe(before + 1);

  // The recording stands below each of its tags.
  await expect(card(page, 'Body scan')).toHaveCount(2);
  await card(page, 'Body scan').first().click();
  await expect.poll(() => getPosition(page)).toBeGreaterThan(0);
  await button(page, 'Minimise player').click();
  await expect(button(page, 'Delete download, Body scan')).toHaveCount(0);

  await button(page, 'Delete download, Sun salutation').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('No downloads')).toBeVisible();
  expect(await countRequests()).toBe(before + 1);
});

test('a download goes on when the page is loaded anew, and other tabs show and delete it', async ({
  page,
  context,
}) => {
  const loads: string[] = [];
  context.on('request', (request) => {
    if (request.method() === 'GET' && request.url().includes('/slow/')) loads.push(request.url());
  });
  const other = await context.newPage();
  await other.goto('/');
  await openDownloads(other);
  await expect(other.getByText('No downloads')).toBeVisible();

  await page.goto('/');
  await beginDownload(page, 'Long walk');
  await expect.poll(() => loads.length).toBe(1);
  await page.reload();
  await openDownloads(page);
  for (const tab of [page, other]) await expect(button(tab, 'Delete download, Long walk')).toBeVisible();
  // The one that was cut off, and that of a single tab.
  expect(loads.length).toBeLessThanOrEqual(2);

  await button(other, 'Delete download, Long walk').click();
  await other.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  for (const tab of [other, page]) await expect(tab.getByText('No downloads')).toBeVisible();
});

test("what Safari's private window can't keep is no download", async ({ page }) => {
  await storeNoBlobs(page);
  await page.goto('/');
  await beginDownload(page, 'Sun salutation');
  await button(page, 'Download failed').click();
  await expect(page.getByRole('alertdialog')).toContainText('We could not download Sun salutation!');
});

test('in the main menu the downloads show the logo in place of a way back', async ({ page, request }) => {
  await request.post('/control/record', { data: { kind: 'menu', id: 6, patch: { position: 'primary' } } });
  await page.goto('/');
  await page.getByTestId('downloads').click();
  await expect(page.getByText('No downloads')).toBeVisible();
  await expect(button(page, 'Downloads')).toHaveAttribute('aria-current', 'page');
  await expect(button(page, 'Back')).toHaveCount(0);
  const logo = page.getByRole('main').locator('img');
  await expect(logo).toBeVisible();
  await page.setViewportSize({ width: 1280, height: 800 });
  await expect(logo).toHaveCount(0);
});
