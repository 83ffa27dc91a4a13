/** Lets through what can become a price while it is typed. A comma is as good as a point. */
export function writePrice(typed: string): string {
  const text = typed.trim().replaceAll(',', '.');
  if (text === '.') return '0.';
  const price = text.split('.').length > 2 ? text.slice(0, -1) : text;
  if (!Number.isFinite(Number(price))) return '0';
  const point = price.indexOf('.');
  return point >= 0 && price.length - point > 3 ? price.slice(0, -1) : price;
}
