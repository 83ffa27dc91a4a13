import type { AuthHandler } from '../types';

/**
 * Opens a sign screen, and completes when the customer has finished or left it and `next` is done. The sign-in waits for
 * `next` as well.
 */
export function untilSignEnds(
  open: (onEnd: AuthHandler) => Promise<unknown>,
  next: () => Promise<void> = async () => {},
): Promise<void> {
  return new Promise((resolve, reject) => {
    const onEnd = () => {
      const following = next();
      resolve(following);
      return following;
    };
    open(onEnd).catch(reject);
  });
}
