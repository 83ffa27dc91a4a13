import { files } from '../Files/files';
import type { FontSource } from './types';

/** A file with some letters of a font. */
interface FontFile {
  uri: string;
  /** As CSS writes a `unicode-range`. */
  letters: string;
}

const loads = new Map<string, Promise<void>>();

/** The files of which a font consists, by the address of the first one. */
const joinedFiles = new Map<string, FontFile[]>();

/**
 * One source for a font in several files: the address of the first one. That is loaded with the font, each other one when
 * a text has a letter of it.
 */
export const joinFiles = (fontFiles: [FontFile, ...FontFile[]]): string => {
  const [{ uri }] = fontFiles;
  joinedFiles.set(uri, fontFiles);
  return uri;
};

const load = async (family: string, source: string): Promise<void> => {
  const [font, ...others] = (joinedFiles.get(source) ?? [{ uri: source, letters: undefined }]).map(
    // Letters whose file is still on its way are seen in another font, as everywhere on the web, not left out.
    ({ uri, letters }) =>
      new FontFace(family, `url("${files.displayUri(uri)}")`, { unicodeRange: letters, display: 'swap' }),
  );
  for (const loaded of [await font!.load(), ...others]) document.fonts.add(loaded);
};

/** By the browser's own means: expo-font would watch texts to find out when the font is there, and hold the start up. */
export const loadFont = (family: string, source: FontSource): Promise<void> => {
  const underWay = loads.get(family) ?? load(family, String(source));
  loads.set(family, underWay);
  underWay.catch(() => loads.delete(family));
  return underWay;
};
