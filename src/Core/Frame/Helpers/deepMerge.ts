/** Records from the server could otherwise reach the prototype that all objects share. */
const REFUSED_KEYS = new Set(['__proto__', 'constructor', 'prototype']);

type PlainRecord = Record<string, unknown>;

/** A plain record; lists, dates and class instances are values. */
function isRecord(value: unknown): value is PlainRecord {
  if (typeof value !== 'object' || value === null) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === null || Object.getPrototypeOf(prototype) === null;
}

/**
 * Lays records over each other, later ones on top: records merge key by key, every other value (lists and null too)
 * replaces the one below. What is absent or undefined replaces nothing. The arguments stay as they are.
 */
export function deepMerge<Result extends object>(
  base: Result | undefined,
  ...layers: (object | null | undefined)[]
): Result {
  return [base, ...layers].reduce<PlainRecord>(mergeLayer, {}) as Result;
}

function mergeLayer(below: PlainRecord, layer: object | null | undefined): PlainRecord {
  const merged = { ...below };
  for (const [key, value] of Object.entries(layer ?? {})) {
    if (REFUSED_KEYS.has(key) || value === undefined) continue;
    const lower = merged[key];
    // A record with nothing below it is merged as well: its refused keys must not come through.
    merged[key] = isRecord(value) ? mergeLayer(isRecord(lower) ? lower : {}, value) : value;
  }
  return merged;
}
