import type { APIRequestContext, Page } from '@playwright/test';
import { expect, test } from '../fixtures';

test.use({ customer: null });

const signUp = (page: Page) => page.getByRole('button', { name: 'Sign up' });
const order = (request: APIRequestContext, name: string, data: object) => request.post(`/control/${name}`, { data });

test.beforeEach(({ request }) => order(request, 'config', { application: { settings: { require_login: true } } }));

test('with two regions a new customer chooses one, and then has its texts and country code', async ({
  page,
  request,
}) => {
  await order(request, 'record', { kind: 'profile', id: 'aus', patch: { hidden: null } });
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Welcome to Lumet' })).toBeVisible();
  const australia = page.getByRole('radio', { name: 'Australia' });
  await expect(australia).toBeVisible();
  await expect(signUp(page)).toHaveCount(0);
  await australia.click();
  await expect(signUp(page)).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Lumet Sydney' })).toBeVisible();
  await signUp(page).click();
  await expect(page.getByText('+61')).toBeVisible();

  await page.reload();
  await expect(signUp(page)).toBeVisible();
  await expect(australia).toHaveCount(0);
});

test('the buttons come although the logo never does', async ({ page, request, baseURL }) => {
  const images = { logo_url: `${baseURL}/files/slow/60/logo.png` };
  await order(request, 'config', { auth: { assets: { images } } });
  await page.goto('/');
  await expect(signUp(page)).toBeVisible();
});

test('the film takes the place of the picture as soon as it can be seen', async ({ page, request, baseURL }) => {
  const videos = { splash_video_url: `${baseURL}/files/intro.mp4` };
  await order(request, 'config', { auth: { assets: { videos } } });
  await page.goto('/');
  await expect(signUp(page)).toBeVisible();
  const film = page.locator('video');
  await expect
    .poll(() => film.evaluate(({ currentTime, muted }: HTMLVideoElement) => muted && currentTime))
    .toBeTruthy();
  const picture = film.locator('xpath=../../following-sibling::*');
  await expect(picture).toHaveCSS('opacity', '0');
});

test('both ways in can be seen in the low window of an enlarged page', async ({ page }) => {
  await page.setViewportSize({ width: 640, height: 400 });
  await page.goto('/');
  await expect(signUp(page)).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('button', { name: /^sign in$/i })).toBeInViewport({ ratio: 1 });
});
