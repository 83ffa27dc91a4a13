import { NavigationContainerRefContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { askedScreens } from './goBack';

/**
 * While `leave` is given, the system's way back does this in place of closing the screen. With `isAbove` it comes before
 * the steps back inside the screen too, and when another page opens there: for what lies over all of them.
 */
export function useWayBack(leave: (() => void) | undefined, isAbove = false): void {
  const container = useContext(NavigationContainerRefContext);
  const route = useContext(NavigationRouteContext)?.key;
  const isAsked = !!leave;
  const press = useEffectEvent(() => leave?.());
  useEffect(() => {
    if (!isAsked || !container || !route) return undefined;
    const screen = { container, route, leave: () => press(), isAbove };
    askedScreens.next([...askedScreens.value, screen]);
    return () => void askedScreens.next(askedScreens.value.filter((other) => other !== screen));
  }, [isAsked, container, route, isAbove]);
}
