import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';

const home = (page: Page) => page.getByRole('heading', { name: 'Breathe with us' });
const close = (page: Page) => page.getByRole('button', { name: 'Close' });

// The page comes first: it would turn the film off again.
test.beforeEach(async ({ page: _page, request }) => {
  const data = {
    application: { settings: { max_intro_open_times: 3 } },
    media_library: { settings: { media_actions_visibility_duration: 1 } },
  };
  await request.post('/control/config', { data });
});

test('the studio shows its film as often as it wants, and each way out leads to the menu', async ({
  page,
  request,
}) => {
  // A busy machine may not see them in a second.
  const settings = { media_actions_visibility_duration: 4 };
  await request.post('/control/config', { data: { media_library: { settings } } });
  await page.goto('/');
  await expect(close(page)).toBeVisible();
  await expect(close(page)).toBeHidden();
  // By keyboard, although the controls have gone.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(close(page)).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(close(page)).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(home(page)).toBeVisible();

  await page.reload();
  await expect(close(page)).toBeVisible();
  await page.goBack();
  await expect(home(page)).toBeVisible();

  await page.reload();
  const film = page.locator('video');
  await expect.poll(() => film.evaluate(({ currentTime }: HTMLVideoElement) => currentTime)).toBeGreaterThan(0);
  await film.evaluate((video: HTMLVideoElement) => (video.currentTime = 11.5));
  const start = page.getByRole('button', { name: 'Get started' });
  await expect(start).toBeVisible();
  await expect(page.getByRole('button')).toHaveCount(1);
  await start.click();
  await expect(home(page)).toBeVisible();

  await page.reload();
  await expect(home(page)).toBeVisible();
});

test('a film that the browser does not let begin waits with its controls', async ({ page }) => {
  await page.addInitScript(() => {
    HTMLMediaElement.prototype.play = () => Promise.reject(new DOMException('Touch the page first', 'NotAllowedError'));
  });
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Play', exact: true })).toBeVisible();
  await page.waitForTimeout(2500); // they hide after a second
  await close(page).click();
  await expect(home(page)).toBeVisible();
});

test.describe('without the film', () => {
  test.use({ expectedErrors: /^WebSocket connection|404/ });

  test('the customer reads that it can’t be played, and goes on', async ({ page, request, baseURL }) => {
    const videos = { get_started: { url: `${baseURL}/files/missing/intro.mp4` } };
    await request.post('/control/config', { data: { application: { assets: { videos } } } });
    await page.goto('/');
    const alert = page.getByRole('alertdialog');
    await expect(alert).toContainText('The film can’t be played at the moment.');
    await alert.getByRole('button', { name: 'OK' }).click();
    await expect(home(page)).toBeVisible();
  });
});
