/*
 * Checks which pages the menus list, that unlisted ones still open, and what a search phrase
 * leaves of a page. The tests share one app that is not reset between them.
 */
import { createApp } from './app';
import { ask, order } from './testClient';

const app = createApp();

const titlesOf = async (id: number | string, phrase?: string): Promise<string[] | null> => {
  // No phrase sends no query at all, while an empty one does send a filter; a test below expects
  // the same result from both.
  const params = phrase === undefined ? undefined : { query: JSON.stringify({ filter: { phrase } }) };
  const { data } = await ask(app, `GET menus/${id}/content`, { params });
  return data?.map((section: any) => section.content.title);
};

test('pages that only links lead to are in no menu, yet they open', async () => {
  const { data } = await ask(app, 'GET menus');
  expect(data.map(({ id }: { id: number }) => id)).toEqual([1, 2, 3, 11, 12, 13]);
  // Entries without an icon become an empty list, which flatMap drops.
  const icons: string[] = data.flatMap(({ icon_url: icon }: { icon_url?: string }) => icon ?? []);
  const answers = await Promise.all(icons.map(async (icon) => app.request(icon)));
  expect(answers.filter(({ ok }) => !ok)).toEqual([]);
  expect((await ask(app, 'GET menus/20')).data.resource_name).toBe('menus/20/content');
  const [, { content }] = (await ask(app, 'GET menus/20/content')).data;
  const page = await app.request(content.page_url);
  expect([page.status, await page.text()]).toEqual([200, expect.stringContaining('Five minutes to arrive')]);
  expect(await ask(app, 'GET menus/99')).toEqual({ data: null });
  // Plain objects inherit a property named constructor, so a careless lookup by name would find
  // something here.
  expect((await app.request('/pages/constructor')).status).toBe(404);
});

test('the search page finds in the whole studio, another page in itself', async () => {
  // The capitals and the space at the end must not matter.
  expect(await titlesOf(3, 'PRIYA ')).toEqual(['This week at the canal', 'Sun salutation']);
  expect(await titlesOf(3, 'submarine')).toEqual([]);
  expect(await titlesOf(3, '')).toEqual(await titlesOf(3));
  expect(await titlesOf(2, 'priya')).toEqual(['Find a session', 'Sun salutation']);
  // This empties page 3 for good, so checks of its content have to come before. An emptied page
  // gives an empty list, not null.
  await order(app, 'record', { kind: 'content', id: 3, patch: { sections: [] } });
  expect(await titlesOf(3)).toEqual([]);
});
