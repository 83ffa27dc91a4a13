import { loadFont } from './loadFont';
import type { FontSource } from './types';

/** Fonts by family name. A family that is loaded keeps its file until the next start. One that fails stops no other. */
export const loadFonts = async (fonts: Record<string, FontSource>): Promise<void> => {
  const loads = await Promise.allSettled(Object.entries(fonts).map(([family, source]) => loadFont(family, source)));
  const failed = loads.find((load) => load.status === 'rejected');
  if (failed) throw failed.reason;
};
