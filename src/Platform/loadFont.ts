import { loadAsync, unloadAsync } from 'expo-font';

import type { FontSource } from './types';

/** Completes when texts can be drawn in it. */
export const loadFont = async (family: string, source: FontSource): Promise<void> => {
  try {
    await loadAsync(family, source);
  } catch (error) {
    // It counts as loaded: the next call would succeed without a font.
    await unloadAsync(family).catch(() => undefined);
    throw error;
  }
};
