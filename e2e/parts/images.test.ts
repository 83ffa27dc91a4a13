import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';

// The gallery shows pictures that are missing on purpose.
test.use({
  viewport: { width: 390, height: 844 },
  expectedErrors: /^WebSocket connection|404 \(Not Found\)|ERR_FAILED/,
});

/** Notes which pictures the page asks its server for. */
function watch(page: Page) {
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  return (name: string) => asked.filter((url) => url.includes(`/files/${name}`)).length;
}

/** Waits for the picture itself: the skeleton over it shows one too. */
const expectPicture = (page: Page, name: string) =>
  expect
    .poll(() =>
      page
        .getByRole('img', { name, exact: true })
        .locator('img:not([aria-hidden] img)')
        .first()
        .evaluate((image: any) => image.naturalWidth),
    )
    .toBeGreaterThan(0);

test('pictures are loaded once they are scrolled to, and after that come from the device', async ({ page }) => {
  const count = watch(page);
  await page.goto('/?gallery=pictures');
  await page.getByRole('img', { name: 'Wide', exact: true }).scrollIntoViewIfNeeded();
  await expectPicture(page, 'Wide');
  const drawing = page.getByRole('img', { name: 'SVG', exact: true });
  await expect(drawing).not.toBeInViewport();
  expect(count('leaf.svg')).toBe(0);

  await drawing.scrollIntoViewIfNeeded();
  await expectPicture(page, 'SVG');
  await expectPicture(page, 'Fallback');
  // The logo is that of the skeletons.
  const countAll = () => ['ocean-wide.jpg', 'leaf.svg', 'yoga-square.jpg', 'logo'].map(count);
  const before = countAll();
  expect(before).not.toContain(0);

  await page.reload();
  await page.getByRole('img', { name: 'Wide', exact: true }).scrollIntoViewIfNeeded();
  await expectPicture(page, 'Wide');
  await expectPicture(page, 'SVG');
  await drawing.scrollIntoViewIfNeeded();
  await expectPicture(page, 'Fallback');
  expect(countAll()).toEqual(before);
});

test('pictures that no script may read are drawn from their host, once', async ({ page }) => {
  const asked: string[] = [];
  // As a browser does where the host sends no header that allows it.
  await page.route('**/files/**', (route, request) => {
    const isRead = request.resourceType() === 'fetch';
    asked.push(`${isRead ? 'read' : 'draw'} ${new URL(request.url()).pathname}`);
    return isRead ? route.abort() : route.continue();
  });
  await page.goto('/?gallery=pictures');
  for (const name of ['Wide', 'Blurred', 'SVG', 'Tinted', 'Fallback']) {
    await page.getByRole('img', { name, exact: true }).scrollIntoViewIfNeeded();
    await expectPicture(page, name);
  }
  // The fallback stands in for one that is missing.
  for (const name of ['ocean-wide.jpg', 'missing/b.jpg']) {
    const requests = asked.filter((entry) => entry.includes(name));
    expect(requests).toEqual([`read /files/${name}`, `draw /files/${name}`]);
  }
});

test('skeletons stand still for those who want less motion', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/?gallery=pictures');
  const pulse = page.getByRole('group', { name: 'skeletons' }).locator('[style*="opacity"]').first();
  await expect(pulse).toHaveCSS('opacity', '0.6');
  await page.waitForTimeout(900);
  await expect(pulse).toHaveCSS('opacity', '0.6', { timeout: 1 });
});
