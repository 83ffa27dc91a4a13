import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Account/types';
import type { Id } from '#/App/Data/types';
import {
  BookingDismissedError,
  IBookingTransactionServiceType,
  ICreateBookingTransactionUseCaseType,
  IIsBookedUseCaseType,
  type BookingRequest,
  type BookingTransaction,
  type IBookingTransactionService,
  type ICreateBookingTransactionUseCase,
  type IIsBookedUseCase,
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { ICoordinatorType, type ICoordinator } from '../types';
import type { IOpenBookingUseCase } from './types';

/** Leads the customer through a booking, and back to where they were. */
@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    IGetUserUseCaseType,
    IBookingTransactionServiceType,
    ICreateBookingTransactionUseCaseType,
    IIsBookedUseCaseType,
  ],
})
export class OpenBookingUseCase implements IOpenBookingUseCase {
  /** Another one with each booking that is asked for. */
  private latest = {};

  constructor(
    private readonly coordinator: ICoordinator,
    private readonly getUser: IGetUserUseCase,
    private readonly bookings: IBookingTransactionService,
    private readonly createBooking: ICreateBookingTransactionUseCase,
    private readonly isBooked: IIsBookedUseCase,
  ) {}

  async execute(serviceId?: Id): Promise<string> {
    // Who presses "Book" within a booking is there already. Their answers stay, until it is made.
    const isThere = serviceId === undefined && this.coordinator.getIsBookingShown();
    if (isThere && !(await this.isBooked.execute())) return this.coordinator.getCurrentRoute();
    const opening = (this.latest = {});
    let hasLeft = false;
    let screens: object | undefined;
    const stop = this.coordinator.onLeave(() => (hasLeft = true));
    const onStart = () => {
      // Until it is made, customers may have gone elsewhere or pressed something else: they want that.
      if (hasLeft || opening !== this.latest) throw new BookingDismissedError(null);
      // A booking that is opened during another one takes its place.
      this.coordinator.closeBooking();
      screens = this.coordinator.getRootState();
    };
    try {
      await (serviceId === undefined ? this.search(onStart) : this.bookService(serviceId, onStart));
    } catch (error) {
      // Who backs out of the first question has only looked.
      if (!(error instanceof BookingDismissedError)) throw error;
    } finally {
      // One that could not be made leaves the page as it was, also when that is another booking.
      if (screens) await this.close(screens);
      stop();
    }
    // The page is there at once. What has changed in the account follows.
    this.getUser.execute(true).catch(reportError);
    return this.coordinator.getCurrentRoute();
  }

  private search(onStart: () => void): Promise<BookingTransaction | null> {
    onStart();
    return this.bookings.process();
  }

  private async bookService(id: Id, onStart: () => void): Promise<BookingTransaction> {
    const user = (await this.getUser.execute()).value;
    const request: BookingRequest = {
      email: user?.username,
      first_name: user?.first_name,
      last_name: user?.last_name,
      phones: user?.phones,
      state: { position: 'configurator' },
      service: { id },
    };
    return this.createBooking.execute(request, onStart);
  }

  /** The booking leaves its screen open, without a way out of it. Customers who have gone elsewhere stay there. */
  private async close(screens: object): Promise<void> {
    if (this.coordinator.getIsBookingShown()) await this.coordinator.resetState(screens);
    else this.coordinator.closeBooking();
  }
}
