import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { inOrder } from './inOrder';
import { keyValueStorage } from './keyValueStorage';
import type { TextStore } from './types';

// A push message may start the application while the phone is locked; without this it could not read the session id.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK };

/**
 * iOS keeps secrets when the application is deleted, but not this mark in the ordinary storage: a secret without one
 * belongs to an earlier installation.
 */
const mark = (key: string): string => `secure_${key}`;

/** For secrets. Keys may hold letters, digits, ".", "-" and "_". */
export const secureStore: TextStore = inOrder({
  get: async (key) => ((await keyValueStorage.get(mark(key))) === null ? null : getItemAsync(key, options)),
  async set(key, value) {
    await setItemAsync(key, value, options);
    await keyValueStorage.set(mark(key), 'true');
  },
  async remove(key) {
    // First, so that the secret can't be read any more when the keychain refuses to delete it.
    await keyValueStorage.remove(mark(key));
    await deleteItemAsync(key, options);
  },
});
