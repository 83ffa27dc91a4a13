/*
 * A store in memory, with entries apart from `keyValueStorage`'s.
 */
import { FakeTextStore } from './textStore';

export const secureStore = new FakeTextStore();
