import type { IIsBookedUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IBookingTransactionServiceType, type IBookingTransactionService } from '../types';

@injectable({ dependencies: [IBookingTransactionServiceType] })
export class IsBookedUseCase implements IIsBookedUseCase {
  constructor(private readonly bookings: IBookingTransactionService) {}

  async execute(): Promise<boolean> {
    return this.bookings.isBooked;
  }
}
