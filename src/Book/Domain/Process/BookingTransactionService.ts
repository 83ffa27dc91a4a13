import {
  IBookConfigurationRepositoryType,
  type AvailabilityQuery,
  type IBookConfigurationRepository,
} from '#/Book/Data/types';
import type { AvailabilityConfig, BookingTransaction, ChoiceItem, Id } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import {
  BookingProcessErrorsDTO,
  type BookingProcessProgress,
  type BookingProcessState,
  type BookingStepRequest,
  type IBookingTransactionService,
} from '../types';
import { getAvailabilityConfig, returnToAvailability } from './availability';
import { getCustomer, getTip, load } from './bookings';
import { goBack, goToChoiceItem, leave } from './goBack';
import { goOn } from './goOn';
import { open } from './open';
import { checkout, finish, reloadPaymentForm } from './payment';
import { getBookingTransactionPosition, getNextPosition } from './positions';
import { followProgress } from './progress';
import { saveAnswers, type SavedAnswers } from './saveAnswers';
import { ToolsType, type Tools } from './Tools';

const steps = { init: open, booking: goOn, checkout, finish };

/** A step that is under way. */
interface Run {
  /** Of the booking, unless there was none yet. */
  id?: Id;
  answer: Promise<BookingProcessState>;
}

const createState = (): BookingProcessState => ({
  settings: {},
  can_go_back: false,
  choice_items: [],
  transaction: null,
  process_step: 'init',
  user: null,
  phones: [],
  addresses: [],
  tip: null,
  refresh: false,
});

@injectable({
  type: 'singleton',
  dependencies: [ToolsType, ICoreCoordinatorServiceType, IBookConfigurationRepositoryType, IAuthRepositoryType],
})
export class BookingTransactionService implements IBookingTransactionService {
  readonly getNextPosition = getNextPosition;
  readonly getBookingTransactionPosition = getBookingTransactionPosition;
  private readonly state = new Observable(createState());
  private running: Run | undefined;
  /** Another one with each booking that is opened. */
  private opening = {};

  constructor(
    private readonly tools: Tools,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
    private readonly configuration: IBookConfigurationRepository,
    auth: IAuthRepository,
  ) {
    // A booking can go on after a sign-in: its id stays.
    auth.onSessionChange(this, () => {
      const { transaction } = this.state.value;
      this.updateState({ user: null, phones: [], addresses: [], transaction: transaction && { id: transaction.id } });
    });
  }

  getState(): Observable<BookingProcessState> {
    return this.state;
  }

  updateState(patch: Partial<BookingProcessState>, refresh = false): void {
    this.state.update({ ...patch, refresh });
  }

  getBookingProcessProgress(owner: object): Observable<BookingProcessProgress> {
    return followProgress(this.state, owner);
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
    const answer = this.run(request).finally(() => {
      if (this.running?.answer === answer) this.running = undefined;
    });
    this.running = { id, answer };
    return answer;
  }

  async back(request: BookingStepRequest): Promise<BookingProcessState> {
    return this.publish(await goBack(this.tools, request));
  }

  async backToChoiceItem(shown: ChoiceItem[], id: Id, choiceItemId: Id): Promise<BookingProcessState> {
    return this.publish(await goToChoiceItem(this.tools, shown, id, choiceItemId));
  }

  skip(request: BookingStepRequest): Promise<void> {
    return leave(this.tools, request);
  }

  async requireMembership(): Promise<boolean> {
    if (!this.tools.getUser) throw new Error('Unable to load user!');
    const { transaction } = this.state.value;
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
    return this.showPrice(await this.tools.bookings.applyPromoCode(id, code));
  }

  async removePromoCode(id: Id): Promise<Pick<SavedAnswers, 'transaction'>> {
    return this.showPrice(await this.tools.bookings.removePromoCode(id));
  }

  async showTip({ id, choice_items, process_step = 'booking' }: BookingStepRequest): Promise<BookingProcessState> {
    const loaded = await load(this.tools, id);
    const tip = getTip(this.tools, loaded.transaction);
    const { settings } = this.state.value;
    const shown = { ...loaded, settings, process_step, choice_items, can_go_back: true, tip };
    this.updateState(shown);
    if (!tip) throw new Error('Tip choice item is not found!');
    await this.tools.coordinator.navigateToTipChoiceItem(tip);
    return shown;
  }

  async onTip(tip: ChoiceItem): Promise<SavedAnswers> {
    const { transaction, choice_items } = this.state.value;
    if (!transaction) throw new Error('Booking transaction is missing in booking transaction params!');
    const { coreCoordinatorService: core } = this;
    await core.showLoading();
    try {
      const saved = await saveAnswers(this.tools, transaction.id, choice_items, tip);
      this.updateState(saved, true);
      await this.reloadPaymentForm(transaction.id);
      core.hideLoading();
      return saved;
    } catch (error) {
      core.hideLoading();
      await core.showError({ description: (error as Error).message });
      throw error;
    }
  }

  private async run({ process_step = 'init', ...request }: BookingStepRequest): Promise<BookingProcessState> {
    const { opening, tools } = this;
    const step = steps[process_step];
    if (!step) throw new Error(`Step ${process_step} is not implemented!`);
    const result = await step(tools, request).catch((error: Error & { code?: unknown }) => {
      if (error.code !== BookingProcessErrorsDTO.slot_expired || request.id === undefined) throw error;
      return returnToAvailability(tools, request.id);
    });
    // By now the customer may have opened another booking.
    return opening === this.opening ? this.conclude(result) : result;
  }

  /** Businesses can do without the last page: a pop-up tells that it is booked, and the screen stays as it is. */
  private async conclude(result: BookingProcessState): Promise<BookingProcessState> {
    const skip = result.process_step === 'finish' && !!result.settings.disable_thank_you;
    if (skip) await this.showSuccess(result.transaction!);
    return this.publish({ ...result, skip });
  }

  private showSuccess(transaction: BookingTransaction): Promise<string> {
    const { title, ok } = this.tools.bookings.getSuccessAlertLocalization();
    const onPress = () => {
      this.coreCoordinatorService.hidePopUp();
      this.tools.caller.resolve(transaction);
    };
    return this.coreCoordinatorService.showPopUp({
      title,
      description: transaction.state?.title ?? '',
      interactions: [{ type: 'primary', action: 'ok', text: ok, onPress }],
    });
  }

  private publish(result: BookingProcessState): BookingProcessState {
    const position = result.transaction?.state?.position ?? 'init';
    const shown = { ...result, primary_banners: this.configuration.getBookingProcessBanners(position) };
    this.updateState(shown);
    return shown;
  }

  private async showPrice({
    value: transaction,
  }: Observable<BookingTransaction>): Promise<Pick<SavedAnswers, 'transaction'>> {
    this.updateState({ transaction });
    await this.reloadPaymentForm(transaction.id);
    return { transaction };
  }

  private async reloadPaymentForm(id: Id): Promise<void> {
    if (this.state.value.process_step === 'checkout') await reloadPaymentForm(this.tools, id);
  }
}
