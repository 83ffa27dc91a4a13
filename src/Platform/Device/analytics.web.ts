import type { Analytics } from './types';

/** In the browser one reads along on the console. */
export const analytics: Analytics = {
  logEvent: async (name, params) => console.debug('[analytics] event', name, params),
  logScreen: async (name, params) => console.debug('[analytics] screen', name, params),
};
