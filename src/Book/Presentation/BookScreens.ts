import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { CoreScreens } from '#/Core/Presentation/Navigation/Navigator/CoreScreens';
import { BookRoutes } from './BookRoutes';
import { lateScreens } from './lateScreens';

/** What the application has among its own screens. */
export const BookingScreens: readonly ScreenDefinition[] = [
  { name: BookRoutes.Membership, getComponent: () => lateScreens('MembershipScreenComponent') },
  { name: BookRoutes.BookingProcess, getComponent: () => lateScreens('BookingProcessScreenComponent') },
];

/** A booking at one position or at its end, for hosts that open it by itself. */
const positionScreens: readonly ScreenDefinition[] = [
  { name: BookRoutes.Init, getComponent: () => lateScreens('InitScreenComponent') },
  { name: BookRoutes.Configurator, getComponent: () => lateScreens('ConfiguratorScreenComponent') },
  { name: BookRoutes.BeforeAvailability, getComponent: () => lateScreens('BeforeAvailabilityScreenComponent') },
  { name: BookRoutes.OnAvailability, getComponent: () => lateScreens('OnAvailabilityScreenComponent') },
  { name: BookRoutes.AfterAvailability, getComponent: () => lateScreens('AfterAvailabilityScreenComponent') },
  { name: BookRoutes.BeforeSummary, getComponent: () => lateScreens('BeforeSummaryScreenComponent') },
  { name: BookRoutes.OnSummary, getComponent: () => lateScreens('OnSummaryScreenComponent') },
  { name: BookRoutes.Finish, getComponent: () => lateScreens('FinishScreenComponent') },
];

const coversAll = { presentation: 'fullScreenModal', animation: 'slide_from_bottom' } as const;

/** The staff's screens. A host opens them. */
const staffScreens: readonly ScreenDefinition[] = [
  { name: BookRoutes.BookAppointment, getComponent: () => lateScreens('BookAppointmentScreenComponent') },
  {
    name: BookRoutes.CustomerDetails,
    getComponent: () => lateScreens('CustomerDetailsScreenComponent'),
    options: coversAll,
  },
  {
    name: BookRoutes.NewCustomer,
    getComponent: () => lateScreens('NewCustomerScreenComponent'),
    options: coversAll,
  },
];

/** The screens of the module alone. The core's come first: nothing is shown until it is known what the host wants. */
export const BookScreens: readonly ScreenDefinition[] = [
  ...CoreScreens,
  ...staffScreens,
  ...BookingScreens,
  ...positionScreens,
];

const externalScreens: ScreenDefinition[] = [];

/** What hosts add, such as the tips' screen. It grows in place: importers would go on to hold a former list. */
export const BookExternalScreens: readonly ScreenDefinition[] = externalScreens;

export function addBookExternalNavigationScreens(screens: readonly ScreenDefinition[] = []): void {
  externalScreens.push(...screens);
}
