import { files } from './files';
import type { FontSource } from './types';

const loads = new Map<string, Promise<void>>();

const load = async (family: string, source: string): Promise<void> => {
  const font = new FontFace(family, `url("${files.displayUri(source)}")`);
  document.fonts.add(await font.load());
};

/** By the browser's own means: expo-font would watch texts to find out when the font is there, and hold the start up. */
export const loadFont = (family: string, source: FontSource): Promise<void> => {
  const underWay = loads.get(family) ?? load(family, String(source));
  loads.set(family, underWay);
  underWay.catch(() => loads.delete(family));
  return underWay;
};
