import { isRefusal, isSessionOver, type Failure } from '#/Book/Data/Booking/checkoutFailures';
import {
  IBookingTransactionsRepositoryType,
  ICheckoutNotesType,
  type CheckoutNote,
  type IBookingTransactionsRepository,
  type ICheckoutNotes,
} from '#/Book/Data/types';
import {
  IFindPaymentUseCaseType,
  IGetUserUseCaseType,
  type BookingTransaction,
  type Id,
  type IFindPaymentUseCase,
  type IGetUserUseCase,
  type PaymentResult,
  type User,
} from '#/Book/types';
import { SessionEnded } from '#/Core/Data/Server/failures';
import { LATE_WORK, TIME_LIMIT } from '#/Core/Data/Server/withinTime';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { isUnreachable } from '#/Core/Frame/Helpers/orCopy';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { unlessReserved } from '#/Platform/Storage/otherTabs';
import { turnOf } from './turnOf';
import type { CheckoutOutcome, IUnansweredCheckouts } from './types';
import { untilAnswered } from './untilAnswered';

/** In milliseconds from a checkout on. */
const WORKING_TIME = TIME_LIMIT + LATE_WORK;

/** In milliseconds. A bank that takes longer may still agree, but customers who buy something else don't wait for it. */
const BANK_TIME = 15 * 60_000;

@injectable({
  type: 'singleton',
  dependencies: [
    IBookingTransactionsRepositoryType,
    ICheckoutNotesType,
    IAuthRepositoryType,
    IGetUserUseCaseType,
    IFindPaymentUseCaseType,
  ],
})
export class UnansweredCheckouts implements IUnansweredCheckouts {
  readonly outcomes = new Observable<CheckoutOutcome | undefined>();
  /** What the studio is asked until it tells, by booking. */
  private readonly questions = new Map<string, object>();

  constructor(
    private readonly bookings: IBookingTransactionsRepository,
    private readonly notes: ICheckoutNotes,
    private readonly auth: IAuthRepository,
    private readonly getUser?: IGetUserUseCase,
    private readonly findPayment?: IFindPaymentUseCase,
  ) {
    auth.onSessionChange(this, () => {
      this.questions.clear();
      void this.resume();
    });
  }

  async resume(): Promise<void> {
    if (!this.auth.getSID().value) return;
    const expectSession = this.auth.createSessionCheck();
    try {
      const notes = await this.notes.list();
      if (!notes.length) return;
      const { user } = await untilAnswered(() => this.findCustomer(expectSession));
      for (const note of notes) {
        // What a guest has booked goes along into the account that they sign in to.
        const isPassedOn = note.isGuest && !!user && !user.isAnonymous;
        if (isPassedOn) await this.notes.keep({ ...note, user: user.id, isGuest: false });
        if (isPassedOn || note.user === undefined || isSameId(note.user, user?.id)) this.follow(note.id);
      }
    } catch (error) {
      if (!isSessionOver(error as Failure)) reportError(error);
    }
  }

  isFollowed(id?: Id): boolean {
    return this.questions.has(String(id));
  }

  follow(id: Id, hasAsked?: boolean): void {
    if (this.isFollowed(id)) return;
    const key = String(id);
    const question = {};
    this.questions.set(key, question);
    const isOver = () => this.questions.get(key) !== question;
    const ask = () =>
      unlessReserved(turnOf(id), async () => {
        const note = await this.notes.find(id);
        // Another tab may have told the customer already.
        return note && !isOver() ? this.ask(note) : null;
      });
    const end = (outcome?: CheckoutOutcome | null) => {
      if (isOver()) return;
      this.questions.delete(key);
      if (outcome) this.outcomes.next(outcome);
    };
    const fail = (error: Failure) => {
      end();
      if (!isSessionOver(error)) reportError(error);
    };
    void untilAnswered(ask, hasAsked).then(end, fail);
  }

  stop(id: Id): boolean {
    return this.questions.delete(String(id));
  }

  async settle(note: CheckoutNote): Promise<boolean> {
    const { id } = note;
    this.stop(id);
    const outcome = await unlessReserved(turnOf(id), () => this.ask(note, true));
    if (outcome) this.outcomes.next(outcome);
    // As long as there is a note of it.
    this.follow(id, true);
    return !!outcome;
  }

  async ask(note: CheckoutNote, isLeft = note.isLeft): Promise<CheckoutOutcome | undefined> {
    const { id } = note;
    // Noted by a clock that was fast, and has been put right since.
    const at = Math.min(note.at, Date.now());
    if (at < note.at) await this.notes.keep({ ...note, at });
    const expectSession = this.auth.createSessionCheck();
    let { payment } = note;
    let transaction: BookingTransaction | undefined;
    let isMade = false;
    let error: Error | undefined;
    try {
      transaction = (await this.bookings.findBookingTransaction(id)) ?? undefined;
      // Noted while nobody knew whose it is: this customer does not have it.
      if (!transaction && note.user === undefined) throw new SessionEnded();
      isMade = !!transaction?.reference_number;
      if (payment && !payment.token) payment = isMade || !transaction ? undefined : await this.findPaid(note, payment);
      // The session may have ended while the provider was asked.
      expectSession();
      // The note stays: the bank may still agree.
      if (payment && !payment.token) return isLeft && Date.now() > at + BANK_TIME ? { id, isMade } : undefined;
      // All other ways of paying are charged by the checkout itself: only the customer may send that once more.
      if (payment) {
        transaction = (await this.bookings.checkout(id, payment, true)).value;
        isMade = true;
      }
      const isOpen = !isMade && !(isLeft && note.payment) && Date.now() < at + WORKING_TIME;
      if (transaction && isOpen) return undefined;
    } catch (failure) {
      if (isSessionOver(failure as Failure)) throw failure;
      if (!isRefusal(failure as Failure)) return undefined;
      // Who has only closed the payment is asked whether to go on.
      if (!payment || payment.isTaken) error = failure as Failure;
    }
    // Phones reserve nothing: the customer may be paying once more by now, with a note of its own.
    const present = await this.notes.find(id);
    if (present && present.at > at) return undefined;
    await this.notes.drop(id);
    return { id, isMade, transaction: isLeft && !isMade && !error ? undefined : transaction, error };
  }

  private async findCustomer(expectSession: () => void): Promise<{ user?: User | null } | undefined> {
    expectSession();
    try {
      return { user: (await this.getUser?.execute())?.value };
    } catch (error) {
      if (isUnreachable((error as Failure).code)) return undefined;
      throw error;
    }
  }

  /**
   * The application may have been closed before it heard that the money was taken. Fails as long as neither the studio nor
   * the provider can be asked, and has no token as long as the bank is.
   */
  private async findPaid(note: CheckoutNote, asked: PaymentResult): Promise<PaymentResult | undefined> {
    try {
      const payment = await this.findPayment?.execute({ ...asked, transaction_id: note.id });
      if (payment?.isTaken) await this.notes.keep({ ...note, payment });
      return payment;
    } catch (error) {
      if (isRefusal(error as Failure)) return undefined;
      throw error;
    }
  }
}
