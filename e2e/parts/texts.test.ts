import type { Locator } from '@playwright/test';
import { expect, test } from '../fixtures';

test('texts follow the width of the window and the theme; their weight lies in the family alone', async ({ page }) => {
  await page.goto('/?gallery=texts');
  const title = page.getByRole('heading', { level: 1 });
  for (const [width, fontSize, lineHeight, marginBottom] of [
    [575, '28px', '33px', '20px'],
    [576, '32px', '38px', '20px'],
    [992, '32px', '38px', '30px'],
  ] as const) {
    await page.setViewportSize({ width, height: 800 });
    await expect(title).toHaveCSS('font-size', fontSize);
    await expect(title).toHaveCSS('line-height', lineHeight);
    await expect(title).toHaveCSS('margin-bottom', marginBottom);
  }

  const semibold = page.getByText('Semibold by its style');
  await expect(semibold).toHaveCSS('font-family', 'montserrat_semibold');
  await expect(semibold).toHaveCSS('font-weight', '400');

  await page.getByRole('radio', { name: 'Dark' }).click();
  await expect(title).toHaveCSS('color', 'rgb(255, 255, 255)');
});

test('a text that can be pressed is a button, for the keyboard too', async ({ page }) => {
  await page.goto('/?gallery=texts');
  const text = page.getByRole('button', { name: 'Pressed' });
  await text.click();
  await text.press('Enter');
  await text.press(' ');
  await expect(text).toHaveText('Pressed 3 times');
});

test('a font brings its letters beyond Latin where a text has one', async ({ page }) => {
  const loaded: string[] = [];
  page.on('requestfinished', (request) => loaded.push(...(/Bold-\w+(?=\.)/.exec(request.url()) ?? [])));
  await page.goto('/?gallery=texts');
  const title = page.getByRole('heading', { level: 1 });
  const write = (text: string) => title.evaluate((element, given) => void (element.textContent = given), text);
  await write('Grüße an Łuczak');
  await expect.poll(() => loaded).toContain('Bold-latin');
  await page.evaluate(() => document.fonts.ready);
  expect(loaded).not.toContain('Bold-others');
  await write('Юлия');
  await expect.poll(() => loaded).toContain('Bold-others');
});

test.describe('a browser that enlarges letters', () => {
  test.use({ isMobile: true, viewport: { width: 390, height: 844 }, customer: null });

  test('leaves fields and icons as they are', async ({ page }) => {
    await page.goto('/');
    await page.getByRole('button', { name: 'Sign up' }).click();
    const getWidth = (text: Locator) =>
      text.evaluate((element) => {
        const range = document.createRange();
        range.selectNodeContents(element);
        return range.getBoundingClientRect().width;
      });
    const label = page.getByText('First name', { exact: true });
    const icon = page.getByRole('button', { name: 'Add referral code' }).locator('[aria-hidden]').last();
    const words = page.getByText('Add referral code');
    await expect(label).toBeVisible();
    const before = await Promise.all([label, icon, words].map(getWidth));
    await page.addStyleTag({ content: 'body { -webkit-text-size-adjust: 150% }' });
    await expect.poll(() => getWidth(words)).toBeGreaterThan(before[2]! * 1.4);
    expect([await getWidth(label), await getWidth(icon)]).toEqual(before.slice(0, 2));
  });
});
