/** Larger than every id in the list. */
export const nextId = (list: Array<{ id?: unknown }>): number => Math.max(0, ...list.map(({ id }) => Number(id))) + 1;
