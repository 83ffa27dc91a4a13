import { initHostApplication } from '#/Core';
import { CoreProviderFactory } from '#/Core/CoreProviderFactory';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { Provider } from '#/Core/Frame/Container/Provider';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType } from '#/Core/Frame/Contracts/localization';
import { IProfileRepositoryType } from '#/Core/Frame/Contracts/session';
import { IInitApplicationUseCaseType } from '#/Core/Frame/Contracts/startUp';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { network } from '#/Platform/Device/network';
import { push } from '#/Platform/Device/push';
import { files as memory } from '#/Platform/Files/fakes/files';
import { files } from '#/Platform/Files/files';
import { links } from '#/Platform/Links/links';
import { keyValueStorage as values } from '#/Platform/Storage/fakes/keyValueStorage';
import { keyValueStorage } from '#/Platform/Storage/keyValueStorage';
import { secureStore } from '#/Platform/Storage/secureStore';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { order, read } from '../testClient';

// The core as it is joined in the application, every class a real one, started again and again on one device.

const app = createApp();
const settings = { api_url: 'http://localhost', namespace: 'client', application_token: APPLICATION_TOKEN };
const configure = (changes: object = {}) => ({
  brand_name: 'Built in',
  application: { settings: { ...settings, ...changes } },
});

let isOnline: boolean;

/** A new process on the same device. */
async function start({ state, payload }: ModuleOptions = {}): Promise<void> {
  Application.providers.set(CoreConfig.provider, {
    factory: () => CoreProviderFactory.create(),
    provider: CoreProviderFactory.create(),
  });
  await initHostApplication({ state: { configuration: configure(), ...state }, payload: { ...payload } });
}

const received = (path: string) => read(app, `requests?path=${path}`);

const brand = () => fromCore(IConfigurationRepositoryType).configuration.value.brand_name;

/** How many requests wait for their answer. */
let underWay = 0;

/** Until the answers have come that no start waits for. */
async function settle(): Promise<void> {
  do await waitTimeout(20);
  while (underWay > 0);
}

beforeAll(() => {
  jest.useRealTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    if (!isOnline) throw new TypeError('Network request failed');
    underWay++;
    // Nothing on the device takes as long as the way to the server.
    await waitTimeout(10);
    return Promise.resolve(app.request(url as string, init)).finally(() => underWay--);
  });
  jest
    .spyOn(network, 'get')
    .mockImplementation(async () => ({ connected: isOnline, type: isOnline ? 'wifi' : 'none' }));
  for (const name of ['readText', 'toMemory', 'writeText', 'info', 'remove'] as const) {
    jest.spyOn(files, name).mockImplementation(memory[name].bind(memory) as () => Promise<any>);
  }
  jest.spyOn(files, 'download').mockImplementation(async (_, toUri) => {
    const uri = toUri('image/png');
    memory.put(uri, 'picture', { type: 'image/png' });
    return uri;
  });
  for (const name of ['get', 'set', 'remove'] as const) {
    jest.spyOn(keyValueStorage, name).mockImplementation(values[name].bind(values) as () => Promise<any>);
  }
  jest.spyOn(push, 'configure').mockImplementation();
});

beforeEach(async () => {
  // What the last test has begun must not meet the emptied device.
  await settle();
  isOnline = true;
  memory.reset();
  values.reset();
  await order(app, 'reset');
});

type Situation = 'online' | 'offline' | 'the region is gone';
type Outcome = [requests: number, atTheEnd: string, later: string];

const outcomes: Array<[device: string, options: ModuleOptions, outcomes: Record<Situation, Outcome>]> = [
  [
    'remembers nothing',
    {},
    {
      online: [1, 'Today', 'Today'],
      offline: [0, 'Built in', 'Built in'],
      'the region is gone': [2, 'Today', 'Today'],
    },
  ],
  [
    'remembers this server',
    {},
    {
      online: [1, 'Yesterday', 'Today'],
      offline: [0, 'Yesterday', 'Yesterday'],
      'the region is gone': [2, 'Yesterday', 'Today'],
    },
  ],
  [
    'remembers another server',
    { state: { configuration: configure({ api_url: 'http://127.0.0.1' }) } },
    {
      online: [1, 'Today', 'Today'],
      offline: [0, 'Built in', 'Built in'],
      'the region is gone': [2, 'Today', 'Today'],
    },
  ],
  [
    'has a host that configures it',
    { payload: { disable_fetch_configuration: true } },
    {
      online: [0, 'Built in', 'Built in'],
      offline: [0, 'Built in', 'Built in'],
      'the region is gone': [0, 'Built in', 'Built in'],
    },
  ],
];

const cases = outcomes.flatMap(([device, options, expected]) =>
  Object.entries(expected).map(([situation, outcome]) => [device, situation, options, outcome] as const),
);

test.each(cases)('a device that %s, %s', async (device, situation, options, expected) => {
  await order(app, 'config', { brand_name: 'Yesterday' });
  await start();
  await settle();
  if (device === 'remembers nothing') memory.reset();
  await order(app, 'config', { brand_name: 'Today' });
  isOnline = situation !== 'offline';
  if (situation === 'the region is gone') {
    await order(app, 'rule', { path: 'configuration', error: { code: 5141, message: 'Please choose again.' } });
  }
  const before = (await received('configuration')).length;

  await start(options);
  expect(fromCore(IInitApplicationUseCaseType).getIsInitialed()).toBe(true);
  const atTheEnd = brand();
  await settle();
  expect([(await received('configuration')).length - before, atTheEnd, brand()]).toEqual(expected);
  expect(fromCore(IProfileRepositoryType).getProfile().value).toBe(expected[0] === 2 ? '' : 'uk');
});

test('a further run asks only for what is missing, and shows nothing older on its way', async () => {
  isOnline = false;
  await start();
  const useCase = fromCore(IInitApplicationUseCaseType);
  expect([useCase.getIsInitialed(), brand()]).toEqual([false, 'Built in']);

  isOnline = true;
  await useCase.execute({ force: true });
  expect([useCase.getIsInitialed(), brand()]).toEqual([true, 'Lumet']);
  const brands: unknown[] = [];
  fromCore(IConfigurationRepositoryType).configuration.subscribe((tree) => brands.push(tree.brand_name));
  await useCase.execute({ force: true });
  expect(new Set(brands)).toEqual(new Set(['Lumet']));
  expect(await received('configuration')).toHaveLength(1);
  expect(await received('profiles')).toHaveLength(1);
});

test('a customer without a region starts offline with what the device remembers', async () => {
  await order(app, 'record', { kind: 'profile', id: 'au', patch: { title: 'Australia' } });
  await start();
  await settle();
  isOnline = false;
  await start();
  expect([fromCore(IInitApplicationUseCaseType).getIsInitialed(), brand()]).toEqual([true, 'Lumet']);
});

test('the first question for the configuration says all that is known of the customer', async () => {
  await order(app, 'record', { kind: 'profile', id: 'au', patch: { title: 'Australia' } });
  await start();
  expect(fromCore(IProfileRepositoryType).getProfile().value).toBe('');
  fromCore(IProfileRepositoryType).setProfileKeyword('au');
  fromCore(ILocalizationRepositoryType).setLanguage('de');
  await settle();

  jest.spyOn(links, 'getLaunchUrl').mockResolvedValueOnce('lumet://home?qv_payload[behavior]=spring');
  await start({ state: { sid: 'sid-of-anna', application_build: 2100 } });
  await settle();
  expect((await received('configuration')).at(-1).headers).toMatchObject({
    authorization: 'sid-of-anna',
    'x-client-behavior': 'spring',
    'x-client-build': '2100',
    'x-client-language': 'de',
    'x-client-profile': 'au',
  });
});

test('every request of a start carries the stored session id, however slow the secure store is', async () => {
  jest.spyOn(secureStore, 'get').mockImplementationOnce(async () => {
    await waitTimeout(300);
    return 'sid-of-anna';
  });
  await start();
  await settle();
  const senders = (await received('')).map(({ headers }) => headers.authorization);
  expect(new Set(senders)).toEqual(new Set(['sid-of-anna']));
});

test('the customer keeps the language, unless the host knows better', async () => {
  await start();
  const language = () => fromCore(ILocalizationRepositoryType).getLanguage().value;
  expect(language()).toBe('en');
  fromCore(ILocalizationRepositoryType).setLanguage('de');
  await start();
  expect(language()).toBe('de');
  await start({ state: { language: 'fr' } });
  expect(language()).toBe('fr');
  Application.updateState({ language: 'es' });
  expect(language()).toBe('es');
});

test('a host that starts the core is told why there is none', async () => {
  const bare = new Provider(Application.providers, CoreConfig.provider);
  Application.providers.set(CoreConfig.provider, { factory: () => bare });
  await expect(initHostApplication()).rejects.toThrow('Init application use case is not found!');
});
