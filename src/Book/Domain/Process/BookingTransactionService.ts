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
import { goBack, goToChoiceItem, leave } from './goBack';
import { goOn } from './goOn';
import { open } from './open';
import { checkout, finish, showPrice, showSuccess } from './payment';
import { getBookingTransactionPosition, getNextPosition } from './positions';
import { followProgress } from './progress';
import { saveAnswers, type SavedAnswers } from './saveAnswers';
import { openTip, takeTip } from './tips';
import { ToolsType, type Tools } from './Tools';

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
  dependencies: [ToolsType, IBookConfigurationRepositoryType, IAuthRepositoryType],
})
export class BookingTransactionService implements IBookingTransactionService {
  readonly getNextPosition = getNextPosition;
  readonly getBookingTransactionPosition = getBookingTransactionPosition;
  private running: Run | undefined;
  /** Another one with each booking that is opened. */
  private opening = {};

  constructor(
    private readonly tools: Tools,
    private readonly configuration: IBookConfigurationRepository,
    auth: IAuthRepository,
  ) {
    auth.onSessionChange(this, () => tools.state.forgetCustomer());
  }

  getState(): Observable<BookingProcessState> {
    return this.tools.state.observable;
  }

  updateState(patch: Partial<BookingProcessState>, refresh?: boolean): void {
    this.tools.state.update(patch, refresh);
  }

  getBookingProcessProgress(owner: object): Observable<BookingProcessProgress> {
    return followProgress(this.getState(), owner);
  }

  async process(id?: Id): Promise<BookingTransaction | null> {
    this.opening = {};
    this.running = undefined;
    this.updateState({ skip: false });
    await this.tools.coordinator.navigateToBookingProcess(id);
    return this.tools.caller.wait();
  }

  async reschedule(id: Id): Promise<BookingTransaction | null> {
    await this.tools.bookings.rescheduleBookingTransaction(id);
    return this.process(id);
  }

  /** A second press gets the answer to the first, and so does a screen that is made anew meanwhile. */
  continue(request: BookingStepRequest): Promise<BookingProcessState> {
    const { id } = request;
    const { running } = this;
    if (running && (!running.id || !id || isSameId(running.id, id))) return running.answer;
    const answer = this.show(this.takeStep(request)).finally(() => {
      if (this.running?.answer === answer) this.running = undefined;
    });
    this.running = { id, answer };
    return answer;
  }

  back(request: BookingStepRequest): Promise<BookingProcessState> {
    return this.show(goBack(this.tools, request));
  }

  backToChoiceItem(shown: ChoiceItem[], id: Id, choiceItemId: Id): Promise<BookingProcessState> {
    return this.show(goToChoiceItem(this.tools, shown, id, choiceItemId));
  }

  skip(request: BookingStepRequest): Promise<void> {
    return leave(this.tools, request);
  }

  async requireMembership(): Promise<boolean> {
    if (!this.tools.getUser) throw new Error('Unable to load user!');
    const { transaction } = this.tools.state.value;
    if (!transaction) throw new Error('Transaction is missing!');
    const { user } = await getCustomer(this.tools);
    return !!user?.membership || this.tools.coordinator.navigateToMembership(transaction.id);
  }

  getAvailabilityConfig(query: AvailabilityQuery, force?: boolean): Promise<Observable<AvailabilityConfig>> {
    return getAvailabilityConfig(this.tools, query, force);
  }

  saveChoiceItems(id: Id, items: ChoiceItem[]): Promise<SavedAnswers> {
    return saveAnswers(this.tools, id, items);
  }

  async applyPromoCode(id: Id, code: string): Promise<Pick<SavedAnswers, 'transaction'>> {
    const { value: transaction } = await this.tools.bookings.applyPromoCode(id, code);
    await showPrice(this.tools, { transaction });
    return { transaction };
  }

  async removePromoCode(id: Id): Promise<Pick<SavedAnswers, 'transaction'>> {
    const { value: transaction } = await this.tools.bookings.removePromoCode(id);
    await showPrice(this.tools, { transaction });
    return { transaction };
  }

  showTip(request: BookingStepRequest): Promise<BookingProcessState> {
    return openTip(this.tools, request);
  }

  onTip(tip: ChoiceItem): Promise<SavedAnswers> {
    return takeTip(this.tools, tip);
  }

  private async takeStep({ process_step = 'init', ...request }: BookingStepRequest): Promise<BookingProcessState> {
    const step = steps[process_step];
    if (!step) throw new Error(`Step ${process_step} is not implemented!`);
    return step(this.tools, request).catch((error: Error & { code?: unknown }) => {
      if (error.code !== BookingProcessErrorsDTO.slot_expired || request.id === undefined) throw error;
      return returnToAvailability(this.tools, request.id);
    });
  }

  private async show(answer: Promise<BookingProcessState>): Promise<BookingProcessState> {
    const { opening } = this;
    const result = await answer;
    // By now the customer may have opened another booking.
    if (opening !== this.opening) return result;
    const skip = result.process_step === 'finish' && !!result.settings.disable_thank_you;
    if (skip) await showSuccess(this.tools, result.transaction!);
    const position = result.transaction?.state?.position ?? 'init';
    const shown = { ...result, skip, primary_banners: this.configuration.getBookingProcessBanners(position) };
    this.updateState(shown);
    return shown;
  }
}
