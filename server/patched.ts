import { deepMerge } from '#/Core/Frame/Helpers/deepMerge';

/** The record with the patch laid over it; a null in the patch removes what stands there. */
export function patched<T extends object>(record: T, patch: object): T {
  const merged = deepMerge<T>(record, patch);
  return JSON.parse(JSON.stringify(merged, (_, value) => (value === null ? undefined : value)));
}
