import AsyncStorage from '@react-native-async-storage/async-storage';
import { inOrder } from './inOrder';
import type { TextStore } from './types';

/** Texts that survive a restart. About 6 MB in all on Android, 5 MB in a browser. */
export const keyValueStorage: TextStore = inOrder({
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (key) => AsyncStorage.removeItem(key),
});
