import type { FontSource } from '../types';

/** The families that were loaded, with their files. */
export const loadedFonts = new Map<string, FontSource>();

export const loadFonts = async (fonts: Record<string, FontSource>): Promise<void> => {
  for (const [family, source] of Object.entries(fonts)) loadedFonts.set(family, source);
};

export const reset = (): void => loadedFonts.clear();
