import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { holdTimers, TOAST_TIME } from '../holdTimers';

/** Covered screens cannot be found by their role. */
const press = (page: Page, title: string) => page.getByRole('button', { name: title, exact: true }).click();
const isOpen = (page: Page, title: string) => expect(page.getByRole('heading', { name: title })).toBeVisible();
const note = (page: Page) => page.getByRole('textbox', { name: 'Note' });
const progress = (page: Page) => page.getByRole('progressbar');

test.beforeEach(async ({ page }) => {
  await page.goto('/files/logo.png');
  await page.goto('/?navigation&token=secret');
  await isOpen(page, 'Studio');
});

test("the browser's Back is one step back, and Forward opens nothing", async ({ page }) => {
  await expect(page).toHaveURL('/');
  await note(page).fill('typed');
  await press(page, 'Open a class');
  await isOpen(page, 'Class');
  await expect(page).toHaveTitle('Class - Lumet');
  await page.goBack();
  await isOpen(page, 'Studio');
  await expect(note(page)).toHaveValue('typed');
  await page.goForward();
  await isOpen(page, 'Studio');

  // The application's own way back takes the browser along.
  await press(page, 'Open a class');
  await press(page, 'Back');
  await isOpen(page, 'Studio');
  await expect(page.getByRole('button', { name: 'Open a class' })).toBeFocused();
  await page.goBack();
  await expect(page).toHaveURL('/files/logo.png');
});

test('after a reload the entries of the page before are skipped', async ({ page }) => {
  await press(page, 'Open a class');
  await isOpen(page, 'Class');
  await page.evaluate(() => history.replaceState(history.state, '', '/?navigation'));
  await page.reload();
  await isOpen(page, 'Studio');
  await page.goBack();
  await expect(page).toHaveURL('/files/logo.png');
});

test('Back closes one modal after the other, and the address tells of none', async ({ page }) => {
  const modals = { 'Open a modal': 'Modal', 'Open a full screen': 'Full screen', 'Open a card': 'Card' };
  for (const [button, title] of Object.entries(modals)) {
    await press(page, button);
    await isOpen(page, title);
  }
  await expect(page).toHaveURL('/');
  for (const title of ['Full screen', 'Modal', 'Studio']) {
    await page.goBack();
    await isOpen(page, title);
  }
});

test('Back asks a screen that decides by itself how it is left', async ({ page }) => {
  await press(page, 'Open a form');
  await isOpen(page, 'Form');
  await page.goBack();
  await press(page, 'Stay');
  await isOpen(page, 'Form');
  await page.goBack();
  await press(page, 'Leave');
  await isOpen(page, 'Studio');
  await page.goBack();
  await expect(page).toHaveURL('/files/logo.png');
});

test('the keyboard stays in a card, and comes back to where it was', async ({ page }) => {
  const opener = page.getByRole('button', { name: 'Open a card' });
  await press(page, 'Open a class');
  await opener.focus();
  await page.keyboard.press('Enter');
  await isOpen(page, 'Card');
  // Seen, but out of reach: the screen below with its header.
  await expect(page.getByText('Opened from home')).toBeVisible();
  const below = page.getByText('Opened from home');
  for (let tab = 0; tab < 30; tab++) {
    await page.keyboard.press('Tab');
    const isBelow = await below.evaluate((text) => {
      const screen = text.closest('[aria-hidden]');
      return !!screen?.contains(document.activeElement);
    });
    expect(isBelow).toBe(false);
  }
  await press(page, 'Close');
  await isOpen(page, 'Class');
  await expect(opener).toBeFocused();
});

test('a module with navigators of its own is left from its first screen', async ({ page }) => {
  await press(page, 'Open bookings');
  await isOpen(page, 'Free places');
  await press(page, 'Open the checkout');
  await isOpen(page, 'Checkout');
  await page.goBack();
  await press(page, 'Close');
  await isOpen(page, 'Studio');
  await press(page, 'Open a class');
  await isOpen(page, 'Class');
});

test('while something loads, neither pointer nor keyboard nor Back reaches the screen', async ({ page }) => {
  await press(page, 'Open a class');
  await note(page).fill('typed');
  const goOn = await holdTimers(page, 2000);
  await press(page, 'Load for two seconds');
  await expect(progress(page)).toBeVisible();
  const { x, y } = (await page.getByText('Go back').last().boundingBox())!;
  await page.mouse.click(x + 5, y + 5);
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.goBack();
  await page.goBack();
  await expect(progress(page)).toBeVisible();
  await goOn();
  await expect(progress(page)).toBeHidden();
  await isOpen(page, 'Class');
  await expect(note(page)).toHaveValue('typed');
  await expect(page.getByRole('button', { name: 'Load for two seconds' })).toBeFocused();
  await page.goBack();
  await isOpen(page, 'Studio');
});

test('what loads covers an open dialog as well, and gives the keyboard back to it', async ({ page }) => {
  await press(page, 'Open a dialog');
  const load = page.getByRole('group', { name: 'Over the dialog' }).getByRole('button', { name: 'Load for two' });
  const goOn = await holdTimers(page, 2000);
  await load.focus();
  await page.keyboard.press('Enter');
  // Above the dialog, or a press would not reach it.
  await progress(page).click();
  await expect(load).not.toBeFocused();
  await goOn();
  await expect(progress(page)).toBeHidden();
  await expect(load).toBeFocused();
  await press(page, 'Close the dialog');
  await press(page, 'Open a class');
  await isOpen(page, 'Class');
});

test('an alert keeps its screen: Back does not close it', async ({ page }) => {
  await press(page, 'Open a class');
  await press(page, 'Show an error');
  await page.goBack();
  await page.goBack();
  await page.keyboard.press('Escape');
  await press(page, 'OK');
  await isOpen(page, 'Class');

  // A question that is a screen leaves nothing behind that would cover the others.
  await press(page, 'Ask as a screen');
  await press(page, 'OK');
  await press(page, 'Back');
  await isOpen(page, 'Studio');
});

test('a question that can be declined is also left by Escape, by Back and by a press beside it', async ({ page }) => {
  await press(page, 'Open a class');
  const question = page.getByRole('alertdialog');
  let declined = 0;
  await holdTimers(page, TOAST_TIME);
  const ways = [
    () => page.keyboard.press('Escape'),
    async () => {
      // As browsers do it after a press on words.
      await page.evaluate(() => (document.activeElement as HTMLElement).blur());
      await page.keyboard.press('Escape');
    },
    () => page.goBack(),
    () => page.mouse.click(5, 5),
  ];
  for (const leave of ways) {
    await press(page, 'Ask a question');
    await expect(question).toBeVisible();
    await leave();
    await expect(question).toBeHidden();
    declined++;
    await expect(page.getByText('No', { exact: true })).toHaveCount(declined);
  }
  await isOpen(page, 'Class');
});

test('starting over ends the loading, and leaves no way back', async ({ page }) => {
  await press(page, 'Open a class');
  const goOn = await holdTimers(page, 500);
  await press(page, 'Start over while loading');
  await expect(progress(page)).toBeVisible();
  await goOn();
  await isOpen(page, 'Studio');
  await expect(page.getByText('Opened from a reset')).toBeVisible();
  await expect(progress(page)).toBeHidden();
  await page.goBack();
  await expect(page).toHaveURL('/files/logo.png');
});

test('a screen asked for before there is a navigator opens with it', async ({ page }) => {
  await press(page, 'Open too early');
  await isOpen(page, 'Class');
  await expect(page.getByText('Opened from a time without navigator')).toBeVisible();
  await page.goBack();
  await isOpen(page, 'Studio');
});

test('the button of a notification closes the card and follows its link', async ({ page }) => {
  await press(page, 'Ask for permission');
  await press(page, 'Yes, please');
  await isOpen(page, 'Studio');
  await press(page, 'Send a notification');
  await expect(page.getByRole('dialog', { name: 'Full moon circle' })).toBeVisible();
  await press(page, 'Open');
  await isOpen(page, 'Class');
  await page.goBack();
  await isOpen(page, 'Studio');
});

test('a card that an update came behind closes, and leaves the update open', async ({ page }) => {
  await press(page, 'Announce an update');
  await press(page, 'Share');
  const update = page.getByRole('button', { name: 'Update', exact: true, includeHidden: true });
  await expect(update).toBeVisible();
  await press(page, 'Close');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(update).toBeVisible();
  await page.goBack();
  await isOpen(page, 'Studio');
});

test('there is no way out of a forced update', async ({ page }) => {
  await press(page, 'Force an update');
  const update = page.getByRole('button', { name: 'Update', exact: true });
  await expect(update).toBeVisible();
  await page.goBack();
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Back' })).toBeHidden();
  await expect(update).toBeVisible();
});
