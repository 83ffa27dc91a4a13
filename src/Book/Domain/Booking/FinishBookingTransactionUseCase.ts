import { IBookingTransactionsRepositoryType, type IBookingTransactionsRepository } from '#/Book/Data/types';
import {
  ICompletePaymentUseCaseType,
  type BookingTransaction,
  type ICompletePaymentUseCase,
  type Id,
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import type { IFinishBookingTransactionUseCase } from './types';

@injectable({
  dependencies: [IBookingTransactionsRepositoryType, ICoordinatorServiceType, ICompletePaymentUseCaseType],
})
export class FinishBookingTransactionUseCase implements IFinishBookingTransactionUseCase {
  constructor(
    private readonly repository: IBookingTransactionsRepository,
    private readonly coordinatorService: ICoordinatorService,
    private readonly completePayment?: ICompletePaymentUseCase,
  ) {}

  async execute(transactionId: Id, paymentParams?: object): Promise<Observable<BookingTransaction>> {
    if (!this.completePayment) throw new Error('Unable to complete payment!');
    const result = await this.completePayment.execute(transactionId, paymentParams);
    const transaction = await this.repository.checkout(transactionId, result);
    await this.coordinatorService.navigateToFinish(transactionId);
    return transaction;
  }
}
