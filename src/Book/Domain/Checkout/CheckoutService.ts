import {
  isRefusal,
  isSessionOver,
  OutcomeUnknown,
  PAYMENT_UNKNOWN,
  PriceChanged,
  type Failure,
} from '#/Book/Data/Booking/checkoutFailures';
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
  type OnTaking,
  type PaymentResult,
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { reserve } from '#/Platform/Storage/otherTabs';
import { turnOf } from './turnOf';
import {
  IUnansweredCheckoutsType,
  type Checkout,
  type CheckoutOutcome,
  type ICheckoutService,
  type IUnansweredCheckouts,
} from './types';

@injectable({
  type: 'singleton',
  dependencies: [
    IBookingTransactionsRepositoryType,
    ICheckoutNotesType,
    IUnansweredCheckoutsType,
    IAuthRepositoryType,
    IGetUserUseCaseType,
  ],
})
export class CheckoutService implements ICheckoutService {
  readonly outcomes: Observable<CheckoutOutcome | undefined>;
  /** With the booking of each: customers may open another one meanwhile. */
  private readonly payments = new Map<Promise<unknown>, string>();

  constructor(
    private readonly bookings: IBookingTransactionsRepository,
    private readonly notes: ICheckoutNotes,
    private readonly unanswered: IUnansweredCheckouts,
    private readonly auth: IAuthRepository,
    private readonly getUser?: IGetUserUseCase,
  ) {
    this.outcomes = unanswered.outcomes;
  }

  async checkOut(checkout: Checkout): Promise<BookingTransaction> {
    const { id } = checkout.booking;
    const payment = reserve(turnOf(id), () => this.payAndBook(checkout));
    this.payments.set(payment, String(id));
    try {
      return await payment;
    } finally {
      this.payments.delete(payment);
    }
  }

  isUnderWay(id?: Id): boolean {
    return this.unanswered.isFollowed(id) || [...this.payments.values()].includes(String(id));
  }

  async whenPaid(): Promise<void> {
    // Only for those that the studio has to answer: Android can close Stripe's sheet, and never tell.
    const unanswered = [...this.payments].map(([payment, id]) => this.bookings.expectAnswered(id).catch(() => payment));
    await Promise.allSettled(unanswered);
  }

  resume(): Promise<void> {
    return this.unanswered.resume();
  }

  async expectNoOther({ id, service }: BookingTransaction): Promise<void> {
    const user = (await this.getUser?.execute())?.value;
    for (const note of await this.notes.list()) {
      if (!isSameId(note.service, service?.id) || !isSameId(note.user, user?.id) || isSameId(note.id, id)) continue;
      if (!(await this.unanswered.settle(note)))
        throw new OutcomeUnknown(this.bookings.getCheckoutLocalization().unknown);
    }
  }

  private async payAndBook({ booking, isPriceRead, pay }: Checkout): Promise<BookingTransaction> {
    const { id } = booking;
    const expectSession = this.auth.createSessionCheck();
    const ask = typeof pay === 'function' ? pay : async () => pay;
    // Money that was taken is sent in any case: the studio books with it, or gives it back.
    if (typeof pay === 'function' || !pay.isTaken) {
      await this.bookings.expectAnswered(id).catch((error: Error) => {
        this.unanswered.follow(id);
        throw error;
      });
    }
    if (booking.reference_number) return this.move(id, await ask());
    if (isPriceRead) {
      const { value: present } = await this.bookings.getBookingTransaction(id, true);
      if (present.reference_number) {
        await this.notes.drop(id);
        return present;
      }
      if (getTotal(present)?.value !== getTotal(booking)?.value)
        throw new PriceChanged(this.bookings.getCheckoutLocalization().price_changed, present);
    }
    const { payment, note } = await this.take(booking, ask);
    // Another window may have signed the customer out while the card was charged.
    expectSession();
    return this.book(note, payment);
  }

  /** To another time. The booking's number does not tell whether it has that: the same checkout once more does. */
  private async move(id: Id, payment: PaymentResult): Promise<BookingTransaction> {
    const send = () => this.bookings.checkout(id, payment);
    return (await send().catch((error: Failure) => (isAnswer(error) ? Promise.reject(error) : send()))).value;
  }

  /** Has the customer pay. The note begins before anybody can take money. */
  private async take(
    { id, service }: BookingTransaction,
    ask: (onTaking: OnTaking) => Promise<PaymentResult>,
  ): Promise<{ payment: PaymentResult; note: CheckoutNote }> {
    // A host's money may be taken already: it is noted also where the customer's record can't be loaded.
    const account = await this.getUser?.execute().catch((error: Failure) => {
      if (isSessionOver(error)) throw error;
    });
    const user = account?.value;
    let note: CheckoutNote | undefined;
    const keepNote = async (asked?: PaymentResult): Promise<CheckoutNote> => {
      const { payment_method_id, type, token, isTaken } = asked ?? {};
      const payment = asked && { payment_method_id, type, token, isTaken };
      note = { id, service: service?.id, user: user?.id, isGuest: user?.isAnonymous, at: Date.now(), payment };
      await this.notes.keep(note);
      return note;
    };
    // The next payment finds what became of the one before, if it gets that far.
    const isFormerOpen = this.unanswered.stop(id);
    try {
      const payment = await ask(keepNote);
      return { payment, note: await keepNote(payment.isTaken ? payment : undefined) };
    } catch (error) {
      const isOpen = (error as Failure).code === PAYMENT_UNKNOWN;
      // That provider tells the studio alone, which is asked at the next start: until then the same payment can go on.
      if (note?.payment?.token) await this.notes.keep({ ...note, isLeft: true });
      else if (note && !isOpen) await this.notes.drop(id);
      if (isOpen || (isFormerOpen && !note)) this.unanswered.follow(id, true);
      throw error;
    }
  }

  private async book(note: CheckoutNote, payment: PaymentResult): Promise<BookingTransaction> {
    const { id } = note;
    try {
      const { value: transaction } = await this.bookings.checkout(id, payment);
      await this.notes.drop(id);
      return transaction;
    } catch (error) {
      if (isRefusal(error as Failure)) await this.notes.drop(id);
      if (isAnswer(error as Failure)) throw error;
    }
    // A phone may have slept for longer than the studio works at it: its first answer is not the last.
    const outcome = await this.unanswered.ask({ ...note, at: Date.now() });
    if (outcome?.error) throw outcome.error;
    if (outcome?.isMade) return outcome.transaction!;
    this.unanswered.follow(id, true);
    throw new OutcomeUnknown(this.bookings.getCheckoutLocalization().unknown);
  }
}

const isAnswer = (error: Failure): boolean => isRefusal(error) || isSessionOver(error);
