import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Account/types';
import type { Id } from '#/App/Data/types';
import {
  IBookingTransactionServiceType,
  ICreateBookingTransactionUseCaseType,
  type BookingTransaction,
  type IBookingTransactionService,
  type ICreateBookingTransactionUseCase,
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorType, type ICoordinator } from '../types';
import type { IOpenBookingUseCase } from './types';

/** Leads the customer through a booking, and back to where they were. */
@injectable({
  dependencies: [
    ICoordinatorType,
    IGetUserUseCaseType,
    IBookingTransactionServiceType,
    ICreateBookingTransactionUseCaseType,
  ],
})
export class OpenBookingUseCase implements IOpenBookingUseCase {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly getUser: IGetUserUseCase,
    private readonly bookings: IBookingTransactionService,
    private readonly createBooking: ICreateBookingTransactionUseCase,
  ) {}

  async execute(serviceId?: Id): Promise<string> {
    const screens = this.coordinator.getRootState();
    try {
      await (serviceId === undefined ? this.bookings.process() : this.bookService(serviceId));
      await this.getUser.execute(true);
    } finally {
      // The booking leaves its screen open, without a way out of it, also when the customer has left the booking.
      await this.coordinator.resetState(screens);
    }
    return this.coordinator.getCurrentRoute();
  }

  private async bookService(id: Id): Promise<BookingTransaction> {
    const user = (await this.getUser.execute()).value;
    return this.createBooking.execute({
      email: user?.username,
      first_name: user?.first_name,
      last_name: user?.last_name,
      phones: user?.phones,
      state: { position: 'configurator' },
      service: { id },
    });
  }
}
