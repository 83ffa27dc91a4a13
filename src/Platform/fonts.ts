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

/** Fonts by family name. A family that is loaded keeps its file until the next start. */
export const loadFonts = async (fonts: Record<string, FontSource>): Promise<void> => {
  await Promise.all(Object.entries(fonts).map(([family, source]) => loadFont(family, source)));
};
