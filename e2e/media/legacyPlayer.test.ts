import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { getPosition } from '../getPosition';

test.use({ viewport: { width: 390, height: 844 } });

test.beforeEach(async ({ page, request }) => {
  const settings = { legacy_player: true };
  await request.post('/control/config', { data: { media_library: { settings } } });
  // A page can't press the keys of the system: it keeps what they would call.
  await page.addInitScript(() => {
    const { mediaSession } = navigator;
    const setHandler = mediaSession.setActionHandler.bind(mediaSession);
    const keys: Record<string, unknown> = {};
    mediaSession.setActionHandler = (action, handler) => {
      keys[action] = handler;
      setHandler(action, handler);
    };
    Object.assign(globalThis, { keys });
  });
});

const pressKey = (page: Page, action: MediaSessionAction) =>
  page.evaluate((name) => (globalThis as any).keys[name]({ action: name }), action);

const title = (page: Page) => page.evaluate(() => navigator.mediaSession.metadata?.title);

test('media keys pause, position and change the recording', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'More', expanded: false }).click();
  await page.getByRole('button', { name: 'Mornings' }).click();
  await expect(page.getByRole('heading', { name: 'Morning practice' })).toBeVisible();
  await page.getByRole('button', { name: /^Rain on leaves/ }).click();
  await expect.poll(() => getPosition(page)).toBeGreaterThan(1);
  expect(await title(page)).toBe('Rain on leaves');

  await pressKey(page, 'seekforward');
  await expect.poll(() => getPosition(page)).toBeGreaterThan(16);
  await pressKey(page, 'pause');
  await expect(page.getByRole('button', { name: 'Play', exact: true })).toBeVisible();
  await pressKey(page, 'play');
  await expect(page.getByRole('button', { name: 'Pause', exact: true })).toBeVisible();

  await pressKey(page, 'nexttrack');
  await expect(page.getByRole('heading', { name: 'Rain on leaves' })).toHaveCount(0);
  await expect.poll(() => title(page)).not.toBe('Rain on leaves');
  await expect(page.getByRole('button', { name: 'Pause', exact: true })).toBeVisible();
  await pressKey(page, 'previoustrack');
  await expect(page.getByRole('heading', { name: 'Rain on leaves' })).toBeVisible();
  await expect.poll(() => title(page)).toBe('Rain on leaves');
});

test.describe('without the connection', () => {
  test.use({ expectedErrors: /^WebSocket connection|ERR_FAILED/ });

  test('a recording that did not load plays at the next press, as soon as it can', async ({ page }) => {
    const file = /rain\.wav/;
    let asked = 0;
    await page.route(file, (route) => {
      if (route.request().method() === 'GET') asked++;
      // Only asks for the content type.
      return route.request().method() === 'HEAD' && !asked ? route.continue() : route.abort();
    });
    await page.goto('/');
    await page.getByRole('button', { name: /^Rain on leaves/ }).click();
    const alert = page.getByRole('alertdialog');
    await expect(alert).toContainText('That did not work. Please check your connection');
    await alert.getByRole('button').click();
    await page.getByRole('button', { name: 'Play', exact: true }).click();
    await expect.poll(() => asked).toBeGreaterThan(2);
    await page.unroute(file);
    await expect.poll(() => getPosition(page)).toBeGreaterThan(1);
  });
});
