import {
  IBookConfigurationRepositoryType,
  type AvailabilityQuery,
  type IBookConfigurationRepository,
  type IBookingTransactionsRepository,
} from '#/Book/Data/types';
import type { AvailabilityConfig, BookingTransaction, ChoiceItem, Id } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { ICheckoutService } from '../Checkout/types';
import type {
  BookingProcessProgress,
  BookingProcessState,
  BookingStepRequest,
  IBookingTransactionService,
} from '../types';
import { getAvailabilityConfig, isSlotExpired, returnToAvailability } from './availability';
import { getCustomer, keepPosition } from './bookings';
import { getBookingTransactionPosition, getNextPosition } from './positions';
import { ProcessContextType, type ProcessContext } from './ProcessContext';
import { followProgress } from './progress';
import { tellOutcome } from './Steps/conclude';
import { goBack, goToChoiceItem, leave } from './Steps/goBack';
import { goOn } from './Steps/goOn';
import { open } from './Steps/open';
import { changePrice, checkout, finish } from './Steps/payment';
import { saveAnswers, type SavedAnswers } from './Steps/saveAnswers';
import { openTip, takeTip } from './Steps/tips';
import type { WaitingCaller } from './WaitingCaller';

const steps = { init: open, booking: goOn, checkout, finish };

/** A step that is under way. */
interface Run {
  /** Of the booking, unless there was none yet. */
  id?: Id;
  answer: Promise<BookingProcessState>;
}

/** Opens the booking's screen, and has each step that this asks for carried out. */
@injectable({
  type: 'singleton',
  dependencies: [ProcessContextType, IBookConfigurationRepositoryType, IAuthRepositoryType],
})
export class BookingTransactionService implements IBookingTransactionService {
  readonly getNextPosition = getNextPosition;
  readonly getBookingTransactionPosition = getBookingTransactionPosition;
  /** Of the booking whose tip was opened last. */
  private tippedId?: Id;
  private readonly running = new Map<'continue' | 'back', Run>();

  constructor(
    private context: ProcessContext,
    private readonly configuration: IBookConfigurationRepository,
    auth: IAuthRepository,
  ) {
    auth.onSessionChange(this, () => {
      this.tippedId = undefined;
      context.state.forgetCustomer();
    });
    this.checkouts.outcomes.observe(this, (outcome) => {
      if (outcome) tellOutcome(this.context, outcome, () => this.open(outcome.id)).catch(reportError);
    });
  }

  get opening(): object {
    return this.context.caller;
  }

  get checkouts(): ICheckoutService {
    return this.context.checkouts;
  }

  get isBooked(): boolean {
    return this.context.caller.isServed;
  }

  getState(): Observable<BookingProcessState> {
    return this.context.state.observable;
  }

  updateState(patch: Partial<BookingProcessState>, refresh?: boolean): void {
    this.context.state.update(patch, refresh);
  }

  getBookingProcessProgress(owner: object): Observable<BookingProcessProgress> {
    return followProgress(this.getState(), owner);
  }

  async process(id?: Id): Promise<BookingTransaction | null> {
    return (await this.open(id)).wait();
  }

  async reschedule(id: Id): Promise<BookingTransaction | null> {
    await this.context.bookings.rescheduleBookingTransaction(id);
    return this.process(id);
  }

  continue(request: BookingStepRequest): Promise<BookingProcessState> {
    return this.runOnce('continue', request, () => this.takeStep(request));
  }

  back(request: BookingStepRequest): Promise<BookingProcessState> {
    return this.runOnce('back', request, () => goBack(this.context, request));
  }

  backToChoiceItem(shown: ChoiceItem[], id: Id, choiceItemId: Id): Promise<BookingProcessState> {
    return this.show(goToChoiceItem(this.context, shown, id, choiceItemId));
  }

  skip(request: BookingStepRequest): Promise<void> {
    return leave(this.context, request);
  }

  async requireMembership(): Promise<boolean> {
    if (!this.context.getUser) throw new Error('Unable to load user!');
    const { transaction } = this.context.state.value;
    if (!transaction) throw new Error('Transaction is missing!');
    const { user } = await getCustomer(this.context);
    return !!user?.membership || this.context.coordinator.navigateToMembership(transaction.id);
  }

  getAvailabilityConfig(query: AvailabilityQuery, force?: boolean): Promise<Observable<AvailabilityConfig>> {
    return getAvailabilityConfig(this.context, query, force);
  }

  async saveChoiceItems(id: Id, items: ChoiceItem[]): Promise<SavedAnswers> {
    const { context } = this;
    const saved = await saveAnswers(context, id, items);
    if (!context.caller.isReplaced) context.state.update({ transaction: saved.transaction });
    return saved;
  }

  applyPromoCode(id: Id, code: string): Promise<Pick<SavedAnswers, 'transaction'>> {
    return this.saveCode(id, (bookings) => bookings.applyPromoCode(id, code));
  }

  removePromoCode(id: Id): Promise<Pick<SavedAnswers, 'transaction'>> {
    return this.saveCode(id, (bookings) => bookings.removePromoCode(id));
  }

  showTip(request: BookingStepRequest): Promise<BookingProcessState> {
    this.tippedId = request.id;
    return openTip(this.context, request);
  }

  onTip(tip: ChoiceItem): Promise<SavedAnswers> {
    return takeTip(this.context, tip, this.tippedId);
  }

  private async open(id?: Id): Promise<WaitingCaller> {
    const former = this.context;
    const { caller } = (this.context = former.renew());
    this.running.clear();
    this.updateState({ skip: false });
    try {
      await former.coordinator.navigateToBookingProcess(id);
    } catch (error) {
      this.context = former;
      throw error;
    }
    former.caller.giveWay();
    return caller;
  }

  private saveCode(
    id: Id,
    save: (bookings: IBookingTransactionsRepository) => Promise<Observable<BookingTransaction>>,
  ): Promise<Pick<SavedAnswers, 'transaction'>> {
    const { bookings, state } = this.context;
    const { transaction } = state.value;
    return changePrice(this.context, id, async () => ({
      transaction: keepPosition(await save(bookings), transaction?.state?.position),
    }));
  }

  /**
   * A second press gets the answer to the first, and so does a screen that is made anew meanwhile. At the checkout the
   * customer either pays or goes back.
   */
  private runOnce(
    press: 'continue' | 'back',
    { id, process_step }: BookingStepRequest,
    takeStep: () => Promise<BookingProcessState>,
  ): Promise<BookingProcessState> {
    const other = press === 'back' ? 'continue' : 'back';
    const running = this.running.get(press) ?? (process_step === 'checkout' ? this.running.get(other) : undefined);
    if (running && (!running.id || !id || isSameId(running.id, id))) return running.answer;
    const answer = this.show(takeStep()).finally(() => {
      if (this.running.get(press)?.answer === answer) this.running.delete(press);
    });
    this.running.set(press, { id, answer });
    return answer;
  }

  private async takeStep({ process_step = 'init', ...request }: BookingStepRequest): Promise<BookingProcessState> {
    const step = steps[process_step];
    if (!step) throw new Error(`Step ${process_step} is not implemented!`);
    return step(this.context, request).catch(async (error: Error & { code?: unknown }) => {
      if (!isSlotExpired(error) || request.id === undefined) throw error;
      return { ...(await returnToAvailability(this.context, request.id)), notice: error.message };
    });
  }

  private async show(answer: Promise<BookingProcessState>): Promise<BookingProcessState> {
    const { context } = this;
    const result = await answer;
    if (context.caller.isReplaced) return result;
    const position = result.transaction?.state?.position ?? 'init';
    const shown = { skip: false, ...result, primary_banners: this.configuration.getBookingProcessBanners(position) };
    // It is told once, with this answer.
    this.updateState({ ...shown, notice: undefined });
    return shown;
  }
}
