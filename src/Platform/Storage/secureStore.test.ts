/**
 * Checks, with a map for each storage, that a secret is readable only while its mark stands in the
 * ordinary one. The `mock` prefix matters: Jest lifts `jest.mock` above the imports and refuses
 * factories that use other outer variables.
 */
const mockKeychain = new Map<string, string>();
const mockOrdinary = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockKeychain.set(key, value),
  deleteItemAsync: async (key: string) => void mockKeychain.delete(key),
}));
jest.mock('./keyValueStorage', () => ({
  keyValueStorage: {
    get: async (key: string) => mockOrdinary.get(key) ?? null,
    set: async (key: string, value: string) => void mockOrdinary.set(key, value),
    remove: async (key: string) => void mockOrdinary.delete(key),
  },
}));

import { secureStore } from './secureStore';

test('a secret does not outlive the application, though the keychain does', async () => {
  await secureStore.set('sid', 'old');
  expect(await secureStore.get('sid')).toBe('old');
  expect([...mockOrdinary.values()]).not.toContain('old');

  // Plays a new installation: the keychain still holds 'old', but its mark is gone.
  mockOrdinary.clear();
  expect(await secureStore.get('sid')).toBeNull();

  await secureStore.set('sid', 'new');
  expect(await secureStore.get('sid')).toBe('new');
  await secureStore.remove('sid');
  expect(mockKeychain.size + mockOrdinary.size).toBe(0);
});
