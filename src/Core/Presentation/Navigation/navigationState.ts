import type { NavigationState, PartialState } from '@react-navigation/native';
import { outermostContainer } from '#/Core/Frame/Navigation/navigationContainer';
import { loading } from './loading';

type SavedState = NavigationState | PartialState<NavigationState>;

/**
 * Which screens are open, in all navigators. A flow that leads away from what the user was doing (signing in while
 * booking) takes it first and brings everything back with `resetState`.
 */
export const getRootState = (): NavigationState | undefined => outermostContainer()?.getRootState();

/**
 * Screens that are still open keep what was typed into them; those closed meanwhile are made anew with the
 * parameters that they had. One route name that no navigator knows, and nothing happens.
 */
export function resetState(state: SavedState | undefined): void {
  loading.next(0);
  if (state) outermostContainer()?.resetRoot(withoutNavigators(state));
}

/** A state that names its navigators is refused when their lists of routes have changed since. */
function withoutNavigators({ routes, index }: SavedState): PartialState<NavigationState> {
  return {
    index,
    routes: routes.map((route) => (route.state ? { ...route, state: withoutNavigators(route.state) } : route)),
  } as PartialState<NavigationState>;
}
