/*
 * Changes customers on one device and checks that a late upload, a list of favourites and a heart
 * do not pass from one to the next. The tests first let Anna leave something behind, sign her out
 * from the menu and then look as a guest or as Ben. The helpers depend on that order: signing out
 * needs the menu to be open, and signing in as Ben needs the button that signing out brings up.
 */
import type { Page } from '@playwright/test';
import { createGate } from '../createGate';
import { button, expect, read, test } from '../fixtures';

// What one customer leaves behind on the device, and what is still under way for them, is nothing to the next one.
test.use({ customer: 'anna@lumet.test', viewport: { width: 390, height: 844 } });

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/** The title above Anna's favourites. */
const favourites = (page: Page) => page.getByText('Yours to keep');

async function openFavourites(page: Page): Promise<void> {
  await page.goto('/');
  await page.getByTestId('more').click();
  await page.getByTestId('favourites').click();
  await expect(favourites(page)).toBeVisible();
  // Back to the menu, where the sign-out is. The visit itself matters: it has loaded the list that
  // must not show up later.
  await page.goBack();
}

async function signOut(page: Page): Promise<void> {
  await page.getByTestId('logout').click();
  // The sign-out is over when the button to sign in appears; going on sooner could still meet the
  // old session.
  await expect(page.getByTestId('login')).toBeVisible();
}

async function signInAsBen(page: Page): Promise<void> {
  await page.getByTestId('login').click();
  await field(page, 'Email').fill('ben@lumet.test');
  await field(page, 'Password').fill('Lumet-2024');
  await field(page, 'Password').press('Enter');
  await expect(page.getByText('Ben Cole')).toBeVisible();
}

test('a photo that is still on its way when the customer signs out is nobody else’s', async ({ page, request }) => {
  await page.goto('/');
  await page.getByTestId('more').click();
  await button(page, 'Account').click();
  const line = createGate();
  // Set up before the photo is chosen, so that the upload waits at the gate while Anna signs out.
  await page.route('**/api/client/files*', async (route) => {
    await line.opened;
    await route.continue();
  });
  await button(page, 'Change photo').click();
  // Listening starts before the click and is awaited after it, or the chooser could open unheard.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Gallery' }).click();
  await (await chooser).setFiles({ name: 'anna.png', mimeType: 'image/png', buffer: Buffer.from('a picture') });
  await page.getByTestId('more').click();
  await signOut(page);

  // Again listening comes first: once the gate is open, the answer may arrive at any moment.
  const arrived = page.waitForResponse('**/api/client/files*');
  line.open();
  await (await arrived).finished();
  // A later request of the page comes after the one that would follow.
  await page.getByTestId('home').click();
  await page.getByRole('button', { name: /Morning flow/ }).click();
  await expect(button(page, 'Take a place')).toBeVisible();
  expect(await read(request, 'requests?path=avatar')).toEqual([]);
});

test.describe('the favourites of a customer who has signed out', () => {
  test.use({ expectedErrors: /^(WebSocket connection|Failed to load resource)/ });

  test('stay closed to guests, also when the studio refuses them theirs', async ({ page, request }) => {
    await openFavourites(page);
    const error = { message: 'Please sign in.', code: 401 };
    // The refusal begins after Anna has seen her list, so it meets the guest's request and not
    // hers.
    await request.post('/control/rule', { data: { path: 'menus/5/content', times: 9, error } });
    await signOut(page);
    await page.getByTestId('favourites').click();
    await expect(page.getByText('Please sign in.')).toBeVisible();
    // Checked after the message has come, as an empty count would also pass on a screen that is
    // not drawn yet.
    await expect(favourites(page)).toHaveCount(0);
  });

  test('are gone from the device, too', async ({ page }) => {
    // The page itself has to come through, so the browser's own switch would be too much.
    await page.addInitScript(() => {
      // The value is worked out at each reading: with no entry in the storage the page counts as
      // online, and with 'yes' in it as offline. The test can so switch over later without loading
      // the page again.
      Object.defineProperty(Navigator.prototype, 'onLine', { get: () => !sessionStorage.getItem('offline') });
    });
    await openFavourites(page);
    await signOut(page);
    // Ben signs in while the requests still get through; they are cut off after that, so what he
    // sees could come from the device alone.
    await signInAsBen(page);
    await page.evaluate(() => sessionStorage.setItem('offline', 'yes'));
    await page.route('/api/**', (route) => route.abort());
    await page.getByTestId('favourites').click();
    await expect(page.getByText('Connection error')).toBeVisible();
    await expect(favourites(page)).toHaveCount(0);
  });
});

test('a recording shows the hearts of the customer who is there', async ({ page }) => {
  const player = page.getByRole('region', { name: 'Player' });
  const heart = player.getByRole('switch', { name: 'Favourite' });
  const openPlayer = () =>
    page
      .getByRole('button', { name: /^Sun salutation/ })
      .first()
      .click();
  await page.goto('/');
  await openPlayer();
  await heart.click();
  await expect(heart).toBeChecked();
  await button(page, 'Close player').click();
  await page.getByTestId('more').click();
  await signOut(page);
  await signInAsBen(page);
  await page.getByTestId('home').click();
  await openPlayer();
  // The heart has to be there first, so that the next line speaks of Ben's player.
  await expect(heart).toBeVisible();
  await expect(heart).not.toBeChecked();
});
