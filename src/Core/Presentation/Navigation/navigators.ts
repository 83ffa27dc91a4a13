import type { NavigationState, PartialState } from '@react-navigation/native';
import { askedContainers, mountedContainers } from '#/Core/Frame/Navigation/navigationContainer';
import type { NavigationContainer } from '#/Core/Frame/Navigation/types';

type State = NavigationState | PartialState<NavigationState>;

/** Where an action goes: the library itself asks the focused navigator and those around it only. */
export interface Destination {
  container: NavigationContainer;
  /** The key of the navigator. */
  target: string;
}

export const shownRoute = ({ routes, index = routes.length - 1 }: State): State['routes'][number] => routes[index]!;

/** The navigators in which the user is, the innermost first. */
export const focusedNavigators = (root: State | undefined): State[] =>
  root ? [...focusedNavigators(shownRoute(root).state), root] : [];

const allNavigators = (root: State): State[] => [
  root,
  ...root.routes.flatMap(({ state }) => (state ? allNavigators(state) : [])),
];

/** The focused navigator first, then outwards, then all others. */
const navigators = (root: State | undefined): State[] =>
  root ? [...new Set([...focusedNavigators(root), ...allNavigators(root)])] : [];

/** How often the user can go back. What a covered screen draws counts too: it comes when the others are closed. */
export function stepsBack(state: State | undefined): number {
  if (!state) return 0;
  const { routes, index = routes.length - 1 } = state;
  return routes.slice(0, index + 1).reduce((steps, route) => steps + stepsBack(route.state), index);
}

const shows = (state: State, route: string): boolean => state.routes.some(({ name }) => name === route);

/** The keys of the screens that the user sees, each drawn inside the one before. One may have none until it is drawn. */
export const shownScreens = (): Array<string | undefined> =>
  mountedContainers()
    .flatMap((container) => focusedNavigators(container.getRootState()))
    .map((state) => shownRoute(state).key)
    .reverse();

/** Whether a screen of the route lies in this navigator. */
export const isShownIn = ({ container, target }: Destination, route: string): boolean =>
  navigators(container.getRootState()).some((state) => state.key === target && shows(state, route));

/** Whether a screen of the route lies anywhere, covered by others or not. */
export const isShown = (route: string): boolean =>
  mountedContainers().some((container) => navigators(container.getRootState()).some((state) => shows(state, route)));

/** Whether the user sees a screen of the route, or one that is drawn inside of it. */
export const isInSight = (route: string): boolean =>
  mountedContainers().some((container) =>
    focusedNavigators(container.getRootState()).some((state) => shownRoute(state).name === route),
  );

/** Whether the screen with this key lies below another one. One that is closed does not. */
export const isCovered = (key: string): boolean =>
  !shownScreens().includes(key) &&
  mountedContainers().some((container) =>
    navigators(container.getRootState()).some(({ routes }) => routes.some((route) => route.key === key)),
  );

/**
 * The navigator to open a route in: one that shows it already, so that the user returns to that screen, else the
 * nearest that knows it.
 */
export function findNavigator(route: string): Destination | undefined {
  for (const container of askedContainers()) {
    const able = navigators(container.getRootState()).filter((state) => state.routeNames?.includes(route));
    const target = (able.find((state) => shows(state, route)) ?? able[0])?.key;
    if (target) return { container, target };
  }
  return undefined;
}

/** Closes the screen, also where others lie above it, but not in `kept`. The first one of a navigator stays. */
export function closeScreen(isMeant: (screen: State['routes'][number]) => boolean, kept?: NavigationContainer): void {
  for (const container of askedContainers().filter((one) => one !== kept))
    for (const { key: target, routes } of navigators(container.getRootState())) {
      const source = routes.slice(1).find(isMeant)?.key;
      if (source) return container.dispatch({ type: 'POP', payload: { count: 1 }, source, target });
    }
}

/** The navigator that a screen of the route `parent` draws, once it is there. */
export function findNavigatorInside(parent: string): Destination | undefined {
  for (const container of askedContainers()) {
    const screens = navigators(container.getRootState()).flatMap<State['routes'][number]>(({ routes }) => routes);
    const target = screens.find(({ name, state }) => name === parent && state?.key)?.state?.key;
    if (target) return { container, target };
  }
  return undefined;
}
