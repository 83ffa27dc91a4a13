import type { Token } from '#/Core/Frame/Container/types';
import type { RouteParams } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface CustomScreenState {
  visible: boolean;
}

/** What is drawn above the navigators and is no route of theirs, by name: the toasts, the player. */
export interface ICustomNavigator {
  /** Hidden until it is shown for the first time. */
  getScreenParams(name: string): Observable<CustomScreenState | undefined>;
  /** The view reads `params` like a screen does: `useRouteParams(name)`. */
  show(name: string, params: RouteParams): Promise<string>;
  hide(name: string): Promise<string>;
}

export const ICustomNavigatorType: Token<ICustomNavigator> = { description: 'ICustomNavigator' };
