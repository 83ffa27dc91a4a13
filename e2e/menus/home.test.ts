import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../fixtures';

test.use({ viewport: { width: 390, height: 844 } });

/** Where the element stands in each frame: from before the press until it has been still for a while. */
const follow = async (element: Locator, press: () => Promise<void>): Promise<number[]> => {
  const followed = await element.evaluateHandle((node) => {
    const places = [node.getBoundingClientRect().top];
    const whenStill = new Promise<number[]>((resolve) => {
      // In frames, not in time: a busy machine may draw nothing for a while, in the middle of the move.
      let stillFrames = -Infinity;
      const look = () => {
        const { top } = node.getBoundingClientRect();
        stillFrames = top === places.at(-1) ? stillFrames + 1 : 0;
        places.push(top);
        if (stillFrames > 20) resolve(places);
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    });
    return { whenStill };
  });
  await press();
  return followed.evaluate(({ whenStill }) => whenStill);
};

test('shortcuts open and close in one move, and nobody gets among those that are closed', async ({ page }) => {
  await page.goto('/');
  const below = page.getByRole('heading', { name: 'For home' });
  const more = page.getByRole('button', { name: 'More', expanded: false });
  const less = page.getByRole('button', { name: 'Less', expanded: true });

  const down = await follow(below, () => more.click());
  expect(down).toEqual(down.toSorted((a, b) => a - b));
  await page.setViewportSize({ width: 700, height: 844 });
  await expect(less).toBeVisible();
  expect((await below.boundingBox())!.y).toBe(down.at(-1));

  const up = await follow(below, () => less.click());
  expect(up).toEqual(up.toSorted((a, b) => b - a));
  expect(up.at(-1)).toBe(down[0]);
  await more.focus();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'See all' })).toBeFocused();
});

test('cards that the keyboard comes to are seen whole', async ({ page }) => {
  await page.goto('/');
  const card = (name: string) => page.getByRole('button', { name });
  await card('Sun salutation').focus();
  await page.keyboard.press('Tab');
  await expect(card('Rain on leaves')).toBeFocused();
  await expect(card('Rain on leaves')).toBeInViewport({ ratio: 1 });
});

test('each tab stays as the customer has left it', async ({ page }) => {
  await page.goto('/');
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  await page.getByRole('button', { name: 'Sessions' }).click();
  expect((await tab('Breathe').boundingBox())!.height).toBeGreaterThanOrEqual(44);
  await tab('Breathe').click();
  const last = page.getByRole('button', { name: 'Breathing basics' });
  await last.scrollIntoViewIfNeeded();
  await tab('All').click();
  await page.getByRole('searchbox').fill('mia');
  await expect(page.getByRole('button', { name: /min · / })).toHaveCount(2);
  await tab('Breathe').click();
  await expect(last).toBeInViewport();
  await tab('All').click();
  await expect(page.getByRole('searchbox')).toHaveValue('mia');
});

test('long words can be read on a phone: on a banner, by a button, in a row of tabs', async ({ page, request }) => {
  const show = (section: object) =>
    request.post('/control/record', { data: { kind: 'content', id: 1, patch: { sections: [section] } } });
  const title = 'Entspannungswochenendveranstaltungen';
  await show({ template: 'choralis', content: { title } });
  await page.goto('/');
  await expect(page.getByRole('heading', { name: title })).toBeInViewport({ ratio: 1 });

  await show({ template: 'list', content: { title, see_all_deep_link: 'x' } });
  await page.reload();
  await expect(page.getByRole('button', { name: 'See all' })).toBeInViewport({ ratio: 1 });

  const titles = ['Beweglichkeit', 'Entspannung', 'Einschlafen', 'Meditation', 'Alles'];
  const items = titles.map((name) => ({ title: name, content: { items: [{ template: name }] } }));
  await show({ template: 'tabs', content: { items } });
  await page.reload();
  const words = page.getByRole('tab').getByText(/./);
  await expect(words).toHaveText(titles);
  const edges = await words.evaluateAll((all) =>
    all.flatMap((word) => {
      const range = document.createRange();
      range.selectNodeContents(word);
      const { left, right } = range.getBoundingClientRect();
      return [left, right];
    }),
  );
  expect(edges).toEqual(edges.toSorted((a, b) => a - b));
  await words.last().click();
  await expect(page.getByText('No template for Alles!')).toBeVisible();
});

test.describe('a page of two hundred items', () => {
  const item = (page: Page, number: number) => page.getByRole('button', { name: `No. ${number}`, exact: true });

  test.beforeEach(async ({ request, baseURL }) => {
    const makeItems = (count: number) =>
      Array.from({ length: count }, (_, place) => ({
        id: place + 1,
        deep_link: 'screen=home',
        image_url: `${baseURL}/files/${['dunes', 'forest', 'night'][place % 3]}-wide.jpg`,
        content: { after: [{ text: `No. ${place + 1}`, style_class: 'title' }] },
      }));
    const strip = { template: 'horizontal_medium_cards_list', content: { items: makeItems(10) } };
    const grid = { template: 'two_column_small_cards_list', content: { items: makeItems(100) } };
    const sections = [...Array.from({ length: 10 }, () => strip), grid];
    await request.post('/control/record', { data: { kind: 'content', id: 1, patch: { sections } } });
    await request.post('/control/config', { data: { application: { settings: { preload_images_timeout: 0 } } } });
  });

  test('is drawn as far as the customer has come, down to its end', async ({ page }) => {
    await page.goto('/');
    await item(page, 1).first().hover();
    expect(await page.getByText(/^No\. /).count()).toBeLessThan(60);
    await expect(async () => {
      await page.mouse.wheel(0, 2000);
      await expect(item(page, 100)).toBeInViewport({ timeout: 100 });
    }).toPass({ intervals: [50] });
  });

  test('stands still while its pictures arrive', async ({ page }) => {
    let release!: () => void;
    const released = new Promise<void>((resolve) => (release = resolve));
    await page.route('**/files/*-wide.jpg', async (route) => {
      await released;
      await route.continue();
    });
    await page.goto('/');
    const belowPictures = item(page, 1).nth(3);
    const place = await belowPictures.boundingBox();
    release();
    // The studio's logo stands there until the picture has come.
    const getWidths = () =>
      page.locator('img').evaluateAll((all) => all.map((image) => (image as HTMLImageElement).naturalWidth));
    await expect.poll(getWidths).toContain(1120);
    expect(await belowPictures.boundingBox()).toEqual(place);
  });

  test('can be looked through with a mouse', async ({ page }) => {
    await page.setViewportSize({ width: 1280, height: 800 });
    await page.goto('/');
    const next = page.getByRole('button', { name: 'Next' }).first();
    // This waits until the page has come to rest.
    await next.hover();
    const getLeft = async () => (await item(page, 1).first().boundingBox())!.x;
    const left = await getLeft();
    await next.click();
    await expect(item(page, 1).first()).not.toBeInViewport();
    await page.getByRole('button', { name: 'Previous' }).first().click();
    await expect.poll(getLeft).toBe(left);
  });
});
