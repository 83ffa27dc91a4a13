import type { BookingTransactionChange } from '#/Book/Data/types';
import type { BookingTransaction, Id } from '#/Book/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// What can be done with one booking. Its `Observable` is the repository's own, which goes on to change.

export interface IGetBookingTransactionUseCase {
  execute(transactionId: Id): Promise<Observable<BookingTransaction>>;
}

export const IGetBookingTransactionUseCaseType: Token<IGetBookingTransactionUseCase> = {
  description: 'IGetBookingTransactionUseCase',
};

export interface ISaveBookingTransactionUseCase {
  execute(transaction: BookingTransactionChange): Promise<Observable<BookingTransaction>>;
}

export const ISaveBookingTransactionUseCaseType: Token<ISaveBookingTransactionUseCase> = {
  description: 'ISaveBookingTransactionUseCase',
};

export interface IUpdateBookingTransactionUseCase {
  /** Changes the record here alone, for what the server knows already. */
  execute(changes: Partial<BookingTransaction>): Observable<BookingTransaction>;
}

export const IUpdateBookingTransactionUseCaseType: Token<IUpdateBookingTransactionUseCase> = {
  description: 'IUpdateBookingTransactionUseCase',
};

export interface IApplyPromoCodeUseCase {
  execute(transactionId: Id, voucher: string): Promise<Observable<BookingTransaction>>;
}

export const IApplyPromoCodeUseCaseType: Token<IApplyPromoCodeUseCase> = { description: 'IApplyPromoCodeUseCase' };

export interface IRemovePromoCodeUseCase {
  execute(transactionId: Id): Promise<Observable<BookingTransaction>>;
}

export const IRemovePromoCodeUseCaseType: Token<IRemovePromoCodeUseCase> = { description: 'IRemovePromoCodeUseCase' };

export interface IRateBookingTransactionUseCase {
  execute(transactionId: Id, rating: number, feedback?: string): Promise<Observable<BookingTransaction>>;
}

export const IRateBookingTransactionUseCaseType: Token<IRateBookingTransactionUseCase> = {
  description: 'IRateBookingTransactionUseCase',
};

export interface IProcessBookingTransaction {
  /** Leads through the booking, and ends with it. `onStart` is called before its screen opens. */
  execute(transactionId: Id, onStart?: () => void): Promise<BookingTransaction | null>;
}

export const IProcessBookingTransactionType: Token<IProcessBookingTransaction> = {
  description: 'IProcessBookingTransaction',
};

export interface IFinishBookingTransactionUseCase {
  /**
   * Pays, books and tells the customer. Without params it pays with what is chosen in the open payment methods. `shown`: the
   * booking as the customer has read it.
   */
  execute(
    transactionId: Id,
    paymentParams?: object,
    shown?: BookingTransaction,
  ): Promise<Observable<BookingTransaction>>;
}

export const IFinishBookingTransactionUseCaseType: Token<IFinishBookingTransactionUseCase> = {
  description: 'IFinishBookingTransactionUseCase',
};
