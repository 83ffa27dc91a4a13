import { links } from '#/Platform/Links/fakes/links';
import type { InitParams } from '../Contracts/application';
import type { CurrentRouteParams } from '../Contracts/navigation';
import type { Profile } from '../Contracts/session';
import { Observable } from '../Observables/Observable';
import { liveCount } from '../Observables/ownership';
import { InitApplicationUseCase } from './InitApplicationUseCase';

const routes = new Set<(current: CurrentRouteParams) => void>();
const sent: string[] = [];
const behaviors: string[] = [];
/** The server's answer to the question for regions. */
let regions: () => Promise<Profile[]>;

/** What was asked of the stand-ins, in this order, and what of it fails or never ends. */
const calls: string[] = [];
let failing: string | undefined;
let hanging: string | undefined;
/** Ends what hangs. */
let arrive: () => void;

/** Whatever is not told here is done at once, without an answer. */
const standIn = (members: object = {}): any =>
  new Proxy(members, { get: (target, name) => Reflect.get(target, name) ?? note(String(name)) });

const note = (name: string) => async () => {
  calls.push(name);
  if (name === failing) throw new Error('failed');
  if (name === hanging) await new Promise<void>((resolve) => (arrive = resolve));
};

function makeStart(): InitApplicationUseCase {
  const profile = new Observable('');
  const hostLanguage = new Observable<string>();
  const hostProfile = new Observable<string>();
  return new InitApplicationUseCase(
    standIn({
      configuration: new Observable({}),
      isLoadedConfiguration: new Observable(false),
      getNamespace: () => 'client',
      getFonts: async () => [],
      getImages: () => [],
      getCachedConfiguration: () => undefined,
      getDefaultConfiguration: () => new Observable({}),
      getBehaviorFromStorage: async () => behaviors.at(-1),
      setBehavior: async (behavior: string) => behaviors.push(behavior),
    }),
    standIn(),
    standIn(),
    standIn(),
    standIn({
      execute: async () => {
        calls.push('getProfiles');
        return new Observable(await regions());
      },
    }),
    { execute: () => profile },
    standIn(),
    standIn(),
    standIn({ getProfile: () => profile, getCachedProfile: () => hostProfile }),
    standIn(),
    standIn({
      onRouteChange: (callback: () => void) => {
        routes.add(callback);
        return () => routes.delete(callback);
      },
      getBehaviorFromURL: (url: string) => new URL(url).searchParams.get('behavior'),
    }),
    standIn({ getDisableFetchConfiguration: () => false }),
    standIn({
      getDefaultLanguage: () => hostLanguage,
      getLanguage: () => new Observable('en'),
    }),
    standIn({
      getLastSendedScreenEvent: () => ({ path: sent.at(-1) }),
      sendScreenEvent: async ({ path }: CurrentRouteParams) => sent.push(path),
    }),
    standIn(),
    standIn({ init: note('events') }),
    standIn(),
    standIn(),
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  links.reset();
  routes.clear();
  sent.length = behaviors.length = calls.length = 0;
  failing = hanging = undefined;
  regions = async () => [];
});

test('a run that fails says so by its state alone, and can be tried again without following anything twice', async () => {
  const start = makeStart();
  regions = () => Promise.reject(new Error('Connection error'));
  await expect(start.execute({ analytics: true })).resolves.toBe(true);
  expect([start.getIsInitialed(), start.getIsInitializing().value]).toEqual([false, false]);

  regions = async () => [];
  await start.execute({ analytics: true });
  expect(start.getIsInitialed()).toBe(true);
  const count = () => [liveCount(), links.listenerCount, routes.size];
  const before = count();
  await start.execute({ analytics: true, force: true });
  expect(count()).toEqual(before);
  expect(before.slice(1)).toEqual([1, 1]);
});

test('a call during a run waits for its end; only `force` begins another one', async () => {
  const start = makeStart();
  const isRunning: boolean[] = [];
  start.getIsInitializing().subscribe((value) => isRunning.push(value));
  const countQuestions = () => calls.filter((name) => name === 'getProfiles').length;
  const call = (params?: InitParams) => start.execute(params).then(countQuestions);
  expect(await Promise.all([call(), call(), call({ force: true }), call()])).toEqual([1, 1, 2, 1]);
  expect(await call()).toBe(2);
  expect(isRunning).toEqual([false, true, false, true, false]);
});

test('the settings follow the newest link, in later runs too, and no address that a sign-in returns to', async () => {
  const start = makeStart();
  links.launchUrl = 'lumet://home?behavior=spring';
  await start.execute();
  expect(behaviors).toEqual(['spring']);
  links.emit('lumet://home?behavior=summer');
  links.emit('lumet://oauthredirect?behavior=forged');
  links.emit('lumet://stripe-redirect?behavior=forged');
  await start.execute({ force: true });
  expect(new Set(behaviors)).toEqual(new Set(['spring', 'summer']));
  expect(behaviors.at(-1)).toBe('summer');
});

test('a text that is too long for a header changes nothing, be it in a link or stored by an earlier version', async () => {
  const long = 'x'.repeat(1001);
  behaviors.push('spring');
  links.launchUrl = `lumet://home?behavior=${long}`;
  const start = makeStart();
  await start.execute();
  links.emit(`lumet://home?behavior=${long}`);
  expect(behaviors).toEqual(['spring', 'spring']);

  behaviors.push(long);
  await start.execute({ force: true });
  expect(behaviors).toEqual(['spring', 'spring', long]);
  links.emit(`lumet://home?behavior=${long.slice(1)}`);
  expect(behaviors).toHaveLength(4);
});

test('each change of path is one screen event', async () => {
  const start = makeStart();
  await start.execute();
  expect(routes.size).toBe(0);
  await start.execute({ force: true, analytics: true });
  const visit = (path: string) => routes.forEach((callback) => callback({ route: 'media', params: {}, path }));
  for (const path of ['', 'media?id=1', 'media?id=1', 'media?id=2']) visit(path);
  expect(sent).toEqual([]);
  jest.advanceTimersByTime(100);
  visit('media?id=2');
  jest.advanceTimersByTime(100);
  expect(sent).toEqual(['media?id=1', 'media?id=2']);

  // The menu changes while a page opens, which reports itself at once.
  visit('media?id=2');
  visit('menu?id=3');
  sent.push('menu?id=3');
  jest.advanceTimersByTime(100);
  expect(sent.slice(2)).toEqual(['menu?id=3']);
});

test('each step builds on those before: the server is asked in the language and for the region of the customer', async () => {
  const steps = [
    'setDefaultConfiguration',
    'getStorageLanguage',
    'preloadCache',
    'getCachedImages',
    'getCookieSettings',
    'init',
    'enabledAnalytics',
    'getProfileFromStorage',
    'getProfiles',
    'loadConfiguration',
    'downloadImages',
    'events',
    'preloadFonts',
    'attachFonts',
    'preload',
  ];
  await makeStart().execute({ analytics: true });
  expect(calls.filter((call) => steps.includes(call))).toEqual(steps);
});

test.each<[failing: string, isInitialed: boolean, reports: number]>([
  ['getStorageLanguage', true, 1],
  ['preloadCache', true, 1],
  ['getCachedImages', true, 1],
  ['getCookieSettings', true, 1],
  ['getProfileFromStorage', false, 1],
  ['loadConfiguration', true, 0],
  ['downloadImages', true, 0],
  ['attachFonts', true, 1],
  ['events', false, 1],
  ['preload', true, 0],
])('when %s fails, the start has come to its end: %s', async (name, isInitialed, reports) => {
  failing = name;
  const start = makeStart();
  await start.execute();
  expect([start.getIsInitialed(), start.getIsInitializing().value]).toEqual([isInitialed, false]);
  expect(calls.filter((call) => call === 'send')).toHaveLength(reports);
});

test.each(['downloadImages', 'preloadFonts'])('when %s never ends, the start waits for a while only', async (name) => {
  hanging = name;
  const start = makeStart();
  void start.execute();
  await jest.advanceTimersByTimeAsync(14_999);
  expect(start.getIsInitialed()).toBe(false);
  await jest.advanceTimersByTimeAsync(1);
  expect(start.getIsInitialed()).toBe(true);
});

test('fonts that come after the start has gone on reach the views that are drawn already', async () => {
  hanging = 'preloadFonts';
  void makeStart().execute();
  await jest.advanceTimersByTimeAsync(15_000);
  calls.length = 0;
  arrive();
  await jest.advanceTimersByTimeAsync(0);
  expect(calls).toEqual(['attachFonts', 'loadConfigurationFonts', 'setConfiguration']);
});

test('one font that is missing takes no weight from the texts of the others', async () => {
  failing = 'attachFonts';
  await makeStart().execute();
  expect(calls).toContain('loadConfigurationFonts');
});
