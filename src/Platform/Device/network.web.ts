import type { Network, NetworkState } from './types';

/** A browser does not tell the type. */
const read = (): NetworkState => ({ connected: navigator.onLine, type: navigator.onLine ? 'unknown' : 'none' });

export const network: Network = {
  get: async () => read(),

  onChange(listener) {
    const hear = () => listener(read());
    addEventListener('online', hear);
    addEventListener('offline', hear);
    return {
      remove() {
        removeEventListener('online', hear);
        removeEventListener('offline', hear);
      },
    };
  },
};
