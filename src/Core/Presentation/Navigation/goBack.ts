import { mountedContainers, outermostOf } from '#/Core/Frame/Navigation/navigationContainer';
import type { NavigationContainer } from '#/Core/Frame/Navigation/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { focusedNavigators, isCovered, shownRoute, shownScreens } from './navigators';

interface AskedScreen {
  container: NavigationContainer;
  /** The key of its route. */
  route: string;
  leave: () => void;
  /** What asks lies over the screens that are drawn inside of its screen. */
  isAbove: boolean;
}

/** The open screens that decide by themselves how they are left. */
export const askedScreens = new Observable<readonly AskedScreen[]>([]);

/**
 * One step back where the user is; from a module's first screen, out of the module. A screen that would go with this
 * step is asked instead, if it wants to be. Says whether there was anything to do.
 */
export function goBack(): boolean {
  const shown = new Set(shownScreens());
  const above = askedScreens.value.findLast(({ route, isAbove }) => isAbove && shown.has(route));
  if (above) {
    above.leave();
    return true;
  }
  for (const container of mountedContainers())
    for (const navigator of focusedNavigators(container.getRootState())) {
      const { key } = shownRoute(navigator);
      const asked = askedScreens.value.find(({ route }) => route === key);
      if (!asked && !navigator.index) continue;
      if (asked) asked.leave();
      else container.goBack();
      return true;
    }
  return false;
}

/**
 * What lies over the screens that are drawn inside of its own gives way to the one that has opened there. It stays when
 * its own screen is covered, as the user comes back to it, and when the other one opens in a module that a host has placed
 * beside it.
 */
export function giveWay(opened: NavigationContainer): void {
  for (const { container, route, isAbove, leave } of askedScreens.value)
    if (isAbove && outermostOf(container) === outermostOf(opened) && !isCovered(route)) leave();
}
