import type { IBaseCoordinator } from '../Contracts/navigation';
import { whileHere } from './whileHere';

/** What the customer has pressed last, whichever module opens it. */
let latest = {};

/**
 * Loads what a screen needs before it opens. Nothing for customers who have gone elsewhere or pressed something else
 * meanwhile: they want that.
 */
export async function whileWanted<T>(
  coordinator: Pick<IBaseCoordinator, 'onLeave'>,
  loading: Promise<T>,
): Promise<T | undefined> {
  const opening = (latest = {});
  const loaded = await whileHere(coordinator, loading);
  return opening === latest ? loaded : undefined;
}
