import type { MediaId } from './types';

/** Links and routes give ids as texts, the server's records as numbers. */
export const isSameId = (one: MediaId | undefined, other: MediaId | undefined): boolean =>
  one !== undefined && one !== '' && String(one) === String(other);
