interface Weighted {
  fontWeight?: string | number | null;
}

/** A style record, or a list of them that may hold further lists and gaps. */
type WeightedStyle = Weighted | readonly WeightedStyle[] | null | undefined | false | '';

const names: Record<number, string> = { 300: 'light', 600: 'semibold', 700: 'bold' };

const isList = (style: WeightedStyle): style is readonly WeightedStyle[] => Array.isArray(style);

/**
 * The weight that a text's style asks for, by name. Nothing for a number that no font family stands for. The last entry
 * of a list counts, and a list within it that asks for none asks for the regular weight.
 */
export function readFontWeight(style: WeightedStyle): string | undefined {
  if (!style) return 'regular';
  if (isList(style)) return readLast(style);
  const { fontWeight } = style;
  if (!fontWeight) return 'regular';
  const number = Number(fontWeight);
  return Number.isNaN(number) ? String(fontWeight) : names[number];
}

function readLast(styles: readonly WeightedStyle[]): string | undefined {
  for (let index = styles.length - 1; index >= 0; index--) {
    const style = styles[index];
    if (!style || (!isList(style) && !style.fontWeight)) continue;
    const weight = readFontWeight(style);
    if (weight || !isList(style)) return weight;
  }
  return 'regular';
}
