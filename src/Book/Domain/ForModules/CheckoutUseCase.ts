import {
  IBookAnalyticsEventsRepositoryType,
  IBookingTransactionsRepositoryType,
  type IBookAnalyticsEventsRepository,
  type IBookingTransactionsRepository,
} from '#/Book/Data/types';
import type { BookingTransaction, ICheckoutUseCase, Id, PaymentResult } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IBookingTransactionServiceType, type IBookingTransactionService } from '../types';

@injectable({
  dependencies: [
    IBookingTransactionServiceType,
    IBookingTransactionsRepositoryType,
    IBookAnalyticsEventsRepositoryType,
  ],
})
export class CheckoutUseCase implements ICheckoutUseCase {
  constructor(
    private readonly bookings: IBookingTransactionService,
    private readonly repository: IBookingTransactionsRepository,
    private readonly analytics: IBookAnalyticsEventsRepository,
  ) {}

  async execute(transactionId: Id, payment: PaymentResult): Promise<Observable<BookingTransaction>> {
    const checkout = { booking: { id: transactionId }, pay: payment };
    this.analytics.sendPurchaseEvent(await this.bookings.checkouts.checkOut(checkout));
    return this.repository.getBookingTransaction(transactionId);
  }
}
