import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import type { IAnalyticsDataSource } from '../Analytics/types';
import { StorageDataSource } from '../Storage/StorageDataSource';
import { CookieRepository } from './CookieRepository';

const defaults = { advertising: true, essential: true, functional: true, performance: true };
const storage = new StorageDataSource();
const setIsEnabledByUser = jest.fn();
let cookies: CookieRepository;

beforeEach(async () => {
  await storage.remove(CookieRepository.cookie_key);
  setIsEnabledByUser.mockReset();
  cookies = new CookieRepository({ setIsEnabledByUser } as unknown as IAnalyticsDataSource, storage);
});

afterEach(() => jest.restoreAllMocks());

test('a first start allows everything and writes that down', async () => {
  expect((await cookies.getCookieSettings()).value).toEqual(defaults);
  expect(await storage.get(CookieRepository.cookie_key)).toEqual(defaults);
  expect(setIsEnabledByUser).toHaveBeenLastCalledWith(true);
});

test('what the user refused before holds from the start on', async () => {
  await storage.set(CookieRepository.cookie_key, { performance: false });
  expect((await cookies.getCookieSettings()).value).toEqual({ ...defaults, performance: false });
  expect(setIsEnabledByUser.mock.calls).toEqual([[true], [false]]);
});

test('a refusal is in force at once, also when the device cannot keep it', async () => {
  jest.spyOn(keyValueStorage, 'set').mockRejectedValue(new Error('full'));
  const stored = cookies.setCookieSettings({ performance: false });
  expect(setIsEnabledByUser).toHaveBeenLastCalledWith(false);
  await expect(stored).rejects.toThrow('full');
});
