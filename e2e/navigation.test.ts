/*
 * Tests how the application's screens and the browser's history stay in step: Back, Forward,
 * reload, loading, alerts and starting over. They run on a small set of test screens opened by
 * ?navigation, whose buttons carry out the steps. Before each test a plain file is visited, so
 * that leaving the application by Back has a known place to land.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

/** Covered screens cannot be found by their role. */
const press = (page: Page, title: string) => page.getByRole('button', { name: title, exact: true }).click();
/**
 * Since covered screens cannot be found by role, a visible heading means that this screen lies on
 * top.
 */
const isOpen = (page: Page, title: string) => expect(page.getByRole('heading', { name: title })).toBeVisible();
const note = (page: Page) => page.getByRole('textbox', { name: 'Note' });
const progress = (page: Page) => page.getByRole('progressbar', { name: 'Loading' });

test.beforeEach(async ({ page }) => {
  // Puts an entry into the history before the application's own. Tests that expect no way back
  // inside the application check that one Back leads here.
  await page.goto('/files/logo.png');
  await page.goto('/?navigation&token=secret');
  await isOpen(page, 'First');
});

test("the browser's Back is one step back, and Forward opens nothing", async ({ page }) => {
  // The query, with its token, must be gone from the address once the application has started.
  await expect(page).toHaveURL('/');
  await note(page).fill('typed');
  await press(page, 'Open second');
  await isOpen(page, 'Second');
  await page.goBack();
  await isOpen(page, 'First');
  await expect(note(page)).toHaveValue('typed');
  // The browser may still hold an entry to go forward to, but the closed screen must not come back
  // by it.
  await page.goForward();
  await isOpen(page, 'First');

  // The application's own way back takes the browser along.
  await press(page, 'Open second');
  await press(page, 'Go back');
  await isOpen(page, 'First');
  // One Back is enough to leave, so the button's way back has also used up the history entry of
  // the second screen.
  await page.goBack();
  await expect(page).toHaveURL('/files/logo.png');
});

test('after a reload the entries of the page before are skipped', async ({ page }) => {
  await press(page, 'Open second');
  await isOpen(page, 'Second');
  // The application has cleaned its address to "/", so the query is restored for the reload to
  // open the test screens again. Passing on history.state keeps whatever the application has
  // stored with this entry.
  await page.evaluate(() => history.replaceState(history.state, '', '/?navigation'));
  await page.reload();
  await isOpen(page, 'First');
  await page.goBack();
  await expect(page).toHaveURL('/files/logo.png');
});

test('while something loads, neither pointer nor keyboard nor Back reaches the screen', async ({ page }) => {
  await press(page, 'Open second');
  await note(page).fill('typed');
  await press(page, 'Load for two seconds');
  await expect(progress(page)).toBeVisible();
  // Clicks at a position, because a click through the locator would wait until nothing covers the
  // button. The last match belongs to the screen on top.
  const { x, y } = (await page.getByText('Go back').last().boundingBox())!;
  await page.mouse.click(x + 5, y + 5);
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  // Both steps must be swallowed without being saved up: after the loading the second screen is
  // still open, and a single Back then leads to the first.
  await page.goBack();
  await page.goBack();
  await expect(progress(page)).toBeVisible();
  await expect(progress(page)).toBeHidden();
  await isOpen(page, 'Second');
  await expect(note(page)).toHaveValue('typed');
  await expect(page.getByRole('button', { name: 'Load for two seconds' })).toBeFocused();
  await page.goBack();
  await isOpen(page, 'First');
});

test('an alert keeps its screen: Back does not close it', async ({ page }) => {
  await press(page, 'Open second');
  await press(page, 'Show an error');
  // Neither two steps back nor Escape may close the alert; otherwise there would be no Ok left to
  // press.
  await page.goBack();
  await page.goBack();
  await page.keyboard.press('Escape');
  await press(page, 'Ok');
  await isOpen(page, 'Second');
  await page.goBack();
  await isOpen(page, 'First');
});

test('starting over ends the loading, and leaves no way back', async ({ page }) => {
  await press(page, 'Open second');
  await press(page, 'Start over while loading');
  await expect(progress(page)).toBeVisible();
  // The first screen has to be there while the loading still shows, and the loading then ends
  // without further help. A single Back leaves the application, so the second screen is no longer
  // in the history.
  await isOpen(page, 'First');
  await expect(page.getByText('Opened from a reset')).toBeVisible();
  await expect(progress(page)).toBeHidden();
  await page.goBack();
  await expect(page).toHaveURL('/files/logo.png');
});

test('a screen asked for before there is a navigator opens with it', async ({ page }) => {
  await press(page, 'Open too early');
  await isOpen(page, 'Second');
  await expect(page.getByText('Opened from a time without navigator')).toBeVisible();
  await page.goBack();
  await isOpen(page, 'First');
});
