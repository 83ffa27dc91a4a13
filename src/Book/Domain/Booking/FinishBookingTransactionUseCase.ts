/*
 * Finishes a booking by handing the checkout service a callback that takes the payment, then
 * sending the customer to the finish step. Control goes out to the service and comes back through
 * that callback, so the service decides when, or whether, money is asked for. A failure on the way
 * is thrown on to the caller, and then neither the navigation nor the final read happens.
 */
import { PriceChanged } from '#/Book/Data/Booking/checkoutFailures';
import { IBookingTransactionsRepositoryType, type IBookingTransactionsRepository } from '#/Book/Data/types';
import {
  ICompletePaymentUseCaseType,
  IUpdateOnBookingTransactionChangeType,
  type BookingTransaction,
  type ICompletePaymentUseCase,
  type Id,
  type IReloadPaymentUseCase,
  type OnTaking,
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import {
  IBookingTransactionServiceType,
  ICoordinatorServiceType,
  type IBookingTransactionService,
  type ICoordinatorService,
} from '../types';
import type { IFinishBookingTransactionUseCase } from './types';

@injectable({
  dependencies: [
    IBookingTransactionServiceType,
    IBookingTransactionsRepositoryType,
    ICoordinatorServiceType,
    ICompletePaymentUseCaseType,
    IUpdateOnBookingTransactionChangeType,
  ],
})
export class FinishBookingTransactionUseCase implements IFinishBookingTransactionUseCase {
  constructor(
    private readonly bookings: Pick<IBookingTransactionService, 'checkouts'>,
    private readonly repository: IBookingTransactionsRepository,
    private readonly coordinatorService: ICoordinatorService,
    private readonly completePayment?: ICompletePaymentUseCase,
    private readonly updatePayment?: IReloadPaymentUseCase,
  ) {}

  async execute(id: Id, paymentParams?: object, shown?: BookingTransaction): Promise<Observable<BookingTransaction>> {
    const { completePayment } = this;
    if (!completePayment) throw new Error('Unable to complete payment!');
    try {
      // Called by the checkout service, which passes in `onTaking` to note the checkout before
      // money can be taken.
      const pay = (onTaking?: OnTaking) => completePayment.execute(id, paymentParams, onTaking);
      // Without `shown` only the id is known, so `isPriceRead` is false and the service skips its
      // comparison of totals.
      await this.bookings.checkouts.checkOut({ booking: shown ?? { id }, isPriceRead: !!shown, pay });
    } catch (error) {
      // The open payment methods still belong to the old price. A failed reload is only reported,
      // so the caller still gets `PriceChanged`.
      if (error instanceof PriceChanged) await this.updatePayment?.execute({ transaction_id: id }).catch(reportError);
      throw error;
    }
    await this.coordinatorService.navigateToFinish(id);
    return this.repository.getBookingTransaction(id);
  }
}
