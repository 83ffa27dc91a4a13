import { expectEntry } from '../api/expectEntry';

/** The record that a form changes: it names the id, or the `guid` by which it has made the record and heard no answer. */
export function findSaved<T extends { id: number; guid?: unknown }>(
  records: T[],
  { id, guid }: Record<string, unknown>,
): T | undefined {
  if (id !== undefined) return expectEntry(records, id);
  return guid === undefined ? undefined : records.find((one) => one.guid === guid);
}
