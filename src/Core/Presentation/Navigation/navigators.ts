import type { NavigationState, PartialState } from '@react-navigation/native';
import { mountedContainers } from '../../Frame/Navigation/navigationContainer';
import type { NavigationContainer } from '../../Frame/Navigation/types';

type State = NavigationState | PartialState<NavigationState>;

/** Where an action goes: the library itself asks the focused navigator and those around it only. */
export interface Destination {
  container: NavigationContainer;
  /** The key of the navigator. */
  target: string;
}

/** The focused navigator first, then outwards, then all others. */
function navigators(root: State | undefined): State[] {
  const focused: State[] = [];
  const others: State[] = [];
  const walk = (state: State, hasFocus: boolean): void => {
    (hasFocus ? focused : others).push(state);
    const index = state.index ?? state.routes.length - 1;
    state.routes.forEach((route, i) => route.state && walk(route.state, hasFocus && i === index));
  };
  if (root) walk(root, true);
  return [...focused.reverse(), ...others];
}

/** How often the user can go back. What a covered screen draws counts too: it comes when the others are closed. */
export function stepsBack(state: State | undefined): number {
  if (!state) return 0;
  const { routes, index = routes.length - 1 } = state;
  return routes.slice(0, index + 1).reduce((steps, route) => steps + stepsBack(route.state), index);
}

/** One step back where the user is; from a module's first screen, out of the module. */
export const goBack = (): void =>
  mountedContainers()
    .find((container) => container.canGoBack())
    ?.goBack();

const shows = (state: State, route: string): boolean => state.routes.some(({ name }) => name === route);

/** Whether a screen of the route lies anywhere, covered by others or not. */
export const isShown = (route: string): boolean =>
  mountedContainers().some((container) => navigators(container.getRootState()).some((state) => shows(state, route)));

/**
 * The navigator to open a route in: one that shows it already, so that the user returns to that screen, else the
 * nearest that knows it.
 */
export function findNavigator(route: string): Destination | undefined {
  for (const container of mountedContainers()) {
    const able = navigators(container.getRootState()).filter((state) => state.routeNames?.includes(route));
    const target = (able.find((state) => shows(state, route)) ?? able[0])?.key;
    if (target) return { container, target };
  }
  return undefined;
}

/** The navigator that a screen of the route `parent` draws, once it is there. */
export function findNavigatorInside(parent: string): Destination | undefined {
  for (const container of mountedContainers()) {
    const screens = navigators(container.getRootState()).flatMap<State['routes'][number]>(({ routes }) => routes);
    const target = screens.find(({ name, state }) => name === parent && state?.key)?.state?.key;
    if (target) return { container, target };
  }
  return undefined;
}
