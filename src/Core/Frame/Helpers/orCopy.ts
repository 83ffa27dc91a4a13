/** What the data source fails with when no answer came: no connection, and a time-out. */
export const NO_ANSWER: unknown[] = [100100, -1];

/**
 * For a request's `catch`: the copy when the server could not be reached. A phone also counts as connected in the
 * network of a train that leads nowhere.
 */
export const orCopy =
  <Copy>(copy: Copy | undefined) =>
  (error: Error & { code?: unknown }): Copy => {
    if (copy !== undefined && isUnreachable(error.code)) return copy;
    throw error;
  };

/** Also when a gateway answers in place of the server behind it. Nobody knows then what the server has done. */
export function isUnreachable(code: unknown): boolean {
  return NO_ANSWER.includes(code) || (typeof code === 'number' && code >= 500 && code < 600);
}
