import type { Analytics } from './types';

/**
 * Phones report nothing until the owner's Firebase project is there: its plugin stops the native build without the
 * project's files. Then `@react-native-firebase/analytics` belongs here.
 */
export const analytics: Analytics = {
  logEvent: async () => {},
  logScreen: async () => {},
};
