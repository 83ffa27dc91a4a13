import type { TextStore } from './types';

/**
 * Each call waits for the one before it, failed or not. Otherwise two writes of the same key may end in either order,
 * and a read right after a write may find the old text.
 */
export const inOrder = (store: TextStore): TextStore => {
  let last: Promise<unknown> = Promise.resolve();
  const next = <T>(call: () => Promise<T>): Promise<T> => {
    const result = last.then(call);
    last = result.catch(() => undefined);
    return result;
  };
  return {
    get: (key) => next(() => store.get(key)),
    set: (key, value) => next(() => store.set(key, value)),
    remove: (key) => next(() => store.remove(key)),
  };
};
