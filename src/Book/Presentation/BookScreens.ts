import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { CoreScreens } from '#/Core/Presentation/Navigation/Navigator/CoreScreens';
import { BookRoutes } from './BookRoutes';
import { lateScreens } from './lateScreens';

/** What the application has among its own screens. */
export const BookingScreens: readonly ScreenDefinition[] = [
  { name: BookRoutes.Membership, getComponent: () => lateScreens('MembershipScreenComponent') },
  { name: BookRoutes.BookingProcess, getComponent: () => lateScreens('BookingProcessScreenComponent') },
];

/** Of the module alone. The core's come first: nothing is shown until it is known what the host has asked for. */
export const BookScreens: readonly ScreenDefinition[] = [...CoreScreens, ...BookingScreens];

/** What hosts add, such as the tips' screen. */
export const BookExternalScreens = new Observable<readonly ScreenDefinition[]>([]);

export function addBookExternalNavigationScreens(screens: readonly ScreenDefinition[] = []): void {
  BookExternalScreens.next([...BookExternalScreens.value, ...screens]);
}
