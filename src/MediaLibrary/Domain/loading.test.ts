import type { IImagesRepository } from '#/Core/Frame/Contracts/images';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { liveCount } from '#/Core/Frame/Observables/ownership';
import type { IMediaRepository } from '../Data/types';
import type { MediaCollection, MediaId, MediaItem, MediaUser } from '../types';
import { GetCollectionUseCase } from './GetCollectionUseCase';
import { GetMediaDetailsUseCase } from './GetMediaDetailsUseCase';
import type { ICoordinator } from './types';

const picture = (name: string) => `https://lumet.test/${name}`;
const recordings = Array.from({ length: 4 }, (_, place) => ({
  id: place,
  background_image_url: picture(`row-${place}`),
}));
const collections: MediaCollection[] = [
  { id: 1, title: 'Mornings', author_image_url: picture('author'), media: recordings },
  { id: 2, title: 'Evenings', media: [] },
];
const anna: MediaUser = { id: 5, isAnonymous: false };
const guest: MediaUser = { id: 8, isAnonymous: true };
const isDone = ({ loading }: { loading: boolean }) => !loading;

function setUp(getPictures: () => Promise<unknown> = async () => []) {
  const collection = new Observable<MediaCollection>();
  const details = new Observable<MediaItem | null>(null);
  const user = new Observable<MediaUser | null>(guest);
  /** What the server was asked for. */
  const requests: string[] = [];
  const ask = async <T extends { id: MediaId }>(path: string, records: T[], id: MediaId): Promise<T> => {
    requests.push(`${path}/${id}`);
    const record = records.find((one) => one.id === Number(id));
    if (!record) throw new Error('Not found!');
    return { ...record };
  };
  const holds = (held: { id: MediaId } | null | undefined, id: MediaId) => isSameId(held?.id, id);
  const repository = {
    getCollectionSync: (id) => (collection.value?.id === id ? collection.value : null),
    async getCollection(id, force) {
      if (force || !holds(collection.value, id)) collection.next(await ask('collections', collections, id));
      return collection as Observable<MediaCollection>;
    },
    getMediaDetailsSync: (id) => (details.value?.id === id ? details.value : null),
    async getMediaDetails(id, force) {
      if (force || !holds(details.value, id)) details.next(await ask('media', recordings, id));
      return details;
    },
    getCollectionAssets: () => [picture('heart')],
    getPreloadTimeout: () => 20,
  } as Partial<IMediaRepository> as IMediaRepository;
  const downloadImages = jest.fn(getPictures);
  const images = { downloadImages } as unknown as IImagesRepository;
  const coordinator = { getMaxCountOfVisibleMediaRows: () => 2 } as ICoordinator;
  const createCollection = () =>
    new GetCollectionUseCase(repository, images, coordinator, { execute: async () => user });
  const createDetails = () => new GetMediaDetailsUseCase(repository, images);
  return { collection, details, user, requests, downloadImages, createCollection, createDetails, repository };
}

test.each([
  ['collection', 'createCollection', 1, 2],
  ['recording', 'createDetails', 1, 2],
] as const)('a %s stays on its screen while the repository goes on to others', async (_, create, id, other) => {
  const situation = setUp();
  const held = create === 'createCollection' ? situation.collection : situation.details;
  const screen = situation[create]();
  await screen.execute(id).when(isDone);
  expect(screen.state.value).toMatchObject({ loading: false, data: { id } });
  held.update({ title: 'Changed' });
  expect(screen.state.value.data?.title).toBe('Changed');

  await situation[create]().execute(other).when(isDone);
  expect(held.value?.id).toBe(other);
  expect(screen.state.value.data).toMatchObject({ id, title: 'Changed' });

  // The screen itself turns to the other one, and never shows the first in its place.
  const shown: unknown[] = [];
  screen.state.subscribe(({ data }) => shown.push(data?.id));
  const turned = screen.execute(other).when(isDone);
  await situation[create]().execute(id).when(isDone);
  await turned;
  expect(new Set(shown.slice(1))).toEqual(new Set([other]));

  const count = liveCount();
  await screen.execute(other, true).when(isDone);
  expect(liveCount()).toBe(count);
});

test('a text finds the record that is held under a number, without another request', async () => {
  const { requests, createCollection } = setUp();
  await createCollection().prepare(1);
  const { state } = createCollection();
  expect(state.value).toEqual({ loading: false });
  const screen = createCollection();
  expect(screen.execute('1').value).toMatchObject({ loading: true, data: null });
  await screen.state.when(isDone);
  expect(screen.state.value.data?.title).toBe('Mornings');
  expect(createCollection().execute(1).value.data?.title).toBe('Mornings');
  expect(requests).toEqual(['collections/1']);
});

test('a failed load keeps what is shown, and the next one begins without the failure', async () => {
  const { createCollection, repository } = setUp();
  const screen = createCollection();
  await screen.execute(1).when(isDone);
  const failure = jest.spyOn(repository, 'getCollection').mockRejectedValue(new Error('Connection error'));
  await screen.execute(1, true).when(isDone);
  expect(screen.state.value).toMatchObject({ data: { id: 1 }, error: { message: 'Connection error' } });
  failure.mockRestore();
  expect(screen.execute(1, true).value.error).toBeUndefined();
  await screen.state.when(isDone);
  expect(screen.state.value.error).toBeUndefined();
});

test('another customer gets the collection anew: the one that is shown now, and once', async () => {
  const { user, collection, requests, createCollection } = setUp();
  const screen = createCollection();
  await screen.execute(1).when(isDone);
  await screen.execute(2).when(isDone);
  requests.length = 0;
  user.next({ ...guest });
  expect(screen.state.value.loading).toBe(false);
  // The session ends, and the repositories give up what belonged to it.
  collection.next(undefined);
  expect(screen.state.value.data).toBeNull();
  user.next(null);
  user.next(anna);
  await screen.state.when(isDone);
  expect(requests).toEqual(['collections/2']);
});

test('without an account nothing is loaded', () => {
  const { repository, requests } = setUp();
  const screen = new GetCollectionUseCase(repository, {} as IImagesRepository, {} as ICoordinator);
  expect(screen.execute(1).value).toEqual({ loading: false, error: new Error('Unable to load user!') });
  expect(requests).toEqual([]);
});

test('a collection opens with the pictures that its first window shows', async () => {
  const { createCollection, downloadImages } = setUp();
  await createCollection().prepare(1);
  const pictures = ['author', undefined, 'heart', 'row-0', 'row-1'].map((name) => name && picture(name));
  expect(downloadImages.mock.calls).toEqual([[pictures, { preload: true }]]);
});

test.each([
  ['fails', () => Promise.reject(new Error('No picture'))],
  ['never comes', () => new Promise(() => {})],
])('a picture that %s keeps neither a collection nor a recording away', async (_, getPictures) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { createCollection, createDetails } = setUp(getPictures);
  await expect(createCollection().prepare(1)).resolves.toMatchObject({ value: { id: 1 } });
  await expect(createDetails().execute(1).when(isDone)).resolves.toMatchObject({ data: { id: 1 } });
  await expect(createCollection().prepare(9)).rejects.toThrow('Not found!');
});
