import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import { isRecord, type PlainRecord } from '#/Core/Frame/Helpers/isRecord';
import { hexToRgb } from '#/Core/Frame/Theme/colors';

/** Each of these changes the tree it is given, and changes nothing more when it is called again. */

const getThemes = (tree: ConfigurationTree): PlainRecord[] =>
  Object.values(tree)
    .map((section: unknown) => isRecord(section) && section.theme)
    .filter(isRecord);

const changeTexts = (record: PlainRecord, change: (text: string) => unknown): PlainRecord =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [key, typeof value === 'string' ? change(value) : value]),
  );

/** Adds the registered styles of the primary family. A style that the theme names itself stays. */
export function convertFonts(tree: ConfigurationTree, getFontFamily: (family: string) => Record<string, string>): void {
  for (const theme of getThemes(tree)) {
    if (!isRecord(theme.fonts)) continue;
    const fonts = changeTexts(theme.fonts, (name) => name.toLowerCase());
    const family = typeof fonts.primary === 'string' ? getFontFamily(fonts.primary) : {};
    theme.fonts = { ...family, ...fonts };
  }
}

export function convertColors(tree: ConfigurationTree): void {
  for (const theme of getThemes(tree)) {
    if (isRecord(theme.colors)) theme.colors = changeTexts(theme.colors, hexToRgb);
  }
}

/** Layouts name a font as `font` or `fontFamily`; views know the latter alone. A refused font leaves the view its own. */
export function convertLayouts(tree: ConfigurationTree, accepts: (font: string) => boolean): void {
  for (const { layouts } of getThemes(tree)) {
    for (const layout of isRecord(layouts) ? Object.values(layouts).filter(isRecord) : []) {
      for (const [entry, style] of Object.entries(layout)) {
        if (isRecord(style) && ('font' in style || 'fontFamily' in style)) layout[entry] = convertStyle(style, accepts);
      }
    }
  }
}

function convertStyle({ font, ...style }: PlainRecord, accepts: (font: string) => boolean): PlainRecord {
  if (style.fontFamily && !accepts(style.fontFamily as string)) delete style.fontFamily;
  if (font && accepts(font as string)) style.fontFamily = font;
  return style;
}
