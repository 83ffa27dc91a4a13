/*
 * Applies or removes a promo code in the repository, then has the payment reloaded for the same
 * booking. The order matters: a rejected change ends the call before any reload, while a failed
 * reload is reported and the caller still gets the changed booking. Both classes return the
 * observable that the repository answered with.
 */
import { IBookingTransactionsRepositoryType, type IBookingTransactionsRepository } from '#/Book/Data/types';
import {
  IUpdateOnBookingTransactionChangeType,
  type BookingTransaction,
  type IReloadPaymentUseCase,
  type Id,
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IApplyPromoCodeUseCase, IRemovePromoCodeUseCase } from './types';

// The server has the code also when the payment methods can't be loaded again: they are before they take money.

@injectable({ dependencies: [IBookingTransactionsRepositoryType, IUpdateOnBookingTransactionChangeType] })
export class ApplyPromoCodeUseCase implements IApplyPromoCodeUseCase {
  constructor(
    private readonly repository: IBookingTransactionsRepository,
    private readonly updatePayment?: IReloadPaymentUseCase,
  ) {}

  async execute(transactionId: Id, voucher: string): Promise<Observable<BookingTransaction>> {
    const transaction = await this.repository.applyPromoCode(transactionId, voucher);
    // Without `updatePayment` the optional chain skips the `catch` as well, and nothing is
    // reloaded.
    await this.updatePayment?.execute({ transaction_id: transactionId }).catch(reportError);
    return transaction;
  }
}

@injectable({ dependencies: [IBookingTransactionsRepositoryType, IUpdateOnBookingTransactionChangeType] })
export class RemovePromoCodeUseCase implements IRemovePromoCodeUseCase {
  constructor(
    private readonly repository: IBookingTransactionsRepository,
    private readonly updatePayment?: IReloadPaymentUseCase,
  ) {}

  async execute(transactionId: Id): Promise<Observable<BookingTransaction>> {
    const transaction = await this.repository.removePromoCode(transactionId);
    // Awaited, so the caller hears of the removal only once the reload has ended, well or badly.
    await this.updatePayment?.execute({ transaction_id: transactionId }).catch(reportError);
    return transaction;
  }
}
