import { loadAsync, unloadAsync } from 'expo-font';

import { files } from './files';
import type { FontSource } from './types';

const loadFont = async (family: string, source: FontSource): Promise<void> => {
  try {
    await loadAsync(family, typeof source === 'string' ? files.displayUri(source) : source);
  } catch (error) {
    // The browser counts a failed font as loaded: the next call would succeed without a font.
    await unloadAsync(family).catch(() => undefined);
    throw error;
  }
};

/** Fonts by family name. A family that is loaded keeps its file until the next start. One that fails stops no other. */
export const loadFonts = async (fonts: Record<string, FontSource>): Promise<void> => {
  const loads = await Promise.allSettled(Object.entries(fonts).map(([family, source]) => loadFont(family, source)));
  const failed = loads.find((load) => load.status === 'rejected');
  if (failed) throw failed.reason;
};
