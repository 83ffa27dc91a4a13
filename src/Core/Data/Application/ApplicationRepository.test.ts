import type {
  APIFailure,
  APIResponse,
  ExceptionLog,
  IAPIHTTPDataSource,
  Interceptor,
} from '#/Core/Frame/Contracts/server';
import { files } from '#/Platform/Files/fakes/files';
import { APIHTTPDataSource } from '../Server/APIHTTPDataSource';
import { CacheDataSource } from '../Storage/CacheDataSource';
import { ApplicationRepository } from './ApplicationRepository';

let answer: Interceptor;
let cache: CacheDataSource;
let application: ApplicationRepository;

beforeEach(() => {
  files.reset();
  cache = new CacheDataSource();
  const addInterceptor = (interceptor: Interceptor) => {
    answer = interceptor;
    return () => {};
  };
  application = new ApplicationRepository(cache, { addInterceptor } as unknown as IAPIHTTPDataSource);
});

afterEach(() => jest.restoreAllMocks());

test('a module is listed once, whatever its spelling, and announced once', () => {
  const announced = jest.fn();
  application.getModules().subscribe(announced);
  application.registerModule('Tip');
  application.registerModule('tip');
  expect(announced.mock.calls).toEqual([[['application']], [['application', 'tip']]]);
});

test('a new version is announced until an answer comes without one, and again when it becomes a must', () => {
  const builds: Array<number | undefined> = [];
  application.getNewAppVersion().subscribe((version) => builds.push(version?.build));
  const version = (build: number, force_update: boolean): APIResponse => ({
    meta: { new_version: { build, force_update } },
  });
  const failure: APIFailure = { error: [{ message: 'No', code: 1 }] };
  for (const record of [version(1, false), version(2, false), version(3, true), failure, {}]) answer(record, true);
  expect(builds).toEqual([undefined, 1, 3, undefined]);
});

test('what is known of a new version holds until the server itself says otherwise', async () => {
  const api = new APIHTTPDataSource();
  const version = new ApplicationRepository(cache, api).getNewAppVersion();
  const fetch = jest.spyOn(globalThis, 'fetch');
  const ask = (respond: () => Promise<Response>) => {
    fetch.mockImplementationOnce(respond);
    return api.get({ path: 'user' }).catch(() => undefined);
  };
  const new_version = { build: 9, force_update: true };
  await ask(async () => Response.json({ meta: { new_version } }));
  await ask(() => Promise.reject(new TypeError('fetch failed')));
  await ask(async () => new Response('<h1>Bad gateway</h1>', { status: 502 }));
  await ask(async () => new Response('<title>Sign in to the hotel</title>'));
  expect(version.value).toEqual(new_version);
  await ask(async () => Response.json({ error: [{ code: 5142, message: 'Please sign in again.' }] }));
  expect(version.value).toBeNull();
});

test('fonts are downloaded, and registered by style also where that failed', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response(null, { headers: { 'content-type': 'application/vnd.ms-opentype' } }));
  files.downloader = (url) => {
    if (url.includes('bold')) throw new Error('Gone');
    return 'font';
  };
  const typeface = {
    name: 'Montserrat',
    stylesheet: 'https://fonts.test/a.css',
    light: 5,
    regular: 'https://fonts.test/regular',
    bold: 'https://fonts.test/bold',
  };
  const regular = 'file:///cache/cds_file_montserrat_regular.otf';
  expect(await application.preloadFonts([typeface])).toEqual([{ ...typeface, regular }]);

  const styles = ['montserrat_light', 'montserrat_regular', 'montserrat_bold'];
  expect(application.getFonts()).toEqual([...styles, 'Montserrat', 'montserrat']);
  expect(application.getFontFamily('Montserrat')).toEqual({
    light: 'montserrat_light',
    regular: 'montserrat_regular',
    bold: 'montserrat_bold',
  });
});

test('the core icons stand in where a start brings none', () => {
  expect(application.getIcons()).toBeUndefined();
  application.setInitParams();
  expect(application.getIcons()).toMatchObject({ name: 'icons', fileName: 'icons.ttf', file: expect.anything() });
  expect(application.getIcons()!.config.glyphs.length).toBeGreaterThan(0);
  const own = { ...application.getIcons()!, name: 'own' };
  application.setInitParams({ icons: own });
  expect(application.getIcons()).toBe(own);
});

test('reports that fail together are all kept, and those that come while others are sent stay', async () => {
  const report = (path: string): ExceptionLog => ({ path, exception: 1, message: 'No', body: null });
  await Promise.all([application.addExceptions([report('a')]), application.addExceptions([report('b')])]);
  const sent = await application.getExceptions();
  expect(sent).toEqual([report('a'), report('b')]);

  await application.addExceptions([report('a')]);
  await application.clearExceptions(sent);
  expect(await application.getExceptions()).toEqual([report('a')]);
  await application.clearExceptions(await application.getExceptions());
  expect(await application.getExceptions()).toEqual([]);
});
