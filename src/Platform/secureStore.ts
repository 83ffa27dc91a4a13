import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import { inOrder } from './inOrder';
import type { TextStore } from './types';

// A push message may start the application while the phone is locked; without this it would find nobody signed in.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK };

/**
 * For secrets. Keys may hold letters, digits, ".", "-" and "_". iOS keeps the values when the application is deleted:
 * whoever stores here clears them on the first start.
 */
export const secureStore: TextStore = inOrder({
  get: (key) => getItemAsync(key, options),
  set: (key, value) => setItemAsync(key, value, options),
  remove: (key) => deleteItemAsync(key, options),
});
