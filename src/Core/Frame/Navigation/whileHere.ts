import type { IBaseCoordinator } from '../Contracts/navigation';

/** What is loaded for another screen, or nothing as soon as the customer leaves the present one: they stay where they go. */
export async function whileHere<T>(
  coordinator: Pick<IBaseCoordinator, 'onLeave'>,
  loading: Promise<T>,
): Promise<T | undefined> {
  let stop = () => {};
  const left = new Promise<undefined>((resolve) => {
    stop = coordinator.onLeave(() => resolve(undefined));
  });
  try {
    return await Promise.race([loading, left]);
  } finally {
    stop();
  }
}
