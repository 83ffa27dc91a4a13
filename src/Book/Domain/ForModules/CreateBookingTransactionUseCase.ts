import { BookingDismissedError } from '#/Book/BookingDismissedError';
import { IBookingTransactionsRepositoryType, type IBookingTransactionsRepository } from '#/Book/Data/types';
import type { BookingRequest, BookingTransaction, ICreateBookingTransactionUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IProcessBookingTransactionType, type IProcessBookingTransaction } from '../Booking/types';

@injectable({ dependencies: [IBookingTransactionsRepositoryType, IProcessBookingTransactionType] })
export class CreateBookingTransactionUseCase implements ICreateBookingTransactionUseCase {
  constructor(
    private readonly repository: IBookingTransactionsRepository,
    private readonly processBooking: IProcessBookingTransaction,
  ) {}

  async execute(request: BookingRequest, onStart?: () => void): Promise<BookingTransaction> {
    const { value: created } = await this.repository.saveBookingTransaction(request);
    try {
      return (await this.processBooking.execute(created.id, onStart)) ?? created;
    } catch (error) {
      if (error instanceof BookingDismissedError) return error.data ?? created;
      throw error;
    }
  }
}
