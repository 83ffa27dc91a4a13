/** Deals the items out to rows in turn, so that they run down each column before the next one. */
export function dealOut<T>(items: readonly T[], rows = 1): T[][] {
  const count = Math.min(Math.max(1, Math.trunc(rows) || 1), items.length);
  return Array.from({ length: count }, (_, row) => items.filter((_item, place) => place % count === row));
}
