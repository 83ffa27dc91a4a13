/** In points: what a card needs. */
const COLUMN = 300;

/** How many cards stand side by side in a list of this width. */
export const getColumnCount = (width: number): number => Math.min(3, Math.max(1, Math.floor(width / COLUMN)));

/** The items in their order, so many to a row. Without columns there are no rows yet. */
export function toRows<T>(items: readonly T[], columns: number): T[][] {
  const count = columns && Math.ceil(items.length / columns);
  return Array.from({ length: count }, (_, row) => items.slice(row * columns, (row + 1) * columns));
}
