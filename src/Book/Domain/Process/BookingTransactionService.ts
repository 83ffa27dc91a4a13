import {
  IBookConfigurationRepositoryType,
  type AvailabilityQuery,
  type IBookConfigurationRepository,
} from '#/Book/Data/types';
import type { AvailabilityConfig, BookingTransaction, ChoiceItem, Id } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import {
  BookingProcessErrorsDTO,
  type BookingProcessProgress,
  type BookingProcessState,
  type BookingStepRequest,
  type IBookingTransactionService,
} from '../types';
import { getAvailabilityConfig, returnToAvailability } from './availability';
import { getCustomer } from './bookings';
import { getBookingTransactionPosition, getNextPosition } from './positions';
import { ProcessContextType, type ProcessContext } from './ProcessContext';
import { followProgress } from './progress';
import { goBack, goToChoiceItem, leave } from './Steps/goBack';
import { goOn } from './Steps/goOn';
import { open } from './Steps/open';
import { checkout, finish, showPrice } from './Steps/payment';
import { saveAnswers, type SavedAnswers } from './Steps/saveAnswers';
import { openTip, takeTip } from './Steps/tips';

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
  }

  get opening(): object {
    return this.context.caller;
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
    return caller.wait();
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

  saveChoiceItems(id: Id, items: ChoiceItem[]): Promise<SavedAnswers> {
    return saveAnswers(this.context, id, items);
  }

  async applyPromoCode(id: Id, code: string): Promise<Pick<SavedAnswers, 'transaction'>> {
    const { value: transaction } = await this.context.bookings.applyPromoCode(id, code);
    await showPrice(this.context, { transaction });
    return { transaction };
  }

  async removePromoCode(id: Id): Promise<Pick<SavedAnswers, 'transaction'>> {
    const { value: transaction } = await this.context.bookings.removePromoCode(id);
    await showPrice(this.context, { transaction });
    return { transaction };
  }

  showTip(request: BookingStepRequest): Promise<BookingProcessState> {
    this.tippedId = request.id;
    return openTip(this.context, request);
  }

  onTip(tip: ChoiceItem): Promise<SavedAnswers> {
    return takeTip(this.context, tip, this.tippedId);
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
    return step(this.context, request).catch((error: Error & { code?: unknown }) => {
      if (error.code !== BookingProcessErrorsDTO.slot_expired || request.id === undefined) throw error;
      return returnToAvailability(this.context, request.id);
    });
  }

  private async show(answer: Promise<BookingProcessState>): Promise<BookingProcessState> {
    const { context } = this;
    const result = await answer;
    if (context.caller.isReplaced) return result;
    const position = result.transaction?.state?.position ?? 'init';
    const shown = { skip: false, ...result, primary_banners: this.configuration.getBookingProcessBanners(position) };
    this.updateState(shown);
    return shown;
  }
}
