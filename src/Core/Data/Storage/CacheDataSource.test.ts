import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { files } from '#/Platform/Files/fakes/files';
import { CacheDataSource } from './CacheDataSource';

const indexUri = 'file:///cache/json_cache.json';
const readIndex = (): Array<{ key: string; date: number; filename: string }> =>
  JSON.parse(files.contents.get(indexUri)?.text ?? '[]');
const fileOf = (key: string) =>
  `file:///cache/${readIndex().find((entry) => entry.key === JSON.stringify(key))?.filename}`;

/** The stand-ins answer at once, so one turn is enough for everything under way. */
const written = () => waitTimeout(0);

/** A new process that finds the files of the last one. */
const restart = async () => {
  await written();
  const cache = new CacheDataSource();
  await cache.preloadCache();
  return cache;
};

let cache: CacheDataSource;

beforeEach(() => {
  files.reset();
  cache = new CacheDataSource();
});

afterEach(() => jest.restoreAllMocks());

test('values written together all survive a restart, with their expiry', async () => {
  const start = Date.now();
  cache.updateCache('menu', { items: [1] }, 1000);
  cache.updateMany({ language: 'en', device: null });
  cache.getCache('unwritten', 'default');

  const next = await restart();
  expect(next.getCache('menu').data.value).toEqual({ items: [1] });
  expect(next.getCache('menu').expire - start).toBeLessThan(2000);
  expect(next.getCache('language').data.value).toBe('en');
  expect(next.getCache('language').expire - start).toBeGreaterThanOrEqual(2592000000);
  expect(next.getCache('device').data.value).toBeUndefined();
  expect(next.getCache('unwritten').data.value).toBeUndefined();
});

test('a key touched before the files are loaded keeps its value, a lost file counts as null', async () => {
  cache.updateMany({ language: 'en', configuration: 'stored', read: 'stored', lost: 'stored' });
  await written();
  files.contents.delete(fileOf('lost'));

  const next = new CacheDataSource();
  next.updateCache('language', 'de');
  next.getCache('read', 'default');
  const preloaded = next.preloadCache();
  next.updateCache('configuration', 'given');
  await preloaded;
  expect(next.getCache('language').data.value).toBe('de');
  expect(next.getCache('configuration').data.value).toBe('given');
  expect(next.getCache('read').data.value).toBe('default');
  expect(next.getCache('lost', 'default').data.value).toBeNull();
  expect((await restart()).getCache('configuration').data.value).toBe('given');
});

test('what is removed before or while the files are loaded does not come back', async () => {
  cache.updateMany({ before: 'stored', meanwhile: 'stored' });
  await written();

  const next = new CacheDataSource();
  next.updateCache('before', null);
  const read = files.readText.bind(files);
  const meanwhile = fileOf('meanwhile');
  jest.spyOn(files, 'readText').mockImplementation((uri) => {
    if (uri === meanwhile) {
      next.updateCache('meanwhile', 'new');
      next.updateCache('meanwhile', null);
    }
    return read(uri);
  });
  await next.preloadCache();
  expect(next.getCache('meanwhile').data.value).toBeNull();
  const last = await restart();
  expect(last.getCache('before').data.value).toBeUndefined();
  expect(last.getCache('meanwhile').data.value).toBeUndefined();
});

test('a burst of writes becomes one file with the last value, and later writes keep its name', async () => {
  const write = jest.spyOn(files, 'writeText');
  for (let i = 0; i <= 100; i++) cache.updateCache('position', i);
  await written();
  const uri = fileOf('position');
  expect(uri).toMatch(/\/[0-9a-f]{13}\.json$/);
  expect(write.mock.calls).toEqual([
    [indexUri, expect.any(String)],
    [uri, '100'],
  ]);

  cache.updateCache('position', 101);
  await written();
  expect(fileOf('position')).toBe(uri);
  expect(files.contents.get(uri)?.text).toBe('101');
});

test('the last value stands in the file also when an earlier write takes longer', async () => {
  const write = files.writeText.bind(files);
  let delay = 20;
  jest.spyOn(files, 'writeText').mockImplementation(async (uri, text) => {
    if (uri !== indexUri) await waitTimeout((delay -= 10));
    await write(uri, text);
  });
  cache.updateCache('key', 'first');
  await waitTimeout(5);
  cache.updateCache('key', 'second');
  cache.updateCache('key', 'third');
  await waitTimeout(50);
  expect(files.contents.get(fileOf('key'))?.text).toBe('"third"');
});

test('writing null removes the key once its observers have heard it', async () => {
  const heard: unknown[] = [];
  cache.updateCache<string | null>('key', 'value').subscribe((value) => heard.push(value));
  await written();
  cache.updateCache('key', null);
  expect(heard).toEqual(['value', null]);
  expect(cache.getCache('key', 'fresh').data.value).toBe('fresh');
  await written();
  expect([...files.contents.keys()]).toEqual([indexUri]);
  expect(readIndex()).toEqual([]);
});

test('what an observer writes when it hears null is the newer value', async () => {
  cache.updateCache<string | null>('key', 'old').subscribe((value) => {
    if (value === null) cache.updateCache('key', 'new');
  });
  cache.updateCache('key', null);
  expect(cache.getCache('key').data.value).toBe('new');
  expect((await restart()).getCache('key').data.value).toBe('new');
});

test.each<[string, () => unknown]>([
  ['written', () => cache.updateCache('key', 'next')],
  ['read with a default', () => cache.getCache('key', 'next')],
  ['read and then written', () => cache.getCache('key') && cache.updateCache('key', 'next')],
])('whoever follows a removed key goes on to hear of it when it is %s', (_, fill) => {
  const heard: unknown[] = [];
  cache.updateCache('key', 'value').subscribe((value) => heard.push(value));
  cache.updateMany({ key: null });
  fill();
  expect(heard).toEqual(['value', null, 'next']);
});

test('removing takes the file along, but leaves alone what is not in memory', async () => {
  cache.updateMany({ a: 1, b: 2 });
  await cache.removeCache('a');
  expect(cache.getCache('a').data.value).toBeUndefined();
  expect(readIndex().map(({ key }) => key)).toEqual(['"b"']);
  expect(files.contents.size).toBe(2);

  await new CacheDataSource().removeCache('b');
  expect(readIndex()).toHaveLength(1);
});

test.each(['not JSON', '{"key": "a"}', '[null]'])('an index of %s counts as empty', async (text) => {
  files.put(indexUri, text);
  expect((await cache.preloadCache()).size).toBe(0);
  cache.updateCache('key', 'value');
  expect((await restart()).getCache('key').data.value).toBe('value');
});

test('a write that fails is reported, and the next one does its work', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(files, 'writeText').mockRejectedValueOnce(new Error('No space'));
  cache.updateCache('key', 'first');
  await written();
  expect(warn).toHaveBeenCalledTimes(1);
  cache.updateCache('key', 'second');
  expect((await restart()).getCache('key').data.value).toBe('second');
});

test('session ids stay in memory', async () => {
  cache.updateMany({ sid: 's3cret', last_sid: 's3cret' });
  expect(cache.getCache('sid').data.value).toBe('s3cret');
  const next = await restart();
  expect(next.getCache('sid').data.value).toBeUndefined();
  expect(files.contents.size).toBe(0);
});
