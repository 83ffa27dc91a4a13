import {
  IBookAnalyticsEventsRepositoryType,
  IBookingTransactionsRepositoryType,
  type IBookAnalyticsEventsRepository,
  type IBookingTransactionsRepository,
} from '#/Book/Data/types';
import type { BookingTransaction, ICheckoutUseCase, Id, PaymentResult } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [IBookingTransactionsRepositoryType, IBookAnalyticsEventsRepositoryType] })
export class CheckoutUseCase implements ICheckoutUseCase {
  constructor(
    private readonly repository: IBookingTransactionsRepository,
    private readonly analytics: IBookAnalyticsEventsRepository,
  ) {}

  async execute(transactionId: Id, payment: PaymentResult): Promise<Observable<BookingTransaction>> {
    const transaction = await this.repository.checkout(transactionId, payment);
    this.analytics.sendPurchaseEvent(transaction.value);
    return transaction;
  }
}
