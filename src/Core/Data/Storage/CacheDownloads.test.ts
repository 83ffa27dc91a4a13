import { files } from '#/Platform/Files/fakes/files';
import { CacheDataSource } from './CacheDataSource';

const indexUri = 'file:///cache/json_cache.json';
const source = 'https://fonts.test/a';

/** What the server says of its files, and which of them were loaded. */
let head: jest.SpyInstance;
let loaded: string[];
let cache: CacheDataSource;

const answerHead =
  (type?: string, status = 200) =>
  async () =>
    new Response(null, { status, headers: type ? { 'content-type': type } : {} });

beforeEach(() => {
  files.reset();
  loaded = [];
  files.downloader = (url) => {
    loaded.push(url);
    return `font of ${url}`;
  };
  head = jest.spyOn(globalThis, 'fetch').mockImplementation(answerHead('font/sfnt'));
  cache = new CacheDataSource();
});

afterEach(() => jest.restoreAllMocks());

test('the same source is loaded once, a new one takes its place', async () => {
  const [first, second] = await Promise.all([
    cache.download('Lato_regular', source),
    cache.download('Lato_regular', source),
  ]);
  expect(first).toEqual({
    key: 'Lato_regular',
    date: expect.any(Number),
    filename: 'file:///cache/cds_file_Lato_regular.ttf',
    data: source,
  });
  expect(second.filename).toBe(first.filename);
  await new CacheDataSource().download('Lato_regular', source);
  expect(loaded).toEqual([source]);

  await cache.download('Lato_regular', `${source}2`);
  expect(loaded).toEqual([source, `${source}2`]);
  expect(JSON.parse(await files.readText(indexUri))).toEqual([expect.objectContaining({ data: `${source}2` })]);
});

test('a key cannot lead out of the cache directory, and similar keys get their own files', async () => {
  const keys = ['../../x_regular', '..//../x_regular', '______x_regular'];
  const entries = await Promise.all(keys.map((key) => cache.download(key, source)));
  const names = entries.map(({ filename }) => filename as string);
  for (const name of names) expect(name).toMatch(/^file:\/\/\/cache\/[\w-]+\.ttf$/);
  expect(new Set(names).size).toBe(3);
  expect(names[2]).toBe('file:///cache/cds_file_______x_regular.ttf');
  for (const name of names) expect(files.contents.has(name)).toBe(true);
});

test.each([
  ['the file', () => (files.downloader = refuseOnce(files.downloader))],
  ['the question for its type', () => head.mockImplementationOnce(answerHead('text/html', 500))],
])('a server error for %s fails the download and leaves nothing behind', async (_of, refuse) => {
  refuse();
  await expect(cache.download('font', source)).rejects.toMatchObject({ status: 500 });
  expect(files.contents.size).toBe(0);
  expect((await cache.download('font', source)).filename).toBe('file:///cache/cds_file_font.ttf');
  expect(loaded).toEqual([source]);
});

function refuseOnce(then: typeof files.downloader): typeof files.downloader {
  return () => {
    files.downloader = then;
    throw Object.assign(new Error('Refused'), { status: 500 });
  };
}

test('a file that the platform has cleared is loaded again by the same call', async () => {
  const { filename } = await cache.download('font', source);
  files.contents.delete(filename as string);
  await cache.download('font', source);
  expect(files.contents.has(filename as string)).toBe(true);
  expect(loaded).toHaveLength(2);
});

test('a file is found again after the cache directory has moved', async () => {
  const { filename } = await cache.download('font', source);
  files.put(indexUri, (await files.readText(indexUri)).replaceAll('file:///cache/', 'file:///before-the-update/'));
  expect((await new CacheDataSource().download('font', source)).filename).toBe(filename);
  expect(await files.readText(indexUri)).toContain(filename);
  expect(loaded).toHaveLength(1);
});

test.each([
  ['application/vnd.ms-opentype', 'otf'],
  ['Image/PNG; charset=binary', 'png'],
])('a file of type %s gets the extension %s', async (type, extension) => {
  head.mockImplementation(answerHead(type));
  const overwrite = [{ key: 'application/vnd.ms-opentype', value: 'font/otf' }];
  expect((await cache.download('a', source, { overwrite })).filename).toBe(`file:///cache/cds_file_a.${extension}`);
});

test('packaged and local files come back as they are, failures as null in a list', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  head.mockImplementationOnce(answerHead()).mockImplementationOnce(answerHead('constructor'));
  const answers = await cache.downloadMany([
    { key: 'packaged', url: 7 },
    { key: 'local', url: 'file:///a.ttf' },
    { key: 'untyped', url: source },
    { key: 'unknown', url: source },
    { key: 'missing', url: undefined },
  ]);
  expect(answers.map((answer) => answer && answer.filename)).toEqual([7, 'file:///a.ttf', null, null, null]);
  expect(warn.mock.calls.map(([, error]) => (error as Error).message).toSorted()).toEqual([
    'Download link is missing!',
    'Invalid mime type!',
    'No mime type!',
  ]);
  expect(files.contents.size).toBe(0);
});
