import type { Subscription } from '../types';

// Phones have no tabs.

/**
 * Calls back after another tab of the browser has changed the text that is stored with that key. With a `delay`, in
 * milliseconds, the other one is the first to do what follows from the change.
 */
export const onOtherTab = (_key: string, _listener: () => void, _delay?: number): Subscription => ({
  remove: () => {},
});

/** Ends all that is open or under way in this tab: the application starts anew there. */
export const restartTab = (): void => {};

/** Until the task has ended, no tab runs one with `unlessReserved` and this name. */
export const reserve = <T>(_name: string, task: () => Promise<T>): Promise<T> => task();

/** Answers with nothing, and does nothing, while a tab has reserved the name. */
export const unlessReserved = <T>(_name: string, task: () => Promise<T>): Promise<T | undefined> => task();
