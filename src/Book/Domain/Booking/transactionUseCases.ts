/*
 * Gives the rest of the application single operations on a booking, each a thin step in front of
 * the repository or the booking service. Nothing is cached or caught here, so results and failures
 * reach the caller as they come. Two of them do more than forward: rating looks up the user first,
 * and processing runs a callback before it starts.
 */
import {
  IBookingTransactionsRepositoryType,
  type BookingTransactionChange,
  type IBookingTransactionsRepository,
} from '#/Book/Data/types';
import { IGetUserUseCaseType, type BookingTransaction, type IGetUserUseCase, type Id } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IBookingTransactionServiceType, type IBookingTransactionService } from '../types';
import type {
  IGetBookingTransactionUseCase,
  IProcessBookingTransaction,
  IRateBookingTransactionUseCase,
  ISaveBookingTransactionUseCase,
  IUpdateBookingTransactionUseCase,
} from './types';

@injectable({ dependencies: [IBookingTransactionsRepositoryType] })
export class GetBookingTransactionUseCase implements IGetBookingTransactionUseCase {
  constructor(private readonly repository: IBookingTransactionsRepository) {}

  execute(transactionId: Id): Promise<Observable<BookingTransaction>> {
    return this.repository.getBookingTransaction(transactionId);
  }
}

@injectable({ dependencies: [IBookingTransactionsRepositoryType] })
export class SaveBookingTransactionUseCase implements ISaveBookingTransactionUseCase {
  constructor(private readonly repository: IBookingTransactionsRepository) {}

  execute(transaction: BookingTransactionChange): Promise<Observable<BookingTransaction>> {
    return this.repository.saveBookingTransaction(transaction);
  }
}

@injectable({ dependencies: [IBookingTransactionsRepositoryType] })
export class UpdateBookingTransactionUseCase implements IUpdateBookingTransactionUseCase {
  constructor(private readonly repository: IBookingTransactionsRepository) {}

  /**
   * Answers at once with the observable, not with a promise as the other repository operations
   * here do.
   */
  execute(changes: Partial<BookingTransaction>): Observable<BookingTransaction> {
    return this.repository.updateBookingTransaction(changes);
  }
}

@injectable({ dependencies: [IBookingTransactionsRepositoryType, IGetUserUseCaseType] })
export class RateBookingTransactionUseCase implements IRateBookingTransactionUseCase {
  constructor(
    private readonly repository: IBookingTransactionsRepository,
    private readonly getUser?: IGetUserUseCase,
  ) {}

  async execute(transactionId: Id, rating: number, feedback?: string): Promise<Observable<BookingTransaction>> {
    // A failed lookup rejects the call before the rating is sent. Without `getUser` the rating
    // goes out with an undefined user.
    const user = await this.getUser?.execute();
    return this.repository.rateBookingTransaction(transactionId, rating, feedback, user?.value);
  }
}

@injectable({ dependencies: [IBookingTransactionServiceType] })
export class ProcessBookingTransaction implements IProcessBookingTransaction {
  constructor(private readonly service: IBookingTransactionService) {}

  execute(transactionId: Id, onStart?: () => void): Promise<BookingTransaction | null> {
    // Runs synchronously before the service is called. If it throws, the process does not start,
    // and the error reaches the caller directly instead of as a rejected promise, because this
    // method is not `async`.
    onStart?.();
    return this.service.process(transactionId);
  }
}
