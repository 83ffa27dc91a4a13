import { keyValueStorage } from './keyValueStorage';
import type { TextStore } from './types';

/** A browser has no place that is safer than its own storage. */
export const secureStore: TextStore = keyValueStorage;
