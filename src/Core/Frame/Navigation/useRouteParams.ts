import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useMemo, useState } from 'react';
import type { RouteParams } from '../Contracts/navigation';
import { useObservable } from '../Observables/useObservable';
import { submittedParams } from './routeRegistry';

const functionsOf = (params: RouteParams): RouteParams =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => typeof value === 'function'));

/**
 * The parameters of a route, callbacks included, as a list of one. The default stands until the route is opened
 * with others.
 *
 * There is one record for each route name, but two screens of that name may lie upon each other. So a screen
 * takes its data from its own route and only the functions from the record. What is no screen (the toast), and
 * lists, take the record whole.
 */
export function useRouteParams<T extends RouteParams = RouteParams>(route: string, initial?: T): readonly [T] {
  const [fallback] = useState<RouteParams>(() => initial ?? {});
  const submitted = useObservable(submittedParams(route));
  const own = useContext(NavigationRouteContext);
  const isOwn = own?.name === route && !Array.isArray(submitted);
  const ownParams = own?.params;
  return useMemo(() => {
    if (!isOwn) return [(submitted ?? fallback) as T];
    return [{ ...(submitted ? functionsOf(submitted) : fallback), ...ownParams } as T];
  }, [isOwn, submitted, fallback, ownParams]);
}
