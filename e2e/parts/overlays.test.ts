import { expect, test } from '../fixtures';
import { holdTimers } from '../holdTimers';

test('a dialog has the keyboard while it is open, and gives it back as soon as it closes', async ({ page }) => {
  await page.goto('/?gallery=overlays');
  const open = page.getByRole('button', { name: 'Open with 20' });
  await open.focus();
  await page.keyboard.press('Enter');
  // The beginning of the dialog is to be seen, not its only button at the end.
  await expect(page.getByRole('dialog')).toBeFocused();
  await expect(page.getByRole('heading', { name: 'Before you cancel' })).toBeInViewport();
  for (const key of ['Escape', 'Tab', 'Tab', 'Tab']) await page.keyboard.press(key);
  await expect(page.getByRole('button', { name: 'Close' })).toBeFocused();

  const followed = await open.evaluateHandle((button) => {
    const isDialogThere = () => !!document.querySelector('[role=dialog]');
    return { whenFocused: new Promise((resolve) => button.addEventListener('focus', () => resolve(isDialogThere()))) };
  });
  await page.keyboard.press('Enter');
  expect(await followed.evaluate(({ whenFocused }) => whenFocused)).toBe(true);
  // A customer who tabs on at once keeps the new focus when the dialog has faded.
  await page.keyboard.press('Shift+Tab');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Open with 1', exact: true })).toBeFocused();
});

test('a loading pop-up keeps keyboard and pointer from what it covers, and from nothing else', async ({ page }) => {
  await page.goto('/?gallery=overlays');
  const place = page.getByRole('group', { name: 'loading pop-up' });
  const button = place.getByRole('button');
  const goOn = await holdTimers(page, 2000);
  await button.focus();
  await page.keyboard.press('Enter');
  await expect(place.getByRole('progressbar')).toBeVisible();
  await expect(button).not.toBeFocused();
  await goOn();
  await expect(place.getByRole('progressbar')).toHaveCount(0);
  await expect(button).toBeFocused();

  const elsewhere = page.getByRole('button', { name: 'Open with 1', exact: true });
  await button.click();
  await elsewhere.focus();
  await expect(place.getByRole('progressbar')).toBeVisible();
  await goOn();
  await expect(place.getByRole('progressbar')).toHaveCount(0);
  await expect(elsewhere).toBeFocused();
});
