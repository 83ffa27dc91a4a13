import { getTotal } from '#/Book/Data/Booking/getTotal';
import {
  IBookingTransactionsRepositoryType,
  ICheckoutNotesType,
  type CheckoutNote,
  type IBookingTransactionsRepository,
  type ICheckoutNotes,
} from '#/Book/Data/types';
import { IGetUserUseCaseType, type BookingTransaction, type Id, type IGetUserUseCase, type User } from '#/Book/types';
import { SessionEnded } from '#/Core/Data/Server/failures';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, INVALID_AUTHORIZATION, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { isUnreachable } from '#/Core/Frame/Helpers/orCopy';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { reserve, unlessReserved } from '#/Platform/Storage/otherTabs';
import { PAYMENT_UNKNOWN } from '../types';
import { OutcomeUnknown, PriceChanged } from './failures';
import type { Checkout, CheckoutOutcome, ICheckoutService } from './types';
import { untilAnswered } from './untilAnswered';

type Failure = Error & { code?: unknown };

/** In milliseconds from a checkout on: its time-out, and two minutes more for a studio that is still at work. */
const WORKING_TIME = 135_000;

/** No tab asks about a booking that another one is paying. */
const turnOf = (id: Id): string => `checkout/${id}`;

const isSessionOver = (error: Failure): boolean =>
  error instanceof SessionEnded || error.code === INVALID_AUTHORIZATION;

/** Whether the studio has decided: a lost connection and a session that has ended say nothing of the booking. */
const isRefusal = (error: Failure): boolean =>
  typeof error.code === 'number' && !isSessionOver(error) && !isUnreachable(error.code);

@injectable({
  type: 'singleton',
  dependencies: [IBookingTransactionsRepositoryType, ICheckoutNotesType, IAuthRepositoryType, IGetUserUseCaseType],
})
export class CheckoutService implements ICheckoutService {
  readonly outcomes = new Observable<CheckoutOutcome | undefined>();
  /** With the booking of each: customers may open another one meanwhile. */
  private readonly payments = new Map<Promise<unknown>, string>();
  /** By booking: what the studio is asked about, until it tells. */
  private readonly questions = new Map<string, Promise<unknown>>();

  constructor(
    private readonly bookings: IBookingTransactionsRepository,
    private readonly notes: ICheckoutNotes,
    private readonly auth: IAuthRepository,
    private readonly getUser?: IGetUserUseCase,
  ) {
    auth.onSessionChange(this, () => {
      this.questions.clear();
      void this.resume();
    });
  }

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
    return this.questions.has(String(id)) || [...this.payments.values()].includes(String(id));
  }

  async whenOver(): Promise<void> {
    while (this.payments.size || this.questions.size) {
      await Promise.allSettled([...this.payments.keys(), ...this.questions.values()]);
    }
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
        if (isPassedOn || isSameId(note.user, user?.id)) this.askAbout(note.id);
      }
    } catch (error) {
      if (!isSessionOver(error as Failure)) reportError(error);
    }
  }

  private async payAndBook({ id, shown, pay }: Checkout): Promise<BookingTransaction> {
    const texts = this.bookings.getCheckoutLocalization();
    if (this.questions.has(String(id))) throw new OutcomeUnknown(texts.unknown);
    // Another time for what is bought costs nothing: the customer can simply try again.
    if (shown?.reference_number) return (await this.bookings.checkout(id, await pay())).value;
    if (shown) {
      const { value: present } = await this.bookings.getBookingTransaction(id, true);
      if (present.reference_number) return present;
      if (getTotal(present)?.value !== getTotal(shown)?.value) throw new PriceChanged(texts.price_changed, present);
    }

    const user = (await this.getUser?.execute())?.value;
    const note: CheckoutNote = { id, user: user?.id, isGuest: user?.isAnonymous, at: Date.now() };
    // Before the payment: the application may be closed while the provider takes the money.
    await this.notes.keep(note);
    const payment = await pay().catch(async (error: Failure) => {
      if (error.code !== PAYMENT_UNKNOWN) await this.notes.drop(id);
      throw error;
    });
    const { payment_method_id, type, token, isTaken } = payment;
    const sent = { ...note, at: Date.now(), ...(isTaken && { payment: { payment_method_id, type, token } }) };
    await this.notes.keep(sent);
    try {
      const { value: transaction } = await this.bookings.checkout(id, payment);
      await this.notes.drop(id);
      return transaction;
    } catch (failure) {
      const error = failure as Failure;
      if (isRefusal(error)) await this.notes.drop(id);
      if (isRefusal(error) || isSessionOver(error)) throw error;
    }
    const outcome = await this.ask(sent);
    if (outcome?.error) throw outcome.error;
    if (outcome?.isMade) return outcome.transaction!;
    this.askAbout(id, true);
    throw new OutcomeUnknown(texts.unknown);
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

  /** In this session alone. */
  private askAbout(id: Id, hasAsked?: boolean): void {
    const key = String(id);
    if (this.questions.has(key)) return;
    const expectSession = this.auth.createSessionCheck();
    const ask = async () => {
      expectSession();
      return unlessReserved(turnOf(id), async () => {
        const note = (await this.notes.list()).find((one) => isSameId(one.id, id));
        // Another tab may have told the customer already.
        return note ? this.ask(note) : { id, isMade: false };
      });
    };
    const end = (outcome?: CheckoutOutcome) => {
      if (this.questions.get(key) === question) this.questions.delete(key);
      if (outcome) this.outcomes.next(outcome);
    };
    const fail = (error: Failure) => {
      end();
      if (!isSessionOver(error)) reportError(error);
    };
    const question = untilAnswered(ask, hasAsked).then(end, fail);
    this.questions.set(key, question);
  }

  /** Nothing as long as the studio can't tell. */
  private async ask({ id, at, payment }: CheckoutNote): Promise<CheckoutOutcome | undefined> {
    let transaction: BookingTransaction | undefined;
    let outcome: CheckoutOutcome;
    try {
      transaction = (await this.bookings.findBookingTransaction(id)) ?? undefined;
      const isMade = !!transaction?.reference_number;
      if (transaction && !isMade && !payment && Date.now() < at + WORKING_TIME) return undefined;
      outcome =
        transaction && !isMade && payment
          ? { id, isMade: true, transaction: (await this.bookings.checkout(id, payment, true)).value }
          : { id, isMade, transaction };
    } catch (failure) {
      const error = failure as Failure;
      if (isSessionOver(error)) throw error;
      if (!isRefusal(error)) return undefined;
      outcome = { id, isMade: false, transaction, error };
    }
    await this.notes.drop(id);
    return outcome;
  }
}
