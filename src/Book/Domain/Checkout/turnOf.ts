import type { Id } from '#/Book/types';

/** Reserved while a tab is paying the booking: no other one asks about it then. */
export const turnOf = (id: Id): string => `checkout/${id}`;
