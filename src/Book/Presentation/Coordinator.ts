import { injectable } from '#/Core/Frame/Container/injectable';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { NavigationContainer } from '#/Core/Frame/Navigation/types';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import { closeScreen, findNavigator } from '#/Core/Presentation/Navigation/navigators';
import type { BookingProcessExit, ICoordinator } from '../Domain/types';
import type { BookingPosition, Id } from '../types';
import { BookRoutes } from './BookRoutes';

const positionRoutes: Record<BookingPosition, string> = {
  init: BookRoutes.Init,
  configurator: BookRoutes.Configurator,
  before_availability: BookRoutes.BeforeAvailability,
  on_availability: BookRoutes.OnAvailability,
  after_availability: BookRoutes.AfterAvailability,
  before_summary: BookRoutes.BeforeSummary,
  on_summary: BookRoutes.OnSummary,
};

const isPositionRoute = (route: string) => Object.values(positionRoutes).includes(route);

@injectable()
export class Coordinator extends BaseCoordinator implements ICoordinator {
  getIsBookingProcess(): boolean {
    return this.getPrevRoute() === BookRoutes.BookingProcess;
  }

  getIsPrevRouteBooking(): boolean {
    return (Object.values(BookRoutes) as string[]).includes(this.getPrevRoute());
  }

  isProcessShown(): boolean {
    return this.getCurrentRoute() === BookRoutes.BookingProcess;
  }

  isProcessOpen(): boolean {
    return this.getIsShowedRoute(BookRoutes.BookingProcess);
  }

  onDismissBookingProcessListener(callback: (exit: BookingProcessExit) => void): () => void {
    let last = this.getCurrentRouteParams();
    return this.onRouteChange((current) => {
      const left = last;
      last = current;
      if (!isPositionRoute(left.route) || isPositionRoute(current.route)) return;
      callback({ transaction: left.params.id as Id, route: { name: current.route, params: current.params } });
    });
  }

  closeBookingProcess(kept?: NavigationContainer): void {
    for (const route of [BookRoutes.Membership, BookRoutes.BookingProcess])
      closeScreen(({ name }) => name === route, kept);
  }

  navigateToBookingProcess(id?: Id): Promise<string> {
    // A host may have placed one beside the application: its buttons would lead on with this booking.
    this.closeBookingProcess(findNavigator(BookRoutes.BookingProcess)?.container);
    return this.navigate(BookRoutes.BookingProcess, { id });
  }

  async navigateToBookingTransaction(id: Id, position: BookingPosition): Promise<string> {
    const route = positionRoutes[position];
    if (!route) throw new Error(`No screen for position ${position}!`);
    return this.navigate(route, { id, position });
  }

  closeBookingTransaction(id: Id): void {
    closeScreen(({ name, params }) => isPositionRoute(name) && isSameId((params as { id?: Id } | undefined)?.id, id));
  }

  navigateToFinish(id: Id): Promise<string> {
    return this.navigate(BookRoutes.Finish, { id });
  }

  navigateToMembership(id: Id): Promise<string> {
    return this.navigate(BookRoutes.Membership, { id });
  }

  navigateToBookAppointment(): Promise<string> {
    return this.navigate(BookRoutes.BookAppointment);
  }

  navigateToClientDetails(reset?: boolean): Promise<string> {
    return this.navigate(BookRoutes.CustomerDetails, undefined, reset);
  }

  navigateToNewClient(reset?: boolean): Promise<string> {
    return this.navigate(BookRoutes.NewCustomer, undefined, reset);
  }
}
