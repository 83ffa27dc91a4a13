import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { DownloadRepository } from '#/MediaLibrary/Data/Downloads/DownloadRepository';
import { DownloadStates } from '#/MediaLibrary/Data/Downloads/types';
import type { IMediaRepository } from '#/MediaLibrary/Data/types';
import type { MediaId, MediaItem } from '#/MediaLibrary/types';
import { files } from '#/Platform/Files/fakes/files';
import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import { GetDownloadsUseCase } from './GetDownloadsUseCase';

const type = 'audio/mpeg';
const tags: Record<string, string[] | undefined> = { 1: ['b', 'a'], 2: ['a', '10'], 3: ['9', '__proto__'], 4: [] };

const create = () => {
  const mediaItems = new Observable<MediaItem[]>([]);
  const getMediaItems = jest.fn(async (ids: readonly MediaId[]) => {
    await waitTimeout(1);
    return mediaItems.next(ids.map((id) => ({ id, tags: tags[id] })));
  });
  const media = {
    getMediaItems,
    getDownloadsLocalization: () => ({}),
  } as Partial<IMediaRepository> as IMediaRepository;
  const downloads = new DownloadRepository(new StorageDataSource(), media);
  return { useCase: new GetDownloadsUseCase(media, downloads), downloads, getMediaItems };
};

/** However long a busy machine takes. */
const until = async (isMet: () => boolean) => {
  while (!isMet()) await waitTimeout(1);
};

beforeEach(() => {
  files.reset();
  keyValueStorage.reset();
});
afterEach(() => jest.restoreAllMocks());

test('the sections follow the tags in their order, numbers first and untagged recordings last', async () => {
  const { useCase, downloads } = create();
  for (const id of [4, 1, 2, 3]) await downloads.download({ id, url: `/${id}`, type });
  const { value: sections } = await useCase.execute();
  expect(sections.map(({ title, items }) => [title, ...items.map(({ id }) => id)])).toEqual([
    ['9', 3],
    ['10', 2],
    ['b', 1],
    ['a', 1, 2],
    ['__proto__', 3],
    ['Others', 4],
  ]);
  expect(sections.at(-1)).toMatchObject({ id: 'other', items: [{ downloadState: DownloadStates.pending }] });
});

test('a download shows its states without a further request, and nothing is asked for an instance that has gone', async () => {
  let report!: (written: number, total: number) => void;
  let complete!: (isComplete: boolean) => void;
  const transfer = { start: () => new Promise<boolean>((resolve) => (complete = resolve)), cancel: async () => {} };
  jest.spyOn(files, 'createTransfer').mockImplementation((_url, _uri, onProgress) => {
    report = onProgress!;
    return { ...transfer, resume: transfer.start, pause: transfer.cancel };
  });
  const { useCase, downloads, getMediaItems } = create();
  const sections = await useCase.execute();
  expect(sections.value).toEqual([]);
  getMediaItems.mockClear();
  const states: unknown[] = [];
  sections.subscribe(([section]) => states.push(section?.items[0]?.downloadState));

  const item = await downloads.download({ id: 4, url: '/4', type });
  const end = item.start();
  await until(() => states.at(-1) === DownloadStates.downloading);
  for (let written = 1; written < 100; written++) report(written, 100);
  await until(() => item.progress === 99);
  complete(true);
  await end;
  expect(states.at(-1)).toBe(DownloadStates.downloaded);
  expect(getMediaItems.mock.calls).toEqual([[[4]]]);

  useCase.onDestroy();
  await downloads.download({ id: 1, url: '/1', type });
  await waitTimeout(5);
  expect(getMediaItems).toHaveBeenCalledTimes(1);
});

test('downloads that come or go while the recordings load are asked for afterwards, also after a failure', async () => {
  const { useCase, downloads, getMediaItems } = create();
  const sections = await useCase.execute();
  const shown = () =>
    [...new Set(sections.value.flatMap(({ items }) => items.map(({ id }) => `${id}`)))].toSorted().join();
  await downloads.download({ id: 1, url: '/1', type });
  await downloads.download({ id: 2, url: '/2', type });
  await until(() => shown() === '1,2');

  const failure = Promise.reject(new Error('The server is away'));
  getMediaItems.mockReturnValueOnce(failure);
  await downloads.download({ id: 3, url: '/3', type });
  await expect(failure).rejects.toThrow('away');
  expect(getMediaItems).toHaveBeenLastCalledWith([1, 2, 3]);
  expect(shown()).toBe('1,2');
  await (await downloads.getDownloadedItem(1)).value!.remove();
  await until(() => shown() === '2,3');

  // The others are known: the server is not asked, which may be away.
  const { length } = getMediaItems.mock.calls;
  await (await downloads.getDownloadedItem(2)).value!.remove();
  expect([shown(), getMediaItems.mock.calls.length]).toEqual(['3', length]);
});
