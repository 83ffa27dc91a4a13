import type { GlyphTable } from '#/Core/Frame/Contracts/application';
import { createIconSet, type IconSet } from '#/Platform/Display/iconSet';

const read = new WeakMap<GlyphTable, Record<string, number>>();

/** The character of each glyph by its name. Every icon on a screen asks: a table is read once. */
export function getGlyphCodes(table: GlyphTable): Record<string, number> {
  let codes = read.get(table);
  if (!codes) {
    codes = Object.fromEntries(table.glyphs.map(({ css, code }) => [css, code]));
    read.set(table, codes);
  }
  return codes;
}

/** A view that draws the glyphs of a packaged font by their names. `family` is the name that the font is loaded under. */
export const createIconSetFromFontello = (table: GlyphTable, family: string, file: string | number): IconSet =>
  createIconSet(getGlyphCodes(table), family, file);
