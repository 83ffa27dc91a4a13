/*
 * Browser tests of the main menu: where it stands in windows of different sizes, how it marks the
 * current page, and what the pages keep when the customer moves between them. The tests find the
 * entries by name inside the navigation and read the mark from aria-current. Two of them first add
 * menus or sections through /control/record, which has to happen before the page is loaded.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';

const entry = (page: Page, name: string) => page.getByRole('navigation').getByRole('button', { name, exact: true });
const current = (page: Page) => page.getByRole('navigation').locator('[aria-current=page]');

test('a wide window has the menu at its side, and keeps the page with what was typed', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/');
  await entry(page, 'Search').click();
  const field = page.getByRole('searchbox');
  await field.fill('tea');
  // Goes from wide to narrow across the limit of 768: at 1280 and 900 the logo is there, at 390 it
  // is gone. The text in the field would be lost if moving the menu built the page anew.
  for (const width of [1280, 900, 390]) {
    await page.setViewportSize({ width, height: 844 });
    // The studio's logo belongs to the menu at the side.
    await expect(entry(page, 'Lumet')).toHaveCount(width < 768 ? 0 : 1);
    await expect(current(page)).toHaveAccessibleName('Search');
    await expect(field).toHaveValue('tea');
  }
});

test('the menu works by keyboard, and the way back moves its mark', async ({ page }) => {
  await page.goto('/');
  await expect(current(page)).toHaveAccessibleName('Home');
  await entry(page, 'Home').focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(current(page)).toHaveAccessibleName('Sessions');
  // Opening a page by keyboard must leave the focus on the pressed entry, so that the next Tab
  // goes on from there.
  await expect(entry(page, 'Sessions')).toBeFocused();
  await page.goBack();
  await expect(current(page)).toHaveAccessibleName('Home');

  await entry(page, 'Sessions').click();
  await entry(page, 'Lumet').click();
  await expect(current(page)).toHaveAccessibleName('Home');
});

test('ten pages with long titles can all be reached', async ({ page, request }) => {
  // Adds seven entries, 101 to 107, so 107 is the last one and the hardest to reach.
  for (let id = 101; id < 108; id++) {
    const patch = {
      title: `Terminvereinbarungen ${id}`,
      icon: 'kq-search-zoom',
      position: 'primary',
      type: 'dynamic',
      screen_name: `page-${id}`,
    };
    const resource_name = 'menus/2/content';
    await request.post('/control/record', { data: { kind: 'menu', id, patch: { ...patch, resource_name } } });
  }
  const last = entry(page, 'Terminvereinbarungen 107');
  for (const [width, height] of [
    [390, 844],
    [844, 390],
    [1280, 800],
  ] as const) {
    await page.setViewportSize({ width, height });
    await page.goto('/');
    await last.click();
    await expect(last).toHaveAttribute('aria-current', 'page');
    // Measured after the click, which scrolls the entry into view if needed. Its right edge must
    // lie within the window, at 390 for example no further than 390, and it must be at least 44
    // high to be pressed with ease.
    const box = (await last.boundingBox())!;
    expect(box.x + box.width).toBeLessThanOrEqual(width);
    expect(box.height).toBeGreaterThanOrEqual(44);
    // The last child holds the title; a long one may not stick out of its own entry.
    const title = (await last.locator('> :last-child').boundingBox())!;
    expect(title.x + title.width).toBeLessThanOrEqual(box.x + box.width);
  }
});

test('results stay with their phrase, and whoever opens the page anew finds it whole', async ({ page, request }) => {
  // Headings of the sections without the h1, so that the lists below hold nothing but what the
  // page's content brings.
  const titles = page.getByRole('heading').and(page.locator(':not(h1)'));
  const field = page.getByRole('searchbox');
  const sessions = ['Body scan', 'Rain on leaves'];
  const texts = sessions.map((title) => ({ template: 'text', content: { title } }));
  const patch = { sections: [{ template: 'search' }, ...texts] };
  await request.post('/control/record', { data: { kind: 'content', id: 2, patch } });
  await page.goto('/');
  await entry(page, 'Sessions').click();
  await expect(titles).toHaveText(sessions);
  await field.fill('rain');
  await expect(titles).toHaveText(['Rain on leaves']);
  await entry(page, 'Search').click();
  await expect(titles).toHaveText(['What others look for', 'Not sure?']);
  await field.fill('candlelight');
  const result = page.getByRole('button', { name: 'Evening yin' });
  await expect(result).toBeVisible();
  // Pressing the entry of the page that is already open must not clear the search. The suggestions
  // stay away as long as there is a phrase, hence no titles.
  await entry(page, 'Search').click();
  await expect(result).toBeVisible();
  await expect(titles).toHaveCount(0);

  await entry(page, 'Sessions').click();
  await expect(field).toHaveValue('rain');
  await expect(titles).toHaveText(['Rain on leaves']);
  // Coming back from Search found the phrase "rain" still in place. Coming back from Home opens
  // Sessions anew, with an empty field and both titles.
  await entry(page, 'Home').click();
  await expect(titles.first()).toHaveText('Breathe with us');
  await entry(page, 'Sessions').click();
  await expect(titles).toHaveText(sessions);
  await expect(field).toHaveValue('');
});
