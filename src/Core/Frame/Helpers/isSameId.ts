type Id = number | string | null | undefined;

/** Links, routes and devices give ids as texts, the server's records as numbers. No id is the same as none. */
export const isSameId = (one: Id, other: Id): boolean => isId(one) && String(one) === String(other);

const isId = (id: Id): boolean => id !== undefined && id !== null && id !== '';
