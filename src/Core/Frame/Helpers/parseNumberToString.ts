export type Stringified<T> = T extends number
  ? string
  : T extends (...args: never[]) => unknown
    ? T
    : T extends object
      ? { [K in keyof T]: Stringified<T[K]> }
      : T;

/** A deep copy in which every number is a text: listeners outside of the application take no numbers. */
export function parseNumberToString<T>(value: T): Stringified<T> {
  const convert = (part: unknown): unknown => {
    if (typeof part === 'number') return String(part);
    if (Array.isArray(part)) return part.map(convert);
    if (typeof part !== 'object' || part === null) return part;
    return Object.fromEntries(Object.entries(part).map(([key, entry]) => [key, convert(entry)]));
  };
  return convert(value) as Stringified<T>;
}
