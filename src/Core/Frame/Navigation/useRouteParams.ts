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
 * The registry has one record for each route name, but two screens of that name may lie upon each other. So a
 * screen takes its data from its own route, and looks for functions only when that data is new: what is submitted
 * at other times belongs to the other screen. What is no screen (the toast), and lists, follow the registry.
 */
export function useRouteParams<T extends RouteParams = RouteParams>(route: string, initial?: T): readonly [T] {
  const [fallback] = useState<RouteParams>(() => initial ?? {});
  const submitted = useObservable(submittedParams(route));
  const own = useContext(NavigationRouteContext);
  const ownParams = own?.params;
  const screenParams = useMemo(() => {
    const { value } = submittedParams(route);
    return { ...(value ? functionsOf(value) : fallback), ...ownParams };
  }, [route, fallback, ownParams]);
  const isScreen = own?.name === route && !Array.isArray(submitted);
  return [(isScreen ? screenParams : (submitted ?? fallback)) as T];
}
