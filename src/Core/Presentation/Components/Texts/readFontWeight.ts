interface Weighted {
  fontWeight?: string | number | null;
}

/** A style record, or a list of them that may hold further lists and gaps. */
type WeightedStyle = Weighted | readonly WeightedStyle[] | null | undefined | false | '';

const names: Record<number, string> = { 300: 'light', 600: 'semibold', 700: 'bold' };

/**
 * The weight that a text's style asks for, by name. Nothing for a number that no font family stands for. The last entry
 * of a list counts, and a list within it that asks for none asks for the regular weight.
 */
export function readFontWeight(style: WeightedStyle): string | undefined {
  if (!style) return 'regular';
  if (Array.isArray(style)) {
    const entries = [...(style as readonly WeightedStyle[])].reverse();
    for (const entry of entries) {
      if (!entry) continue;
      if (!Array.isArray(entry)) {
        if ((entry as Weighted).fontWeight) return readFontWeight(entry);
      } else if (readFontWeight(entry)) return readFontWeight(entry);
    }
    return 'regular';
  }
  const { fontWeight } = style as Weighted;
  if (!fontWeight) return 'regular';
  const number = Number(fontWeight);
  return Number.isNaN(number) ? String(fontWeight) : names[number];
}
