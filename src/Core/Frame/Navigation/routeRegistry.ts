import type { RouteParams } from '../Contracts/navigation';
import { EventBus } from '../Observables/EventBus';
import { Observable } from '../Observables/Observable';
import type { ScreenDefinition } from './types';

/**
 * What the mounted navigators offer, and what each route was last opened with. A navigation container cannot
 * carry functions, so a screen's callbacks come to it this way.
 */
const names = new Observable<readonly string[]>([]);
const screens = new Observable<readonly ScreenDefinition[]>([]);
const currentRoute = new Observable('');
const previousRoute = new Observable('');
const params = new EventBus<RouteParams>();

/** Once for each navigator that has the route. */
export const getRoutes = (): Observable<readonly string[]> => names;

export const getScreens = (): Observable<readonly ScreenDefinition[]> => screens;

export const getScreenOptions = (name: string): NonNullable<ScreenDefinition['options']> =>
  screens.value.find((screen) => screen.name === name)?.options ?? {};

/** Observers of the names read a new name's screen at once, so the screens are published first. */
function publish(nextNames: readonly string[], nextScreens: readonly ScreenDefinition[]): typeof names {
  screens.next(nextScreens);
  return names.next(nextNames);
}

export const addRoutes = (added: readonly ScreenDefinition[]): Observable<readonly string[]> =>
  publish([...names.value, ...added.map(({ name }) => name)], [...screens.value, ...added]);

/** Takes each name away once: another navigator may still have it. */
export function removeRoutes(removed: readonly ScreenDefinition[]): Observable<readonly string[]> {
  const leaving = new Set(removed.map(({ name }) => name));
  const left = names.value.filter((name) => !leaving.delete(name));
  return publish(
    left,
    screens.value.filter(({ name }) => left.includes(name)),
  );
}

/** Comes before every navigation, with the parameters whole. */
export function submitRouteParams(route: string, submitted: RouteParams): void {
  previousRoute.next(currentRoute.value);
  currentRoute.next(route);
  params.next(route, submitted);
}

/** What was last submitted for the route, if anything was. Reading changes nothing. */
export const submittedParams = (route: string): Observable<RouteParams | undefined> => params.get(route);

/** As `submittedParams`, but begun with `initial` when nothing was submitted yet. */
export function getRouteParams(route: string, initial: RouteParams = {}): Observable<RouteParams | undefined> {
  return params.has(route) ? params.get(route) : params.next(route, initial);
}

/** The route submitted before the last one, by any navigator or coordinator. */
export const getPrevRoute = (): Observable<string> => previousRoute;
