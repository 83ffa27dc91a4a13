import type { MediaItem } from '#/MediaLibrary/types';
import { createApp } from '../app';
import { recordings } from '../seed/story/offers';
import { ask, openSession, order } from '../testClient';

const app = createApp();
beforeEach(() => order(app, 'reset'));

const open = (person: object) => openSession(app, person);
const marked = async (headers: Record<string, string>): Promise<unknown[]> =>
  (await ask(app, 'GET collections/501', { headers })).data.media
    .filter(({ favourite }: MediaItem) => favourite)
    .map(({ id }: MediaItem) => id);
const page = async (headers: Record<string, string>) => (await ask(app, 'GET menus/5/content', { headers })).data;

test('each customer has favourites of their own, the latest first on their page', async () => {
  const anna = await open({ email: 'anna@lumet.test' });
  const ben = await open({ email: 'ben@lumet.test' });
  const mark = (id: number, favourite: boolean) => ask(app, `POST media/${id}`, { headers: ben, data: { favourite } });
  expect([await marked(anna), await marked(ben), await marked({})]).toEqual([[602, 606], [], []]);
  expect(await page(ben)).toMatchObject([{ content: { title: 'No favourites yet' } }]);

  for (const id of [601, 603, 601, 608]) expect(await mark(id, true)).toEqual({});
  await mark(603, false);
  expect((await ask(app, 'GET media/608', { headers: ben })).data.favourite).toBe(true);
  expect(await page(ben)).toMatchObject([{ content: { items: [{ id: 'media-608' }, { id: 'media-601' }] } }]);
  expect(await marked(anna)).toEqual([602, 606]);

  expect((await mark(699, true)).error[0].code).toBe(404);
  expect((await ask(app, 'POST media/601', { data: { favourite: true } })).error[0].code).toBe(5142);
  expect(await ask(app, 'GET media/699')).toEqual({ data: null });
  expect(await ask(app, 'GET collections/599')).toEqual({ data: null });
});

test('what a guest has marked is kept when the guest signs in', async () => {
  const guest = await open({ guest: true });
  await ask(app, 'POST media/603', { headers: guest, data: { favourite: true } });
  const data = { username: 'anna@lumet.test', password: 'Lumet-2024' };
  const { sid } = (await ask(app, 'POST login', { headers: guest, data })).data.session;
  expect(await marked({ Authorization: sid })).toEqual([602, 603, 606]);
});

test('every recording that the pages show plays, under the name and length that they tell', async () => {
  const { media } = (await ask(app, 'GET collections/501')).data as { media: MediaItem[] };
  expect(media.map(({ id, title, duration }) => [`media-${id}`, title, duration])).toEqual(
    Object.values(recordings).map(({ id, title, duration }) => [id, title, duration]),
  );
  const look = async (address = '') => {
    const answer = await app.request(address, { method: 'HEAD' });
    const place = answer.headers.get('Location');
    return place ? `to ${place.split('?')[0]}` : (answer.headers.get('Content-Type') ?? answer.status);
  };
  const types = await Promise.all(media.map(({ url }) => look(url)));
  expect(types).toEqual(media.map(({ mime_type = 'to /files/audio/rain.wav' }) => mime_type));
  const pictures = media.flatMap((one) => [
    one.background_image_url,
    one.list_image_url,
    ...Object.values(one.image_urls!),
  ]);
  expect(new Set(await Promise.all(pictures.map(look)))).toEqual(new Set(['image/jpeg']));
});

test('a test changes a recording, and what a collection holds', async () => {
  await order(app, 'record', { kind: 'media', id: 601, patch: { mime_type: null, duration: 2 } });
  await order(app, 'record', { kind: 'collection', id: 502, patch: { media: [608, 601, 699] } });
  const { media } = (await ask(app, 'GET collections/502')).data;
  expect(media).toMatchObject([{ id: 608 }, { id: 601, duration: 2 }]);
  expect(media).toHaveLength(2);
  expect(media[1]).not.toHaveProperty('mime_type');
});
