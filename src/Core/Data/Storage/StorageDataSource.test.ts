import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import { StorageDataSource } from './StorageDataSource';

const storage = new StorageDataSource();

beforeEach(() => keyValueStorage.reset());

test.each([
  ['a text', 'a text'],
  ['', ''],
  [
    { id: 1, list: ['a'] },
    { id: 1, list: ['a'] },
  ],
  [
    [1, 2],
    [1, 2],
  ],
  [3, '3'],
  [true, 'true'],
])('%j comes back as %j', async (value, stored) => {
  expect(await storage.set('key', value)).toBe(value);
  expect(await storage.get('key')).toEqual(stored);
});

test('nothing as value removes the key', async () => {
  await storage.set('key', 'value');
  expect(await storage.set('key', null)).toBeNull();
  expect(await storage.get('key')).toBeNull();
  expect(keyValueStorage.entries.size).toBe(0);
});

test('the session id does not lie in the open', async () => {
  await storage.set('sid_token', 'secret');
  expect(await storage.get('sid_token')).toBe('secret');
  expect(keyValueStorage.entries.size).toBe(0);
});
