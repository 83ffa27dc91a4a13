import type { Typeface } from '../Contracts/application';

const WEIGHTS = new Map([
  ['light', 300],
  ['regular', 400],
  ['medium', 500],
  ['semibold', 600],
  ['bold', 700],
]);

/** The name under which a style of a family is registered: "montserrat_bold" for the bold one of Montserrat. */
export const getFontKey = (family: string, style: string): string => `${family}_${style}`.toLowerCase();

export const getFamilyNames = (name: string): string[] => [name, name.toLowerCase()];

/** The styles that a family has files for. */
export const getFontStyles = ({ name: _name, stylesheet: _stylesheet, ...files }: Typeface): string[] =>
  Object.keys(files).filter((style) => files[style]);

/**
 * A family's files by font key. The family's name alone stands for its regular style: as it is written, for layouts, and in
 * small letters, for themes.
 */
export function createFont(typeface: Typeface): Record<string, string | number> {
  const { name, regular } = typeface;
  const fonts = Object.fromEntries(getFontStyles(typeface).map((style) => [getFontKey(name, style), typeface[style]!]));
  if (regular) for (const family of getFamilyNames(name)) fonts[family] = regular;
  return fonts;
}

/** An italic style has the weight of its upright one; a style that is not known counts as regular. */
export const getFontWeight = (style: string): number => WEIGHTS.get(style.split('_', 1)[0]!) ?? 400;
