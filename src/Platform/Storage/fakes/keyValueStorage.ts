/*
 * One store in memory, whose entries stay until `reset`.
 */
import { FakeTextStore } from './textStore';

export const keyValueStorage = new FakeTextStore();
