const mockKeychain = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockKeychain.set(key, value),
  deleteItemAsync: async (key: string) => void mockKeychain.delete(key),
}));
// The phone's own store, so that its rules count here. With the file's ending its name does not lead to the stand-in.
jest.mock('#/Platform/Storage/keyValueStorage.ts', () =>
  jest.requireActual('#/Platform/Storage/fakes/keyValueStorage'),
);
jest.mock('#/Platform/Storage/secureStore', () => jest.requireActual('#/Platform/Storage/secureStore.ts'));

import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { files } from '#/Platform/Files/fakes/files';
import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import { otherTabs } from '#/Platform/Storage/fakes/otherTabs';
import { APIHTTPDataSource } from '../Server/APIHTTPDataSource';
import { SessionEnded } from '../Server/failures';
import { LegacyAPIHTTPDataSource } from '../Server/LegacyAPIHTTPDataSource';
import { CacheDataSource } from '../Storage/CacheDataSource';
import { StorageDataSource } from '../Storage/StorageDataSource';
import { AuthRepository } from './AuthRepository';
import { ProfileRepository } from './ProfileRepository';
import { SetSIDTokenUseCase } from './SetSIDTokenUseCase';

/** A new process on the same device, which the host may start with a state. */
function start(state: Record<string, unknown> = {}) {
  const [cache, storage] = [new CacheDataSource(), new StorageDataSource()];
  const api = new APIHTTPDataSource();
  const legacyApi = new LegacyAPIHTTPDataSource(api);
  cache.updateMany(state);
  const auth = new AuthRepository(storage, api, legacyApi, cache);
  const profiles = new ProfileRepository(cache, api, legacyApi, storage);
  const sent = () => [api.configuration, legacyApi.configuration];
  return { cache, storage, api, auth, profiles, sent };
}

/** The stand-ins answer at once, so one turn is enough for everything under way. */
const settled = () => waitTimeout(0);

beforeEach(() => {
  mockKeychain.clear();
  keyValueStorage.reset();
  files.reset();
  otherTabs.clear();
});

afterEach(() => jest.restoreAllMocks());

test('a customer stays signed in, and the session id lies in the keychain alone', async () => {
  const first = start();
  first.auth.setSID('s3cret');
  first.auth.setLastSID('s3cret-before');
  expect(first.sent()).toMatchObject(Array(2).fill({ sid: 's3cret', lastSid: 's3cret-before' }));
  await settled();
  expect(JSON.stringify([...files.contents, ...keyValueStorage.entries])).not.toContain('s3cret');

  const next = start();
  await next.cache.preloadCache();
  await settled();
  expect(next.auth.getSID().value).toBe('s3cret');
  expect(next.sent()).toMatchObject([{ sid: 's3cret' }, { sid: 's3cret' }]);

  // The keychain outlives the application, the ordinary storage does not.
  keyValueStorage.reset();
  const reinstalled = start();
  await settled();
  expect(reinstalled.auth.getSID().value).toBeUndefined();
});

test('a session of the host wins over the stored one', async () => {
  start().auth.setSID('stored');
  await settled();
  const { auth, cache, sent } = start({ sid: 'given' });
  await settled();
  expect(sent()).toMatchObject([{ sid: 'given' }, { sid: 'given' }]);
  cache.updateCache('sid', 'changed');
  expect(auth.getSID().value).toBe('changed');
  expect(sent()).toMatchObject([{ sid: 'changed' }, { sid: 'changed' }]);
});

test.each<[string, Record<string, unknown>, (tab: ReturnType<typeof start>) => unknown, string]>([
  ['begun in an earlier run goes over', {}, () => undefined, 'ben'],
  ['begun here goes over', { sid: 'given' }, ({ auth }) => auth.setSID('carl'), 'ben'],
  ['given by the host stays', { sid: 'given' }, () => undefined, 'given'],
  ['changed by the host stays', {}, ({ auth }) => new SetSIDTokenUseCase(auth).execute('given'), 'given'],
  [
    'refused by the store stays',
    {},
    ({ auth, storage }) => {
      jest.spyOn(console, 'warn').mockImplementation();
      jest.spyOn(storage, 'set').mockRejectedValue(new Error('Full'));
      auth.setSID('carl');
    },
    'carl',
  ],
])('when another tab signs in, a session %s', async (_, state, begin, expected) => {
  start().auth.setSID('anna');
  await settled();
  const [tab, other] = [start(state), start()];
  await settled();
  begin(tab);
  await settled();
  other.auth.setSID('ben');
  otherTabs.emit();
  await settled();
  expect(tab.auth.getSID().value).toBe(expected);
  expect(tab.sent()).toMatchObject(Array(2).fill({ sid: expected }));
  expect(other.auth.getSID().value).toBe('ben');
});

test('who signs out while the stored session is read stays signed out', async () => {
  start().auth.setSID('stored');
  await settled();
  const { auth, sent } = start();
  auth.setSID('');
  await settled();
  expect(auth.getSID().value).toBe('');
  expect(sent()).toMatchObject([{ sid: '' }, { sid: '' }]);
  const next = start();
  await settled();
  expect(next.auth.getSID().value).toBeUndefined();
});

test('who signs out on a device that can store nothing stays signed out, also in another tab', async () => {
  start().auth.setSID('anna');
  await settled();
  const [{ auth, storage }, other] = [start(), start()];
  await settled();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(storage, 'set').mockRejectedValue(new Error('Full'));
  auth.setSID('guest');
  await settled();
  otherTabs.emit();
  const next = start();
  await settled();
  expect([auth, other.auth, next.auth].map((tab) => tab.getSID().value || '')).toEqual(['guest', '', '']);
});

test('when an observer signs out at once, nothing keeps the refused session', async () => {
  const { auth, sent, storage } = start();
  auth.getSID().subscribe((sid) => {
    if (sid === 'refused') auth.setSID('');
  });
  auth.setSID('refused');
  expect(auth.getSID().value).toBe('');
  expect(sent()).toMatchObject([{ sid: '' }, { sid: '' }]);
  expect(await storage.get('sid_token')).toBe('');
});

test('what is kept of a customer goes when their session ends, and not before', async () => {
  start().auth.setSID('anna');
  await settled();
  const { auth, cache, sent } = start();
  const changes: unknown[] = [];
  const forget = (hasEnded: boolean) => void changes.push([hasEnded, auth.getSID().value, sent()[0]!.sid]);
  const handle = auth.onSessionChange({}, forget);
  // The device's store gives the session back, and a host may name it once more.
  await settled();
  const expectAnna = auth.createSessionCheck();
  auth.keepCopy('favourites', ['Rain']);
  auth.setSID('anna');
  expectAnna();
  expect([auth.getCopy('favourites'), changes]).toEqual([['Rain'], [[false, 'anna', 'anna']]]);

  auth.setSID('ben');
  expect(changes.slice(1)).toEqual([[true, 'ben', 'ben']]);
  expect(expectAnna).toThrow(SessionEnded);
  expect([auth.getCopy('favourites'), cache.getCache('favourites').data.value ?? null]).toEqual([undefined, null]);
  handle.unsubscribe();
  auth.setSID('');
  expect(changes).toHaveLength(2);
});

test.each([
  ['anna', 'anna', 'hers'],
  ['anna', 'ben', undefined],
  ['anna', '', undefined],
  ['', 'anna', 'hers'],
])('a copy that was made with session "%s" is there in a later start with "%s": %s', async (sid, later, expected) => {
  const first = start({ sid });
  first.auth.keepCopy('page', 'hers');
  // A guest's first session begins after the first pages have been loaded.
  if (!sid) first.auth.setSID(later);
  await settled();
  mockKeychain.clear();
  const next = start({ sid: later });
  await next.cache.preloadCache();
  expect(next.auth.getCopy('page')).toBe(expected);
  next.auth.keepCopy('other', 1);
  expect(next.cache.getCache('page').data.value ?? undefined).toBe(expected);
});

test('a session id that no request can carry is ignored, and no log holds it', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { auth, cache, sent } = start();
  auth.setSID('good');
  auth.setLastSID('before');
  const unusable = 's3cret\n';
  expect(auth.setSID(unusable).value).toBe('good');
  expect(auth.setLastSID(unusable).value).toBe('before');
  expect(sent()).toMatchObject(Array(2).fill({ sid: 'good', lastSid: 'before' }));
  await settled();
  expect(mockKeychain.get('sid_token')).toBe('good');

  // The former customer's session must not go on under the new id.
  cache.updateCache('sid', unusable);
  expect(sent()).toMatchObject([{ sid: '' }, { sid: '' }]);

  mockKeychain.set('sid_token', unusable);
  const next = start();
  await settled();
  expect(next.auth.getSID().value).toBeUndefined();
  expect(warn).toHaveBeenCalledTimes(4);
  expect(JSON.stringify(warn.mock.calls)).not.toContain('s3cret');
});

test('without a store the session and the region hold for this run', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(StorageDataSource.prototype, 'get').mockRejectedValue(new Error('Locked'));
  jest.spyOn(StorageDataSource.prototype, 'set').mockRejectedValue(new Error('Locked'));
  const { auth, profiles, sent } = start();
  await settled();
  auth.setSID('s3cret');
  profiles.setProfileKeyword('uk');
  await settled();
  expect(sent()).toMatchObject(Array(2).fill({ sid: 's3cret', profile: 'uk' }));
  expect(warn).toHaveBeenCalledTimes(3);
});

test('the selected region is kept, and apart from that of the host', async () => {
  const { profiles, sent } = start({ profile_keyword: 'host' });
  expect(profiles.setProfile({ keyword: 'uk', title: 'United Kingdom' }).value).toBe('uk');
  expect(sent()).toMatchObject([{ profile: 'uk' }, { profile: 'uk' }]);
  expect(profiles.getCachedProfile().value).toBe('host');
  expect(await start().profiles.getProfileFromStorage()).toBe('uk');

  expect(profiles.resetProfile().value).toBe('');
  expect(sent()).toMatchObject([{ profile: '' }, { profile: '' }]);
  expect(await profiles.getProfileFromStorage()).toBe('');
});

test('regions without a picture get a packaged one where there is one', async () => {
  const { api, profiles } = start();
  const regions = [
    { keyword: 'AUSMarrowind', title: 'Australia', image_url: '' },
    { keyword: 'UKMarrowind', title: 'United Kingdom', image_url: 'https://studio/uk.png' },
    { keyword: 'ie', title: 'Ireland' },
  ];
  const get = jest.spyOn(api, 'get').mockResolvedValueOnce({ data: regions });
  const list = await profiles.getProfiles();
  expect(list.value.map((profile) => profile.image_url)).toEqual([
    expect.any(Number),
    'https://studio/uk.png',
    undefined,
  ]);

  get.mockRejectedValueOnce(new Error('Offline'));
  await expect(profiles.getProfiles()).rejects.toThrow('Offline');
  expect(list.value).toHaveLength(3);
  for (const answer of [{}, { data: {} }]) {
    get.mockResolvedValueOnce(answer);
    expect((await profiles.getProfiles()).value).toEqual([]);
  }
});
