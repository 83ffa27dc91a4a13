import { isRecord, type PlainRecord } from '../Helpers/isRecord';

const isToken = (value: unknown): boolean => typeof (value as PlainRecord | null)?.description === 'string';

/** Tokens are compared by identity, so a stored reference to another module would lead nowhere. */
const isReference = ({ provider, type }: PlainRecord): boolean => isToken(provider) && isToken(type);

const isLive = (value: unknown): boolean => {
  if (typeof value !== 'object' || value === null) return ['function', 'symbol', 'bigint'].includes(typeof value);
  if (Array.isArray(value)) return value.some((item) => isLive(item) || hasLiveField(item));
  if (typeof (value as PlainRecord).toJSON === 'function') return false;
  return !isRecord(value) || '$$typeof' in value || isReference(value);
};

const hasLiveField = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && Object.values(value).some(isLive);

/**
 * For `JSON.stringify`: leaves out what only the running process understands, such as functions, views, objects with a
 * class and references to other modules. A list goes as a whole when it holds such a thing: half a list would mislead.
 */
export const leaveOutLive = (_key: string, value: unknown): unknown => (isLive(value) ? undefined : value);
