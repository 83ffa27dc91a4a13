import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { mountedContainers } from '#/Core/Frame/Navigation/navigationContainer';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { focusedNavigators, shownRoute, shownScreens } from './navigators';

interface AskedScreen {
  /** The key of its route. */
  route: string;
  leave: () => void;
  /** What asks lies over the screens that are drawn inside of its screen. */
  isAbove: boolean;
}

const askedScreens = new Observable<readonly AskedScreen[]>([]);

/** The open screens that decide by themselves how they are left. */
export const getAskedScreens = (): Observable<readonly AskedScreen[]> => askedScreens;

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
 * While `leave` is given, the system's way back does this in place of closing the screen. With `isAbove` it comes before
 * the steps back inside the screen too: for what lies over all of them.
 */
export function useWayBack(leave: (() => void) | undefined, isAbove = false): void {
  const route = useContext(NavigationRouteContext)?.key;
  const isAsked = !!leave;
  const press = useEffectEvent(() => leave?.());
  useEffect(() => {
    if (!isAsked || !route) return undefined;
    const screen = { route, leave: () => press(), isAbove };
    askedScreens.next([...askedScreens.value, screen]);
    return () => void askedScreens.next(askedScreens.value.filter((other) => other !== screen));
  }, [isAsked, route, isAbove]);
}
