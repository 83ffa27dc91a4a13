import { useSyncExternalStore } from 'react';
import { applicationContainers, getNavigationChanges } from '#/Core/Frame/Navigation/navigationContainer';

const follow = (redraw: () => void) => {
  const handle = getNavigationChanges().subscribe(redraw);
  return () => handle.unsubscribe();
};

const read = (): string => applicationContainers()[0]?.getCurrentRoute()?.name ?? '';

/** The name of the route that the customer is on, however they came there; empty until there is one. */
export const useAppRoute = (): readonly [string] => [useSyncExternalStore(follow, read, read)];
