/*
 * Browser tests of the entries beyond the main menu: in a wide window they open as a card below
 * the Settings button, in a narrow one as the More page. The tests cover the card's place and
 * size, its use by pointer and keyboard, the change of language, and a studio that has no menus.
 * Server data is changed through /control requests before the page asks for it, and the card is
 * measured or pressed once it is open.
 */
import type { Page } from '@playwright/test';
import { expect, openAsGuest, read, test } from '../fixtures';

const entries = (page: Page) => page.getByRole('navigation').getByRole('button');
const settings = (page: Page) => page.getByRole('button', { name: 'Settings' });
/** The card of the dialog. Behind it lies the layer that closes it. */
const card = (page: Page) => page.getByRole('dialog').locator('> div > :last-child');

test('the settings hang below their button whatever the window, and all of them can be reached', async ({
  page,
  request,
}) => {
  // Fifteen more entries make the card long, so that its limit in height matters and the last one,
  // page-115, may have to be scrolled to.
  for (let id = 101; id < 116; id++) {
    const patch = { title: `Terminvereinbarungen ${id}`, position: 'secondary', screen_name: `page-${id}` };
    await request.post('/control/record', {
      data: { kind: 'menu', id, patch: { ...patch, type: 'dynamic', resource_name: 'menus/14/content' } },
    });
  }
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/');
  await settings(page).click();
  for (const [width, height] of [
    [1280, 800],
    [800, 1100],
    [844, 390],
  ] as const) {
    await page.setViewportSize({ width, height });
    // After a change of size the button and the card may be measured before both have moved, so
    // the whole measurement is repeated until it fits.
    await expect(async () => {
      // Found by its attribute and not by its role, because an open dialog can take what lies
      // behind it out of reach of role locators.
      const button = (await page.locator('button[aria-label=Settings]').boundingBox())!;
      const { x, y, ...size } = (await card(page).boundingBox())!;
      // The card begins 10 below the button, and both end 20 before the right edge: at a width of
      // 1280 that is 1260. At a height of 800 the card may reach down to 790, and what does not
      // fit has to scroll.
      expect(y).toBe(button.y + button.height + 10);
      expect([x + size.width, button.x + button.width]).toEqual([width - 20, width - 20]);
      expect(y + size.height).toBeLessThanOrEqual(height - 10);
    }).toPass();
  }
  await page.getByTestId('page-115').click();
  await expect(page.getByRole('heading', { name: 'Terminvereinbarungen 115' })).toBeVisible();
  await expect(card(page)).toHaveCount(0);
});

test('a press holds while the picture of the button arrives', async ({ page, request }) => {
  const avatar = { url: '/files/person-4.jpg' };
  await request.post('/control/record', { data: { kind: 'user', id: 2, patch: { avatar } } });
  // The executor of a promise runs at once, so press is the real resolve before the route can need
  // it. The empty function is there for the type checker, which cannot see that.
  let press = () => {};
  const pressed = new Promise<void>((resolve) => (press = resolve));
  await page.route('**/person-4.jpg', async (route) => {
    await pressed;
    await route.continue();
  });
  await page.goto('/');
  await settings(page).hover();
  // The picture is let through between pressing and releasing. If its arrival replaced the button,
  // the two halves would fall on different elements and the browser would report no click, so the
  // card would stay closed.
  await page.mouse.down();
  press();
  await expect(settings(page).locator('img')).toBeAttached();
  await page.mouse.up();
  await expect(card(page)).toBeVisible();
});

test('the settings work by keyboard, which is back at their button when they close', async ({ page, request }) => {
  await page.goto('/');
  await settings(page).focus();
  await page.keyboard.press('Enter');
  // Until the card has faded in, the browser's part of React Native hears no Escape.
  await expect(card(page)).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(card(page).getByRole('button').first()).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(card(page)).toHaveCount(0);
  await expect(settings(page)).toBeFocused();

  // Makes the page behind "about" fail, so that choosing it ends in an alert. The Enter that
  // follows goes to whatever has the focus, and opens the card again only because closing it gave
  // the focus back to the button.
  await request.post('/control/rule', { data: { path: 'menus/14/content', error: { message: 'Closed', code: 1 } } });
  await page.keyboard.press('Enter');
  await expect(card(page)).toBeVisible();
  await page.getByTestId('about').press('Enter');
  await expect(page.getByRole('alertdialog')).toContainText('Closed');
  // Closes the alert by its focused button. The focus has to return to Settings, not get lost with
  // the entry that was pressed in the card.
  await page.keyboard.press('Enter');
  await expect(settings(page)).toBeFocused();
});

test.describe('a visitor', () => {
  test.use({ customer: null });

  test('changes the language: texts and menus come in it, and the studio keeps it for the guest', async ({
    page,
    request,
  }) => {
    await page.setViewportSize({ width: 390, height: 844 });
    await openAsGuest(page);
    await entries(page).filter({ hasText: 'More' }).click();
    await page.getByTestId('languages').click();
    await page.getByText('Deutsch').click();
    // A list demands all entries in this order and no others, so one left in the old language
    // fails the test.
    await expect(entries(page)).toHaveText(['Start', 'Übungen', 'Suche', 'Buchen', 'Mehr']);
    await entries(page).filter({ hasText: 'Mehr' }).click();
    for (const [row, text] of Object.entries({ about: 'Über uns', login: 'Anmelden', languages: 'Sprache' })) {
      await expect(page.getByTestId(row)).toContainText(text);
    }
    // Looks at the last request to this path, as earlier ones may have come from the start. Other
    // fields in it do not matter.
    const data = await read(request, 'requests?path=user');
    expect(data.at(-1)).toMatchObject({ method: 'POST', data: { language: 'de' } });
  });
});

test('a studio without menus begins with what it has besides', async ({ page, request }) => {
  // Answers up to nine requests with an empty list, so that asking again does not bring the menus
  // back during the test.
  await request.post('/control/rule', { data: { path: 'menus', times: 9, answer: { data: [] } } });
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/');
  await expect(page.getByTestId('logout')).toBeVisible();
  await expect(entries(page)).toHaveText(['More']);
});
