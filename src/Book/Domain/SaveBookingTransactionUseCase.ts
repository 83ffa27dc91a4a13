import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import {
  IBookingTransactionsRepositoryType,
  type BookingTransactionChange,
  type IBookingTransactionsRepository,
} from '../Data/types';
import type { BookingTransaction } from '../types';
import type { ISaveBookingTransactionUseCase } from './types';

@injectable({ dependencies: [IBookingTransactionsRepositoryType] })
export class SaveBookingTransactionUseCase implements ISaveBookingTransactionUseCase {
  constructor(private readonly repository: IBookingTransactionsRepository) {}

  execute(transaction: BookingTransactionChange): Promise<Observable<BookingTransaction>> {
    return this.repository.saveBookingTransaction(transaction);
  }
}
