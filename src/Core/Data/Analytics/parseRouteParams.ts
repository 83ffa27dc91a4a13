import { isRecord } from '#/Core/Frame/Helpers/isRecord';

type Plain = string | number | boolean;

const isPlain = (entry: [string, unknown]): entry is [string, Plain] =>
  ['string', 'number', 'boolean'].includes(typeof entry[1]);

/** The texts, numbers and flags of a record: the analytics service takes nothing else. */
export const parseRouteParams = (value: unknown): Record<string, Plain> =>
  Object.fromEntries(Object.entries(isRecord(value) ? value : {}).filter(isPlain));
