import {
  IBookAnalyticsEventsRepositoryType,
  IBookingTransactionsRepositoryType,
  type IBookAnalyticsEventsRepository,
  type IBookingTransactionsRepository,
} from '#/Book/Data/types';
import type { BookingTransaction, ICheckoutUseCase, Id, PaymentResult } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { orCopy } from '#/Core/Frame/Helpers/orCopy';
import { Observable } from '#/Core/Frame/Observables/Observable';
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
    const made = await this.bookings.checkouts.checkOut(checkout);
    this.analytics.sendPurchaseEvent(made);
    // It may be asked for once more here, and is made whether or not that succeeds.
    return this.repository.getBookingTransaction(transactionId).catch(orCopy(new Observable(made)));
  }
}
