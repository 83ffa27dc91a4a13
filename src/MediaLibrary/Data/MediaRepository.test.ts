import { createError, ServerError } from '#/Core/Data/Server/failures';
import { createTestSession } from '#/Core/Data/Session/testSession';
import { CacheDataSource } from '#/Core/Data/Storage/CacheDataSource';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { APIRequest, IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { network } from '#/Platform/Device/fakes/network';
import type { MediaId, MediaItem } from '../types';
import { DownloadStates } from './Downloads/types';
import { MediaRepository } from './MediaRepository';
import { OfflineCopies } from './OfflineCopies';

const mime_type = 'audio/mpeg';
const recordings: Record<string, MediaItem> = {
  1: { id: 1, title: 'Rain', url: 'https://server/rain', mime_type },
  2: { id: 2, title: 'Sea', url: 'https://server/sea', mime_type },
  3: { id: 3, title: 'Wind', url: 'https://server/wind', mime_type },
};
const collections: Record<string, object> = {
  10: { id: 10, title: 'Nature' },
  20: { id: 20, title: 'Empty' },
};

/** A studio with three recordings, two of them in a collection. `failure` is what all requests fail with. */
function setUp(cache = new CacheDataSource(), sid = 'guest') {
  const server: { failure?: Error; requests: string[] } = { requests: [] };
  const answer = (path: string) => {
    const [kind, id = ''] = path.split('/');
    if (kind === 'media') return { data: recordings[id] ? { ...recordings[id] } : null };
    const media = id === '10' ? { media: [{ ...recordings[1] }, { ...recordings[2] }] } : {};
    return { data: collections[id] ? { ...collections[id], ...media } : null };
  };
  const request = async <Answer>(name: string, give: () => Answer) => {
    server.requests.push(name);
    if (server.failure) throw server.failure;
    return give();
  };
  const api = {
    get: ({ path }: APIRequest) => request(path, () => answer(path)),
    post: ({ path, data }: APIRequest) => request(`${path} ${JSON.stringify(data)}`, () => ({})),
    batchGet: (requests: APIRequest[]) => {
      const respond = ({ path }: APIRequest) =>
        path.endsWith('/9') ? { error: [{ code: 404, message: `No ${path}` }] } : answer(path);
      return request(requests.map(({ path }) => path).join(), () => ({ responses: requests.map(respond) }));
    },
  } as unknown as IAPIHTTPDataSource;
  const configuration = { configuration: new Observable({}) } as unknown as IConfigurationRepository;
  const session = createTestSession(sid, cache);
  const repository = new MediaRepository(api, cache, configuration, session);
  const copyOf = (id: MediaId) => new OfflineCopies(cache, session).get(id);
  return { repository, server, cache, copyOf, session };
}

beforeEach(() => network.reset());

test('a recording of a loaded collection opens without a request, also by an id out of a link', async () => {
  const { repository, server } = setUp();
  const { value: collection } = await repository.getCollection('10');
  expect(await repository.getMedia('2')).toBe(collection.media[1]);
  expect((await repository.getMediaDetails('1')).value).toBe(collection.media[0]);
  expect((await repository.getCollection('10')).value).toBe(collection);
  expect([repository.getCollectionSync('10'), repository.getCollectionSync(10)]).toEqual([null, collection]);
  expect([repository.getMediaDetailsSync('1'), repository.getMediaDetailsSync(1)?.title]).toEqual([null, 'Rain']);
  expect(server.requests).toEqual(['collections/10']);

  await repository.getMedia(2, true);
  await repository.getMediaDetails(1, true);
  await repository.getCollection(20);
  expect(server.requests.slice(1)).toEqual(['media/2', 'media/1', 'collections/20']);
  expect(repository.getCollectionSync(20)?.media).toEqual([]);
});

test.each<[string, (repository: MediaRepository) => Promise<unknown>]>([
  ['Media is not found!', (repository) => repository.getMedia(7)],
  ['Media is not found!', (repository) => repository.getMediaDetails(7)],
  ['Collection is not found!', (repository) => repository.getCollection(7)],
  ['Media is not found!', (repository) => repository.getMediaDetails('')],
  ['Collection is not found!', (repository) => repository.getCollection('')],
  ['Media url is missing!', (repository) => repository.setMedia({ id: 7 })],
  ['No media/9', (repository) => repository.getMediaItems([9, 9])],
])('%s', async (message, load) => {
  const { repository } = setUp();
  await expect(load(repository)).rejects.toThrow(message);
  expect([repository.getPlayedMedia().value, repository.getMediaDetailsSync(7)]).toEqual([null, null]);
});

test('a recording of a type that only its file tells is asked for where it is by now', async () => {
  const { repository } = setUp();
  const ask = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    const isOld = url === 'https://server/old';
    return new Response(null, { status: isOld ? 403 : 200, headers: { 'content-type': mime_type } });
  });
  const settled = await repository.getMediaWithMimeType({ id: 1, url: 'https://server/old' });
  expect(settled).toMatchObject({ url: 'https://server/rain', mime_type });
  ask.mockResolvedValue(new Response(null, { status: 403 }));
  await expect(repository.getMediaWithMimeType({ id: 1, url: 'https://server/old' })).rejects.toThrow('403');
  ask.mockRestore();
});

test('a heart that the server takes while the collection loads is not taken back', async () => {
  let favourite = false;
  let send = () => {};
  const slow = {
    get: async () => {
      const data = { id: 10, media: [{ ...recordings[1], favourite }] };
      if (!favourite) await new Promise<void>((resolve) => (send = resolve));
      return { data };
    },
    post: async () => (favourite = true),
  } as unknown as IAPIHTTPDataSource;
  const cache = new CacheDataSource();
  const repository = new MediaRepository(slow, cache, {} as IConfigurationRepository, createTestSession('anna', cache));
  const load = repository.getCollection(10, true);
  await repository.addFavouriteMedia(1);
  send();
  expect((await load).value.media[0]!.favourite).toBe(true);
});

test('the next customer gets neither hearts nor recordings of the one before, who may listen on', async () => {
  const { repository, server, session, copyOf } = setUp();
  await repository.getCollection(10);
  await repository.setMedia(await repository.getMedia(1));
  await repository.addFavouriteMedia(1);
  server.requests.length = 0;
  session.setSID('anna');
  expect(repository.getPlayedMedia().value).toMatchObject({ id: 1, favourite: undefined, collection: undefined });
  expect(repository.getCollectionSync(10)).toBeNull();
  expect(copyOf(1)).toMatchObject({ title: 'Rain' });
  expect(copyOf(1)).not.toHaveProperty('favourite');

  // What follows the recording comes back as the next customer may hear it.
  await repository.getPlayedMedia().when((played) => !!played?.collection);
  await repository.getCollection(10);
  expect(server.requests).toEqual(['collections/10']);
});

test('a visitor without a session, whom a link has brought to a recording, finds its heart after the sign-in', async () => {
  const { repository, session } = setUp(undefined, '');
  await repository.setMedia(await repository.getMedia(3));
  await repository.getMediaDetails(3);
  recordings[3]!.favourite = true;
  session.setSID('anna');
  await repository.getPlayedMedia().when((played) => !!played?.favourite);
  expect((await repository.getMediaDetails(3)).value?.favourite).toBe(true);
  delete recordings[3]!.favourite;
});

test('several recordings come with one request, without those that fail, and are held until others are asked for', async () => {
  const { repository, server } = setUp();
  const titles = async (ids: MediaId[], force?: boolean) =>
    (await repository.getMediaItems(ids, force)).value.map(({ title }) => title);
  expect(await titles([3, 9, 7, 1], true)).toEqual(['Wind', 'Rain']);
  expect(await titles([3, 9, 7, 1])).toEqual(['Wind', 'Rain']);
  expect(await titles([])).toEqual([]);
  expect(server.requests).toEqual(['media/3,media/9,media/7,media/1']);
});

test.each<[string, MediaId, string[]]>([
  ['the one that plays, whose page is open', 1, ['page', 'collection', 'played', "played one's collection", 'device']],
  ['the one that plays, by an id out of a link', '1', ['played', 'device']],
  ['another one of the collection', 2, ['collection', "played one's collection", 'device']],
  ['one that is not held', 3, []],
])('a heart for %s', async (_, id, expected) => {
  const { repository, server, copyOf } = setUp();
  await repository.getCollection(10);
  await repository.getMediaDetails(1);
  await repository.setMedia({ ...(await repository.getMedia(1)), position: 5 });
  await expect(repository.addFavouriteMedia(id)).resolves.toBe(true);

  const played = repository.getPlayedMedia().value!;
  const isMarked = (media?: MediaItem | null) => isSameId(media?.id, id) && !!media?.favourite;
  const copies = {
    page: isMarked(repository.getMediaDetailsSync(1)),
    collection: repository.getCollectionSync(10)!.media.some(isMarked),
    played: isMarked(played),
    "played one's collection": played.collection!.media.some(isMarked),
    device: isMarked(copyOf(id)),
  };
  expect(Object.entries(copies).flatMap(([name, isChanged]) => (isChanged ? name : []))).toEqual(expected);
  expect(played).toMatchObject({ id: 1, position: 5, isCached: true });
  expect(copyOf(id)?.collection).toBeUndefined();

  server.failure = new Error('Please sign in again.');
  await expect(repository.removeFavouriteMedia(id)).rejects.toBe(server.failure);
  expect(isMarked(copyOf(id))).toBe(expected.length > 0);
});

test('what plays next is found with all that changed since the collection was loaded', async () => {
  const { repository } = setUp();
  await repository.getCollection(10);
  repository.updateMedia(2, { favourite: true });
  await repository.setMedia(await repository.getMedia(1));
  repository.updateMedia(2, { title: 'Ocean' });
  const { collection } = repository.getPlayedMedia().value!;
  expect(collection!.media[1]).toMatchObject({ favourite: true, title: 'Ocean' });
  expect([repository.getCollectionSync(10), collection!.media[1]!.collection]).toEqual([collection, collection]);

  await repository.getCollection(20);
  expect((await repository.getCollection(10)).value).toBe(collection);
  expect((await repository.getMedia(2)).title).toBe('Ocean');
});

const lost = createError(100100, 'Connection error');

test.each([
  ['a phone without a connection', false, lost],
  ['a connection that leads nowhere', true, lost],
  ['a server that does not answer', true, createError(-1, 'Request timeout')],
  ['a gateway in place of the server', true, createError(502)],
])('with %s the downloads are listed, and one opens', async (_, isConnected, failure) => {
  const { repository, cache } = setUp();
  await repository.setMedia({ ...recordings[1]!, collection: (await repository.getCollection(10)).value });
  repository.updateMediaDownloadState(1, DownloadStates.downloaded, 'file:///rain.mp3', 100);

  const later = setUp(cache);
  network.set(isConnected);
  later.server.failure = new ServerError(failure);
  expect((await later.repository.getMediaItems([3, 1])).value).toMatchObject([{ title: 'Rain' }]);
  expect((await later.repository.getMediaDetails('1')).value?.title).toBe('Rain');
  const { value: played } = await later.repository.setMedia(await later.repository.getMedia('1'));
  expect(played).toMatchObject({ downloadState: DownloadStates.downloaded, downloadedUrl: 'file:///rain.mp3' });
  expect(played).not.toHaveProperty('collection');

  await expect(later.repository.getMedia(3)).rejects.toBe(later.server.failure);
  later.server.failure = undefined;
  network.reset();
  expect((await later.repository.getMediaItems([3, 1], true)).value).toHaveLength(2);
});

test('what the server refuses is not taken from the device', async () => {
  const { repository, server } = setUp();
  await repository.setMedia(recordings[1]!);
  server.failure = new ServerError({ error: [{ code: 403, message: 'For members only' }] });
  await expect(repository.getMedia(1, true)).rejects.toThrow('For members only');
  await expect(repository.getMediaItems([1])).rejects.toThrow('For members only');
});

test('a download that has ended leaves no address', async () => {
  const { repository } = setUp();
  await repository.setMedia(recordings[1]!);
  repository.updateMediaDownloadState(1, DownloadStates.downloaded, 'file:///rain.mp3', 100);
  const { value } = repository.updateMediaDownloadState(1, DownloadStates.canceled);
  expect([value?.downloadState, value?.downloadedUrl, value?.progress]).toEqual([6, undefined, undefined]);
  expect(repository.clearPlayedMedia().value).toBeNull();
  expect(repository.updatePlayedMedia({ isPlaying: true }).value).toBeNull();
});
