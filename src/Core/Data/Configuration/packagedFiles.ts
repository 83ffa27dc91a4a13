import { isRecord, type PlainRecord } from '#/Core/Frame/Helpers/isRecord';
import { hasDiff } from '#/Core/Frame/Observables/hasDiff';
import { isPackaged } from '#/Platform/Files/packaged';

/**
 * The next build may call its files otherwise, so a stored tree must not name them. They all come from the default
 * tree: what may be one and stands there in the same place is left out, and read from the default tree of that day. A
 * plain number that is taken for a file comes to no harm in this way.
 */

const holdsPackaged = (value: unknown): boolean =>
  isPackaged(value) || (typeof value === 'object' && value !== null && Object.values(value).some(holdsPackaged));

/** Whether there are further values in it. In the browser a packaged picture is a record, too. */
const isBranch = (value: unknown): value is PlainRecord => isRecord(value) && !isPackaged(value);

export function leaveOutPackaged(tree: PlainRecord, defaults: PlainRecord): PlainRecord {
  const kept: PlainRecord = {};
  for (const [key, value] of Object.entries(tree)) {
    const initial = defaults[key];
    if (isBranch(value) && isBranch(initial)) kept[key] = leaveOutPackaged(value, initial);
    else if (!holdsPackaged(value) || hasDiff(value, initial)) kept[key] = value;
  }
  return kept;
}

export function fillInPackaged(stored: PlainRecord, defaults: PlainRecord): PlainRecord {
  const filled = { ...stored };
  for (const [key, initial] of Object.entries(defaults)) {
    const value = stored[key];
    if (isBranch(value) && isBranch(initial)) filled[key] = fillInPackaged(value, initial);
    else if (value === undefined && holdsPackaged(initial)) filled[key] = initial;
  }
  return filled;
}
