import { expect, test } from '../fixtures';
import { holdTimers, TOAST_TIME } from '../holdTimers';

test.use({ viewport: { width: 390, height: 844 }, permissions: ['clipboard-read', 'clipboard-write'] });

test('long values are cut, never their names, and copied whole', async ({ page, request }) => {
  const brand_name = 'The Academy of Slow Yoga and Tibetan Singing Bowls';
  await request.post('/control/config', { data: { brand_name, meta_properties: null } });
  await page.goto('/');
  await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
  await expect(page.getByText('Terms', { exact: true })).toBeVisible();
  // The logo, which does not look like a button: customers are told to press it twice.
  await page.mouse.dblclick(195, 30);
  const row = page.getByRole('button', { name: brand_name });
  expect((await row.boundingBox())!.height).toBeLessThan(52);
  await holdTimers(page, TOAST_TIME);
  await row.click();
  await expect(page.getByText('Copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(brand_name);
});

test('a page that takes its time leaves the way back free', async ({ page, request }) => {
  await request.post('/control/rule', { data: { path: '/pages/terms', delay: 60_000 } });
  await page.goto('/');
  await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
  await page.getByRole('button', { name: 'Terms' }).click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Terms' }).click();
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Terms' })).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
});

test('whoever comes back from a page has the keyboard where it was', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
  const row = page.getByRole('button', { name: 'About us' });
  await row.press('Enter');
  await page.getByRole('button', { name: 'Back' }).press('Enter');
  await expect(row).toBeFocused();
});

test('a phone shows all icons of an answer', async ({ page }) => {
  await page.goto('/?host');
  await page.getByRole('button', { name: 'Rate a session' }).click();
  const now = page.getByRole('radiogroup', { name: 'How do you feel now?' });
  const last = now.getByRole('radio', { name: '10' });
  await expect(last).toBeInViewport({ ratio: 1 });
  await last.click();
  await expect(now.getByRole('radio', { checked: true })).toHaveAccessibleName('10');
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(now).toHaveCount(0);
});

test('the second click of a double click presses nothing that lies below the screen it closed', async ({ page }) => {
  await page.goto('/?host');
  await page.getByRole('button', { name: 'Rate a session' }).click();
  const submit = page.getByRole('button', { name: 'Submit' });
  await expect(submit).toBeInViewport();
  await submit.dblclick({ delay: 40 });
  await expect(submit).toHaveCount(0);
  // Below lies a film: the player would cover the menu.
  await page.getByTestId('search').click();
});
