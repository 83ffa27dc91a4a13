import { getTotal } from '#/Book/Data/Booking/getTotal';
import {
  IBookingTransactionsRepositoryType,
  ICheckoutNotesType,
  type CheckoutNote,
  type IBookingTransactionsRepository,
  type ICheckoutNotes,
} from '#/Book/Data/types';
import {
  IGetUserUseCaseType,
  type BookingTransaction,
  type Id,
  type IGetUserUseCase,
  type PaymentResult,
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reserve } from '#/Platform/Storage/otherTabs';
import { PAYMENT_UNKNOWN } from '../types';
import { isRefusal, isSessionOver, OutcomeUnknown, PriceChanged, type Failure } from './failures';
import { turnOf } from './turnOf';
import { IUnansweredCheckoutsType, type Checkout, type ICheckoutService, type IUnansweredCheckouts } from './types';

@injectable({
  type: 'singleton',
  dependencies: [IBookingTransactionsRepositoryType, ICheckoutNotesType, IUnansweredCheckoutsType, IGetUserUseCaseType],
})
export class CheckoutService implements ICheckoutService {
  /** With the booking of each: customers may open another one meanwhile. */
  private readonly payments = new Map<Promise<unknown>, string>();

  constructor(
    private readonly bookings: IBookingTransactionsRepository,
    private readonly notes: ICheckoutNotes,
    private readonly unanswered: IUnansweredCheckouts,
    private readonly getUser?: IGetUserUseCase,
  ) {}

  async checkOut(checkout: Checkout): Promise<BookingTransaction> {
    const payment = reserve(turnOf(checkout.id), () => this.payAndBook(checkout));
    this.payments.set(payment, String(checkout.id));
    try {
      return await payment;
    } finally {
      this.payments.delete(payment);
    }
  }

  isUnderWay(id?: Id): boolean {
    return this.unanswered.questions.has(String(id)) || [...this.payments.values()].includes(String(id));
  }

  async whenOver(): Promise<void> {
    const { payments, unanswered } = this;
    while (payments.size || unanswered.questions.size) {
      await Promise.allSettled([...payments.keys(), ...unanswered.questions.values()]);
    }
  }

  private async payAndBook({ id, shown, pay }: Checkout): Promise<BookingTransaction> {
    const texts = this.bookings.getCheckoutLocalization();
    if (this.unanswered.questions.has(String(id))) throw new OutcomeUnknown(texts.unknown);
    // Another time for what is bought costs nothing: the customer can simply try again.
    if (shown?.reference_number) return (await this.bookings.checkout(id, await pay())).value;
    if (shown) {
      const { value: present } = await this.bookings.getBookingTransaction(id, true);
      if (present.reference_number) {
        await this.notes.drop(id);
        return present;
      }
      if (getTotal(present)?.value !== getTotal(shown)?.value) throw new PriceChanged(texts.price_changed, present);
    }

    const user = (await this.getUser?.execute())?.value;
    const keepNote = async (taken?: PaymentResult): Promise<CheckoutNote> => {
      const { payment_method_id, type, token } = taken ?? {};
      const payment = taken && { payment_method_id, type, token };
      const note = { id, user: user?.id, isGuest: user?.isAnonymous, at: Date.now(), payment };
      await this.notes.keep(note);
      return note;
    };
    const payment = await pay(keepNote).catch(async (error: Failure) => {
      if (error.code !== PAYMENT_UNKNOWN) await this.notes.drop(id);
      throw error;
    });
    const note = await keepNote(payment.isTaken ? payment : undefined);
    try {
      const { value: transaction } = await this.bookings.checkout(id, payment);
      await this.notes.drop(id);
      return transaction;
    } catch (failure) {
      const error = failure as Failure;
      if (isRefusal(error)) await this.notes.drop(id);
      if (isRefusal(error) || isSessionOver(error)) throw error;
    }
    const outcome = await this.unanswered.ask(note);
    if (outcome?.error) throw outcome.error;
    if (outcome?.isMade) return outcome.transaction!;
    this.unanswered.follow(id, true);
    throw new OutcomeUnknown(texts.unknown);
  }
}
