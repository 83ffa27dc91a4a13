import { useLayoutEffect, useRef } from 'react';

/** How long after a deletion, in milliseconds, another press may still belong to it. */
const DOUBLE_PRESS = 500;

/** What deletes a row, once for a double press: the next row moves up under the finger, and would go as well. */
export function useDeletion<T>(rows: readonly T[], remove: (row: T) => Promise<void>): (row: T) => Promise<void> {
  const deletedAt = useRef(0);
  const drawn = useRef(rows.length);
  // A busy device may draw the list long after the row is gone.
  useLayoutEffect(() => {
    if (rows.length < drawn.current) deletedAt.current = Date.now();
    drawn.current = rows.length;
  }, [rows.length]);
  return async (row) => {
    if (Date.now() - deletedAt.current < DOUBLE_PRESS) return;
    await remove(row);
    deletedAt.current = Date.now();
  };
}
