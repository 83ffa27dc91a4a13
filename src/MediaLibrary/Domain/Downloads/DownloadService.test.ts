import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import type { DebugRecord } from '#/Core/Frame/Contracts/server';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { DownloadRepository } from '#/MediaLibrary/Data/Downloads/DownloadRepository';
import { DownloadStates, type DownloadItem } from '#/MediaLibrary/Data/Downloads/types';
import type { MediaId, MediaItem } from '#/MediaLibrary/types';
import { network } from '#/Platform/Device/fakes/network';
import { files } from '#/Platform/Files/fakes/files';
import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import { otherTabs } from '#/Platform/Storage/fakes/otherTabs';
import { DownloadService } from './DownloadService';

const { downloading, downloaded, pending, paused, error, not_downloaded } = DownloadStates;
const type = 'audio/mpeg';

/** The transfers under way, by address. */
const transfers = new Map<string, { answer(text: string): void; refuse(error: Error): void }>();
let told: Array<[DownloadItem['id'], number]>;
let debugRecords: DebugRecord[];
/** How the studio's server answers for a recording. */
let getMedia: jest.Mock<Promise<MediaItem>, [MediaId, boolean?]>;

/** The application as it is after each start. */
const open = async () => {
  const repository = new DownloadRepository(new StorageDataSource(), { getMedia, updateMedia: () => {} });
  const service = new DownloadService(repository, {
    send: (record) => (debugRecords.push(record), record),
  });
  service.setOnUpdate(({ id, status }) => told.push([id, status]));
  const list = await service.init();
  const states = () => list.value.map(({ id, status }) => [id, status]);
  return { service, list, states };
};

const stored = () => JSON.parse(keyValueStorage.entries.get(DownloadRepository.storageKey) ?? '[]');
const settle = () => waitTimeout(1);

beforeEach(() => {
  files.reset();
  keyValueStorage.reset();
  network.reset();
  otherTabs.clear();
  transfers.clear();
  told = [];
  debugRecords = [];
  getMedia = jest.fn().mockRejectedValue(new Error('Media is not found!'));
  files.downloader = (url) => new Promise((answer, refuse) => transfers.set(url, { answer, refuse }));
});
afterEach(() => jest.restoreAllMocks());

test('downloads run one after the other; after a restart those that were not done begin anew', async () => {
  const { service, states } = await open();
  for (const id of [1, 2, 3]) await service.download({ id, url: `/${id}`, type });
  expect(states()).toEqual([
    [1, downloading],
    [2, pending],
    [3, pending],
  ]);
  transfers.get('/1')!.answer('one');
  await settle();
  expect([...transfers.keys()]).toEqual(['/1', '/2']);
  expect(told).toContainEqual([1, downloaded]);
  expect(await service.getFile('1')).toBe('file:///cache/1.mp3');
  expect(stored().map(({ status }: DownloadItem) => status)).toEqual([downloaded, pending, pending]);

  transfers.clear();
  const next = await open();
  expect([...transfers.keys()]).toEqual(['/2']);
  expect(next.states()).toEqual([
    [1, downloaded],
    [2, downloading],
    [3, pending],
  ]);
});

test('removing the running one starts the next and leaves no file, even when it was about to be complete', async () => {
  const { service, states } = await open();
  await service.download({ id: 1, url: '/1', type });
  await service.download({ id: 2, url: '/2', type });
  transfers.get('/1')!.answer('one');
  await service.remove(1);
  expect(states()).toEqual([[2, downloading]]);
  expect(told).toContainEqual([2, downloading]);
  expect(told).toContainEqual([1, not_downloaded]);
  expect([...files.contents.keys()]).toEqual([]);
  expect(stored()).toHaveLength(1);
});

test('what is asked for again while it is being removed keeps its new file', async () => {
  const { service, states } = await open();
  await service.download({ id: 1, url: '/1', type });
  const removal = service.remove(1);
  const again = service.download({ id: 1, url: '/again', type });
  await Promise.all([removal, again]);
  transfers.get('/again')!.answer('new');
  await settle();
  expect(states()).toEqual([[1, downloaded]]);
  expect(await files.readText('file:///cache/1.mp3')).toBe('new');
  expect(told.at(-1)).toEqual([1, downloaded]);
});

test('two requests at once give one download', async () => {
  const { service, states } = await open();
  const fetch = jest.spyOn(globalThis, 'fetch');
  fetch.mockImplementation(async () => new Response(null, { headers: { 'content-type': type } }));
  const request = { id: 1, url: '/1' };
  const [first, second] = await Promise.all([service.download(request), service.download(request)]);
  expect(first).toBe(second);
  expect(states()).toEqual([[1, downloading]]);
  expect(fetch).toHaveBeenCalledTimes(1);
});

const answerHead = (told: string | number | null) => async () => {
  // A refusal that the browser hides.
  if (told === null) throw new TypeError('Failed to fetch');
  if (typeof told === 'number') return new Response(null, { status: told, headers: { 'content-type': 'text/xml' } });
  return new Response(null, { headers: { 'content-type': told } });
};

test.each([
  ['audio/wav', '/song.mp3', type, '1.wav'],
  ['application/octet-stream', '/Song.M4A?key=a.b', type, '1.m4a'],
  ['binary/octet-stream', '/files/7', 'video/mp4', '1.mp4'],
  [403, '/song.wav#t=5', undefined, '1.wav'],
  [405, '/files/7', type, '1.mp3'],
  [null, '/film.mp4', undefined, '1.mp4'],
])('a server that answers %s for %s gives the file all the same', async (told, url, mime_type, name) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(answerHead(told));
  const { service } = await open();
  const item = await service.download({ id: 1, url, mime_type });
  expect(item).toMatchObject({ status: downloading, uri: `file:///cache/${name}` });
  expect(item.type).toMatch(/audio|video/);
});

test.each([
  [404, true, 'The server refused the file with status 404'],
  [null, false, 'Failed to fetch'],
  ['text/html; charset=utf-8', true, 'No media type!'],
])('a file that is gone, or a missing connection, is told at once', async (told, isConnected, message) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(answerHead(told));
  network.set(isConnected);
  const { service, states } = await open();
  await expect(service.download({ id: 1, url: '/song.mp3', mime_type: type })).rejects.toThrow(message);
  expect(states()).toEqual([]);
});

const refusal = Object.assign(new Error('The server refused the file'), { status: 403 });

test.each([
  ['is loaded from its new address', '/new', refusal, ['/1', '/new'], downloaded],
  ['fails when it has no other', '/1', refusal, ['/1'], error],
  ['fails when the studio has deleted it', undefined, refusal, ['/1'], error],
  ['is not asked about when the connection was lost', '/new', new Error('Timeout'), ['/1'], error],
])('a waiting recording whose address has run out %s', async (_, download_url, failure, addresses, end) => {
  if (download_url) getMedia.mockImplementation(async (id) => ({ id, download_url }));
  const record = { id: 1, type, url: '/1', status: pending };
  keyValueStorage.entries.set(DownloadRepository.storageKey, JSON.stringify([record]));
  const { states } = await open();
  transfers.get('/1')!.refuse(failure);
  await settle();
  transfers.get('/new')?.answer('one');
  await settle();
  expect([[...transfers.keys()], states()]).toEqual([addresses, [[1, end]]]);
  expect(getMedia.mock.calls).toEqual(failure === refusal ? [[1, true]] : []);
  expect(stored()).toMatchObject([{ url: addresses.at(-1), status: end }]);
});

test('a new address that is refused as well is the last, until "Try again"', async () => {
  let signature = 0;
  getMedia.mockImplementation(async (id) => ({ id, download_url: `/${++signature}` }));
  const { service, states } = await open();
  await service.download({ id: 1, url: '/0', type });
  for (const address of ['/0', '/1']) {
    transfers.get(address)!.refuse(refusal);
    await settle();
  }
  expect([[...transfers.keys()], states()]).toEqual([['/0', '/1'], [[1, error]]]);
  await service.download({ id: 1, url: '/0', type });
  transfers.get('/1')!.refuse(refusal);
  await settle();
  transfers.get('/2')!.answer('one');
  await settle();
  expect(states()).toEqual([[1, downloaded]]);
});

test('a recording that has moved before its download begins is asked for where it is now', async () => {
  getMedia.mockImplementation(async (id) => ({ id, download_url: '/new.mp3' }));
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => answerHead(url === '/new.mp3' ? type : 404)());
  const { service } = await open();
  expect(await service.download({ id: 1, url: '/old.mp3' })).toMatchObject({ url: '/new.mp3', status: downloading });
});

test('downloads that wait while the application starts without a connection begin once there is one', async () => {
  const record = { id: 1, type, url: '/1', status: pending };
  keyValueStorage.entries.set(DownloadRepository.storageKey, JSON.stringify([record]));
  network.set(false);
  const { states } = await open();
  expect(states()).toEqual([[1, pending]]);
  network.set(true);
  expect(states()).toEqual([[1, downloading]]);
});

test('two tabs of a browser keep one list, and what is deleted in one stays deleted', async () => {
  const [first, second] = [await open(), await open()];
  const tell = async () => {
    otherTabs.emit();
    await settle();
  };
  await first.service.download({ id: 1, url: '/1', type });
  await second.service.download({ id: 2, url: '/2', type });
  expect(stored().map(({ id }: DownloadItem) => id)).toEqual([1, 2]);
  transfers.get('/1')!.answer('one');
  await settle();
  await tell();
  expect(second.states()).toEqual([
    [2, downloading],
    [1, downloaded],
  ]);

  await first.service.remove(2);
  told = [];
  await tell();
  expect(told).toContainEqual([2, not_downloaded]);
  transfers.get('/2')!.answer('two');
  await settle();
  expect([first.states(), second.states()]).toEqual([[[1, downloaded]], [[1, downloaded]]]);
  expect([stored().length, ...files.contents.keys()]).toEqual([1, 'file:///cache/1.mp3']);
});

test.each([
  ['a phone', new Error('write failed: ENOSPC (No space left on device)'), 'ERR_FILE_TOO_LARGE'],
  ['a browser', Object.assign(new Error(''), { name: 'QuotaExceededError' }), 'ERR_FILE_TOO_LARGE'],
  ['a server that refuses', new Error('status 404'), 'status 404'],
])('after a failure of %s the queue goes on, and "Try again" queues anew', async (_, failure, message) => {
  const { service, list, states } = await open();
  const item = await service.download({ id: 1, url: '/1', type });
  await service.download({ id: 2, url: '/2', type });
  transfers.get('/1')!.refuse(failure);
  await settle();
  expect(item).toMatchObject({ status: error, error: message });
  expect(stored()[0]).toEqual({ id: 1, type, date: item.date, url: '/1', uri: 'file:///cache/1.mp3', status: error });

  expect(await service.download({ id: 1, url: '/1' })).toBe(item);
  expect(states()[0]).toEqual([1, pending]);
  transfers.get('/2')!.answer('two');
  await settle();
  transfers.get('/1')!.answer('one');
  await settle();
  expect(list.value.map(({ status }) => status)).toEqual([downloaded, downloaded]);
});

test('a full device has room again after a removal', async () => {
  const { service, states } = await open();
  await service.download({ id: 1, url: '/1', type });
  transfers.get('/1')!.answer('one');
  await settle();
  jest.spyOn(keyValueStorage, 'set').mockImplementation(async (key, text) => {
    if (files.contents.size) throw new Error('database or disk is full');
    keyValueStorage.entries.set(key, text);
  });
  await service.remove(1);
  expect(states()).toEqual([]);
  expect(stored()).toEqual([]);
});

test('a removal that fails brings the download back as failed, at the end; "Try again" loads it', async () => {
  const { service, states } = await open();
  await service.download({ id: 1, url: '/1', type });
  await service.download({ id: 2, url: '/2', type });
  jest.spyOn(files, 'info').mockRejectedValueOnce(new Error('The disk is gone'));
  await service.remove(1);
  expect(states()).toEqual([
    [2, downloading],
    [1, error],
  ]);
  expect(told).toContainEqual([1, error]);
  await service.download({ id: 1, url: '/1' });
  expect(states()[1]).toEqual([1, pending]);
});

test('a finished download whose file the system has cleared is removed before it is played', async () => {
  keyValueStorage.entries.set(
    DownloadRepository.storageKey,
    JSON.stringify([1, 2].map((id) => ({ id, type, url: `/${id}`, uri: `file:///old/${id}.mp3`, status: downloaded }))),
  );
  files.put('file:///cache/2.mp3', 'two');
  const { service, states } = await open();
  // That the files cannot be read at the moment is no reason to remove a download.
  jest.spyOn(files, 'info').mockRejectedValueOnce(new Error('The database is blocked'));
  expect(await service.getFile(2)).toBe('file:///cache/2.mp3');
  expect(await service.getFile(1)).toBeUndefined();
  expect(states()).toEqual([[2, downloaded]]);
  expect(told).toContainEqual([1, not_downloaded]);
  expect(debugRecords).toMatchObject([
    { type: 'download_error', data: { error: { message: "Uri file:///cache/1.mp3 don't exist!" } } },
  ]);
});

test('a paused download waits for the customer, also after a restart', async () => {
  const first = await open();
  const item = await first.service.download({ id: 1, url: '/1', type });
  await item.pause();
  expect(item.status).toBe(paused);

  transfers.clear();
  const { service, list } = await open();
  expect(transfers.size).toBe(0);
  const end = (await service.getDownloadedItem(1)).value!.resume();
  transfers.get('/1')!.answer('one');
  await end;
  expect(list.value[0]).toMatchObject({ status: downloaded, uri: 'file:///cache/1.mp3' });
});

test('news of a transfer without a pause moves the progress before its end', async () => {
  let report!: (written: number, total: number) => void;
  const createTransfer = files.createTransfer.bind(files);
  jest.spyOn(files, 'createTransfer').mockImplementation((url, uri, onProgress) => {
    report = onProgress!;
    return createTransfer(url, uri);
  });
  const { service } = await open();
  const item = await service.download({ id: 1, url: '/1', type });
  const seen = new Set<number>();
  service.setOnUpdate(({ progress }) => seen.add(progress));
  jest.useFakeTimers();
  for (let written = 1; written <= 250; written++) {
    report(written, 1000);
    await jest.advanceTimersByTimeAsync(2);
  }
  jest.useRealTimers();
  expect(seen.size).toBeGreaterThan(1);
  expect(seen.size).toBeLessThan(10);
  report(0, -1);
  expect(item.progress).toBeGreaterThanOrEqual(0);
});

test('a list that cannot be read is reported, and read again with the next request', async () => {
  jest.spyOn(keyValueStorage, 'get').mockRejectedValueOnce(new Error('The storage is locked'));
  const { service, states } = await open();
  expect(debugRecords).toHaveLength(1);
  await service.download({ id: 1, url: '/1', type });
  expect(states()).toEqual([[1, downloading]]);
});
