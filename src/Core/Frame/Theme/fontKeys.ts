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

/** A family's files by font key. The family's name alone stands for its regular style. */
export function createFont(typeface: Typeface): Record<string, string | number> {
  const { name, regular } = typeface;
  const fonts: Record<string, string | number> = {};
  for (const [style, file] of Object.entries(typeface)) {
    if (file && style !== 'name' && style !== 'stylesheet') fonts[getFontKey(name, style)] = file;
  }
  if (regular) fonts[name.toLowerCase()] = regular;
  return fonts;
}

/** An italic style has the weight of its upright one; a style that is not known counts as regular. */
export const getFontWeight = (style: string): number => WEIGHTS.get(style.split('_', 1)[0]!) ?? 400;
