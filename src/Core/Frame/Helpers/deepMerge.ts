import { isRecord, type PlainRecord } from './isRecord';

/** Records from the server could otherwise reach the prototype that all objects share. */
const REFUSED_KEYS = new Set(['__proto__', 'constructor', 'prototype']);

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
