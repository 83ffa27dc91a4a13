import { Observable } from '../Observables/Observable';
import type { NavigationContainer } from './types';

const reference = new Observable<NavigationContainer>();

/** Innermost first. */
let mounted: ReadonlyArray<{ container: NavigationContainer; order: number }> = [];

function publish(): void {
  const innermost = mounted[0]?.container;
  // The last one stays when it goes: nobody has to deal with a container that was there and is not.
  if (innermost && innermost !== reference.value) reference.next(innermost);
}

/** The container to navigate with: the innermost one shown. Empty until the first one is made. */
export const getNavigationContainerRef = (): Observable<NavigationContainer | undefined> => reference;

/** All containers shown, innermost first: a route that the inner one lacks may stand in an outer one. */
export const mountedContainers = (): readonly NavigationContainer[] => mounted.map(({ container }) => container);

/** Shows a container until the answer is called. The higher its `order`, the deeper it lies. */
export function mountContainer(container: NavigationContainer, order: number): () => void {
  const entry = { container, order };
  mounted = [entry, ...mounted].sort((a, b) => b.order - a.order);
  publish();
  return () => {
    mounted = mounted.filter((other) => other !== entry);
    publish();
  };
}
