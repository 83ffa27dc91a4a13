import type { Subscription } from '../types';

/**
 * Calls back soon after another tab of the browser has changed the text that is stored with that key. Phones have no
 * tabs.
 */
export const onOtherTab = (_key: string, _listener: () => void): Subscription => ({ remove: () => {} });

/** Until the task has ended, no tab runs one with `unlessReserved` and this name. */
export const reserve = <T>(_name: string, task: () => Promise<T>): Promise<T> => task();

/** Answers with nothing, and does nothing, while a tab has reserved the name. */
export const unlessReserved = <T>(_name: string, task: () => Promise<T>): Promise<T | undefined> => task();
