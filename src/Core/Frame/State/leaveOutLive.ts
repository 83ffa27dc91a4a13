type Fields = Record<string, unknown>;

const isToken = (value: unknown): boolean => typeof (value as Fields | null)?.description === 'string';

/** Tokens are compared by identity, so a stored reference to another module would lead nowhere. */
const isReference = ({ provider, type }: Fields): boolean => isToken(provider) && isToken(type);

const isPlain = (value: object): boolean => {
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

const isLive = (value: unknown): boolean => {
  if (typeof value !== 'object' || value === null) return ['function', 'symbol', 'bigint'].includes(typeof value);
  if (Array.isArray(value)) return value.some((item) => isLive(item) || hasLiveField(item));
  if (typeof (value as Fields).toJSON === 'function') return false;
  return '$$typeof' in value || !isPlain(value) || isReference(value as Fields);
};

const hasLiveField = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && Object.values(value).some(isLive);

/**
 * For `JSON.stringify`: leaves out what only the running process understands, such as functions, views, objects with a
 * class and references to other modules. A list goes as a whole when it holds such a thing: half a list would mislead.
 */
export const leaveOutLive = (_key: string, value: unknown): unknown => (isLive(value) ? undefined : value);
