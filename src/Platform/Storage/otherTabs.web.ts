import type { Subscription } from '../types';

/** In milliseconds: the tab that the customer has pressed something in is to be the first to do it. */
const PRECEDENCE = 1000;

export function onOtherTab(key: string, listener: () => void): Subscription {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tell = (event: StorageEvent) => {
    // Without a key the customer has cleared everything.
    if (event.key !== key && event.key !== null) return;
    clearTimeout(timer);
    timer = setTimeout(listener, PRECEDENCE);
  };
  addEventListener('storage', tell);
  return {
    remove: () => {
      clearTimeout(timer);
      removeEventListener('storage', tell);
    },
  };
}

// Pages without https have no locks.

export const reserve = <T>(name: string, task: () => Promise<T>): Promise<T> =>
  isSecureContext ? navigator.locks.request(name, { mode: 'shared' }, task) : task();

export const unlessReserved = <T>(name: string, task: () => Promise<T>): Promise<T | undefined> =>
  isSecureContext
    ? navigator.locks.request(name, { ifAvailable: true }, async (lock) => (lock ? task() : undefined))
    : task();
