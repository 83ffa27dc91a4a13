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
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { reserve } from '#/Platform/Storage/otherTabs';
import { PAYMENT_UNKNOWN } from '../types';
import { isRefusal, isSessionOver, OutcomeUnknown, PriceChanged, type Failure } from './failures';
import { turnOf } from './turnOf';
import { IUnansweredCheckoutsType, type Checkout, type ICheckoutService, type IUnansweredCheckouts } from './types';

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
  /** With the booking of each: customers may open another one meanwhile. */
  private readonly payments = new Map<Promise<unknown>, string>();

  constructor(
    private readonly bookings: IBookingTransactionsRepository,
    private readonly notes: ICheckoutNotes,
    private readonly unanswered: IUnansweredCheckouts,
    private readonly auth: IAuthRepository,
    private readonly getUser?: IGetUserUseCase,
  ) {}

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
    await Promise.allSettled(this.payments.keys());
  }

  async expectNoOther({ id, service }: BookingTransaction): Promise<void> {
    const user = (await this.getUser?.execute())?.value;
    const other = (await this.notes.list()).find(
      (note) => isSameId(note.service, service?.id) && isSameId(note.user, user?.id) && !isSameId(note.id, id),
    );
    if (!other) return;
    this.unanswered.follow(other.id);
    throw new OutcomeUnknown(this.bookings.getCheckoutLocalization().unknown);
  }

  private async payAndBook({ booking, isPriceRead, pay }: Checkout): Promise<BookingTransaction> {
    const { id } = booking;
    const texts = this.bookings.getCheckoutLocalization();
    if (await this.isSent(id)) throw new OutcomeUnknown(texts.unknown);
    // Its number tells nothing of the new time. That costs nothing: the customer can simply try again.
    if (booking.reference_number) return (await this.bookings.checkout(id, await pay())).value;
    if (isPriceRead) {
      const { value: present } = await this.bookings.getBookingTransaction(id, true);
      if (present.reference_number) {
        await this.notes.drop(id);
        return present;
      }
      if (getTotal(present)?.value !== getTotal(booking)?.value) throw new PriceChanged(texts.price_changed, present);
    }

    const expectSession = this.auth.createSessionCheck();
    const user = (await this.getUser?.execute())?.value;
    // The next payment finds what became of the one before, if it gets that far.
    let isFormerOpen = this.unanswered.stop(id);
    const keepNote = async (taken?: PaymentResult): Promise<CheckoutNote> => {
      const { payment_method_id, type, token } = taken ?? {};
      const payment = taken && { payment_method_id, type, token };
      const service = booking.service?.id;
      const note = { id, service, user: user?.id, isGuest: user?.isAnonymous, at: Date.now(), payment };
      isFormerOpen = false;
      await this.notes.keep(note);
      return note;
    };
    const payment = await pay(keepNote).catch(async (error: Failure) => {
      if (isFormerOpen || error.code === PAYMENT_UNKNOWN) this.unanswered.follow(id, true);
      else await this.notes.drop(id);
      throw error;
    });
    const note = await keepNote(payment.isTaken ? payment : undefined);
    // Another window may have signed the customer out while the card was charged.
    expectSession();
    try {
      const { value: transaction } = await this.bookings.checkout(id, payment);
      await this.notes.drop(id);
      return transaction;
    } catch (failure) {
      const error = failure as Failure;
      if (isRefusal(error)) await this.notes.drop(id);
      if (isRefusal(error) || isSessionOver(error)) throw error;
    }
    // A phone may have slept for longer than the studio works at it: its first answer is not the last.
    const outcome = await this.unanswered.ask({ ...note, at: Date.now() });
    if (outcome?.error) throw outcome.error;
    if (outcome?.isMade) return outcome.transaction!;
    this.unanswered.follow(id, true);
    throw new OutcomeUnknown(texts.unknown);
  }

  /**
   * Whether the studio may still be booking. Where only the provider was asked for the money, as in Stripe's sheet that was
   * open when the page was loaded anew, customers can pay: what it has taken counts then.
   */
  private async isSent(id: Id): Promise<boolean> {
    if (!this.unanswered.isFollowed(id)) return false;
    const note = await this.notes.find(id);
    return !!note && (!note.payment || !!note.payment.token);
  }
}
