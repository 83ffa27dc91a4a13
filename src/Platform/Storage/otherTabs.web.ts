import type { Subscription } from '../types';

export function onOtherTab(key: string, listener: () => void, delay = 0): Subscription {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tell = (event: StorageEvent) => {
    // Without a key the customer has cleared everything.
    if (event.key !== key && event.key !== null) return;
    clearTimeout(timer);
    timer = setTimeout(listener, delay);
  };
  addEventListener('storage', tell);
  return {
    remove: () => {
      clearTimeout(timer);
      removeEventListener('storage', tell);
    },
  };
}

export function restartTab(): void {
  // On a slow line the page would stay to be seen, and pressed, until the new one has come.
  document.documentElement.hidden = true;
  location.reload();
}

// Pages without https have no locks.

export const reserve = <T>(name: string, task: () => Promise<T>): Promise<T> =>
  isSecureContext ? navigator.locks.request(name, { mode: 'shared' }, task) : task();

export const unlessReserved = <T>(name: string, task: () => Promise<T>): Promise<T | undefined> =>
  isSecureContext
    ? navigator.locks.request(name, { ifAvailable: true }, async (lock) => (lock ? task() : undefined))
    : task();
