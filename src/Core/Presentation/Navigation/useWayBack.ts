import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { askedScreens } from './goBack';

/**
 * While `leave` is given, the system's way back does this in place of closing the screen. With `isAbove` it comes before
 * the steps back inside the screen too, and when another page opens there: for what lies over all of them.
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
