import type { Page } from '@playwright/test';
import { button, expect, test } from './fixtures';

const entry = (page: Page, name: string) => page.getByRole('navigation').getByRole('button', { name, exact: true });
const title = (page: Page) => page.getByRole('main').getByRole('heading', { level: 1 });

for (const width of [390, 1280]) {
  test(`each page has a main region with its title, in a window of ${width} points`, async ({ page }) => {
    await page.setViewportSize({ width, height: 844 });
    await page.goto('/');
    await expect(title(page)).toHaveText('Home');
    await entry(page, 'Sessions').press('Enter');
    await expect(title(page)).toHaveText('Sessions');
    // Customers who look through the menu go on there.
    await expect(entry(page, 'Sessions')).toBeFocused();
    await page.getByRole('button', { name: width < 768 ? 'More' : 'Settings' }).press('Enter');
    for (const [row, text] of Object.entries({ about: 'About us', languages: 'Language' })) {
      if (width > 768 && row !== 'about') await page.getByRole('button', { name: 'Settings' }).press('Enter');
      await page.getByTestId(row).press('Enter');
      await expect(title(page)).toHaveText(text);
      await page.goBack();
    }
  });
}

test('a page that opens above another takes the keyboard, also when it took its time, and gives it back', async ({
  page,
  request,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/');
  await entry(page, 'More').click();
  for (const delay of [0, 1000]) {
    await request.post('/control/rule', { data: { path: 'menus/14/content', delay } });
    await page.getByTestId('about').press('Enter');
    await expect(title(page)).toHaveText('About us');
    await expect(title(page)).toBeFocused();
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.press('Enter');
    await expect(page.getByTestId('about')).toBeFocused();
  }
});

test('the page is read out in the language that the customer has chosen', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/');
  const root = page.locator('html');
  await entry(page, 'More').click();
  await expect(root).toHaveAttribute('lang', 'en');
  await page.getByTestId('languages').click();
  await page.getByText('Deutsch').click();
  await expect(root).toHaveAttribute('lang', 'de');
  await page.reload();
  await expect(title(page)).toHaveText('Start');
  await expect(root).toHaveAttribute('lang', 'de');
});

test('what a search has found is told, and that it has found nothing', async ({ page }) => {
  await page.goto('/');
  await entry(page, 'Search').click();
  const told = page.getByRole('main').getByRole('status');
  await expect(told).toHaveText('');
  for (const [phrase, text] of Object.entries({ tea: /^Results: [1-9]/, zebra: 'Nothing found', '': '' })) {
    await page.getByRole('searchbox').fill(phrase);
    await expect(told).toHaveText(text);
  }
  await page.goto('/?gallery=phone');
  await page.getByRole('button', { name: 'Phone United Kingdom +44' }).first().click();
  const list = page.getByRole('dialog', { name: 'Select country' });
  for (const [phrase, text] of Object.entries({ germ: 'Results: 1', zebra: 'Nothing found' })) {
    await list.getByRole('textbox').fill(phrase);
    await expect(list.getByRole('status')).toHaveText(text);
  }
});

test('dialogs bear the name of what they hold', async ({ page }) => {
  await page.goto('/?navigation');
  const names = { 'Open a dialog': 'Over the dialog', Share: 'Share' };
  for (const [button, name] of Object.entries(names)) {
    await page.getByRole('button', { name: button, exact: true }).click();
    const dialog = page.getByRole('dialog', { name, exact: true });
    await expect(dialog).toBeVisible();
    await dialog.getByRole('button', { name: /^Close/ }).click();
    await expect(dialog).toBeHidden();
  }
});

test.describe('a booking', () => {
  test.use({ customer: 'anna@lumet.test' });

  test('has dialogs with the name of what they tell about, and tells that a photo has arrived', async ({ page }) => {
    const next = () => button(page, 'Next').press('Enter');
    await page.setViewportSize({ width: 390, height: 844 });
    await page.goto('/?qv_screen=book&qv_element_id=101');
    const total = page.getByRole('status').filter({ hasText: 'Total' });
    await page.getByRole('radio', { name: '90 minutes' }).press(' ');
    await expect(total).toHaveCount(0);
    await next();
    await expect(total).toHaveText('Total: £68.00');
    await button(page, 'Information: Mia Hart').press('Enter');
    await expect(page.getByRole('dialog', { name: 'Mia Hart' })).toBeVisible();
    await button(page, 'Choose').press('Enter');
    await next();
    await expect(page.getByRole('radio', { name: /^\d\d:\d\d, £/, checked: true })).toBeVisible();
    await next();
    await button(page, 'Details: Hot stones').press('Enter');
    await expect(page.getByRole('dialog', { name: 'Hot stones' })).toBeVisible();
    await button(page, 'No, thanks').press('Enter');
    await next();

    await button(page, 'Choose files').press('Enter');
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Gallery').press('Enter');
    await (await chooser).setFiles('server/files/dunes-square.jpg');
    await expect(page.getByRole('status').filter({ hasText: 'Uploaded: 1/10' })).toBeVisible();
  });
});
