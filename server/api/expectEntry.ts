import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Refusal } from './refusal';

/** The one that the customer means. It may have been deleted meanwhile, on another device. */
export function expectEntry<T extends { id: number | string }>(entries: T[], id: unknown): T {
  const entry = entries.find((one) => isSameId(one.id, String(id)));
  if (!entry) throw new Refusal(404, 'This entry is gone.');
  return entry;
}
