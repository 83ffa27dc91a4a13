import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { hasDiff } from '#/Core/Frame/Observables/hasDiff';

/**
 * `next`, made of the very records of `shown` wherever these say the same. Views are drawn anew for new records, so a
 * medium that begins to play draws its own item and not a page of two hundred.
 */
export function keepUnchanged<T>(shown: unknown, next: T): T {
  if (!hasDiff(shown, next)) return shown as T;
  if (Array.isArray(shown) && Array.isArray(next))
    return next.map((entry, place) => keepUnchanged(findCounterpart(shown, entry, place), entry)) as T;
  if (isRecord(shown) && isRecord(next))
    return Object.fromEntries(
      Object.entries(next).map(([name, value]) => [name, keepUnchanged(shown[name], value)]),
    ) as T;
  return next;
}

/** Items move when others come or go; sections without an id have nothing to be known by but their place. */
function findCounterpart(shown: readonly unknown[], entry: unknown, place: number): unknown {
  const id = isRecord(entry) && entry.id;
  return id ? shown.find((other) => isRecord(other) && other.id === id) : shown[place];
}
