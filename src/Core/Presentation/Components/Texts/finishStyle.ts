import { StyleSheet, type TextStyle } from 'react-native';

/** The looks that all texts have in common, by weight. The weight lies in the family. */
export interface TextLayout {
  container: TextStyle;
  light: TextStyle;
  semibold: TextStyle;
  bold: TextStyle;
  italic: TextStyle;
  lightItalic: TextStyle;
  semiboldItalic: TextStyle;
  boldItalic: TextStyle;
  underline: TextStyle;
}

export interface Emphasis {
  light?: boolean;
  semibold?: boolean;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** Of the schemes. */
  color?: string;
}

/** What stands before the caller's own style, what follows it, and both in one for texts without a style of their own. */
interface Finished {
  before: TextStyle;
  after: TextStyle;
  whole: TextStyle;
}

interface Kept {
  layout: TextLayout;
  styles: Map<string, Finished>;
}

/** By the style of a heading, which all headings of its kind share. */
const kept = new WeakMap<object, Kept>();

/** A text's style without its caller's. Texts that look the same get the same, so that it is made and registered once. */
export function finishStyle(layout: TextLayout, container: TextStyle | undefined, emphasis: Emphasis): Finished {
  const key = container ?? layout;
  let known = kept.get(key);
  if (known?.layout !== layout) kept.set(key, (known = { layout, styles: new Map() }));
  const { light, semibold, bold, italic, underline, color = '' } = emphasis;
  const name = `${light ? 1 : 0}${semibold ? 1 : 0}${bold ? 1 : 0}${italic ? 1 : 0}${underline ? 1 : 0}${color}`;
  let finished = known.styles.get(name);
  if (!finished) known.styles.set(name, (finished = make(layout, container, emphasis)));
  return finished;
}

function make(layout: TextLayout, container: TextStyle | undefined, emphasis: Emphasis): Finished {
  const { light, semibold, bold, italic, underline, color } = emphasis;
  const before = merge(layout.container, container);
  const after = merge(
    italic && slant(layout.italic),
    light && layout.light,
    light && italic && slant(layout.lightItalic),
    semibold && layout.semibold,
    semibold && italic && slant(layout.semiboldItalic),
    bold && layout.bold,
    bold && italic && slant(layout.boldItalic),
    underline && layout.underline,
    color !== undefined && { color },
  );
  return StyleSheet.create({ before, after, whole: merge(before, after) });
}

/** Until the italic file is loaded, the upright letters are slanted. */
const slant = (entry: TextStyle): TextStyle => (entry.fontFamily ? entry : { ...entry, fontStyle: 'italic' });

/**
 * An entry whose family is not loaded has none, and leaves that of the entries before. The weight lies in the family
 * alone: given as well, it would make a phone embolden the bold file, or look for another one.
 */
function merge(...entries: Array<TextStyle | false | undefined>): TextStyle {
  const merged: Record<string, unknown> = {};
  for (const entry of entries) {
    for (const [name, value] of Object.entries(entry || {})) if (value !== undefined) merged[name] = value;
  }
  delete merged.fontWeight;
  return merged;
}
