import { Animated, type ScrollViewInstance } from 'react-native';
import { PAYMENT_CANCELED } from '#/Book/Data/Booking/checkoutFailures';
import { findChoiceItemByType, findSearchChoiceItem, updateChoiceItem } from '#/Book/Data/Choices/choiceItems';
import { IRateBookingTransactionUseCaseType, type IRateBookingTransactionUseCase } from '#/Book/Domain/Booking/types';
import { IGetCancelPolicyUrlUseCaseType, type IGetCancelPolicyUrlUseCase } from '#/Book/Domain/Questions/types';
import {
  IBookingTransactionServiceType,
  ICoordinatorServiceType,
  type BookingProcessState,
  type BookingStepRequest,
  type IBookingTransactionService,
  type ICoordinatorService,
} from '#/Book/Domain/types';
import type { ChoiceItem, Id } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { openAddress } from '#/Core/Frame/Helpers/openAddress';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { run } from '#/Core/Frame/motion';
import type { PhoneNumber } from '#/Core/Presentation/Components/Fields/Phone/phoneNumber';
import { CoveredViewModel } from '../CoveredViewModel';
import { getContact, markOne } from './contact';
import { noBooking, showState, showTransaction } from './shownBooking';
import { isNextDisabled } from './summary';
import type { BookingProcessViewData, ContactField, IBookingProcessScreenViewModel } from './types';

/** In milliseconds: each way of the questions' fade. */
const FADE = 150;

/** In milliseconds: what follows at once on the end of a request keeps the cover. */
const COVER_STAYS = 10;

/**
 * What each opened booking has shown last. A sign-in within it has its screen made anew, which goes on with what the
 * customer has typed.
 */
const lastShown = new WeakMap<object, BookingProcessViewData>();

@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IRateBookingTransactionUseCaseType,
    IBookingTransactionServiceType,
    IGetCancelPolicyUrlUseCaseType,
    IAuthRepositoryType,
  ],
})
export class BookingProcessScreenViewModel
  extends CoveredViewModel<BookingProcessViewData>
  implements IBookingProcessScreenViewModel
{
  readonly opacity = new Animated.Value(1);
  private id?: Id;
  /** The service's, of the booking that is shown. */
  private opening?: object;
  /** Another one whenever all that is shown begins anew: what was asked before comes too late. */
  private turn = {};
  /** On the way to another question. It ends when that is shown. */
  private move?: Promise<void>;
  private scrollView?: ScrollViewInstance;
  /** Of the questions on screen, before the next one. */
  private readonly tasks = new Set<() => Promise<void>>();

  constructor(
    private readonly coordinator: Pick<ICoordinatorService, 'navigateToPrivacyPolicy' | 'navigateToLicenseAgreements'>,
    private readonly rateBooking: IRateBookingTransactionUseCase,
    private readonly bookings: IBookingTransactionService,
    getCancelPolicyUrl: IGetCancelPolicyUrlUseCase,
    auth: IAuthRepository,
  ) {
    super(
      { ...noBooking, cancel_policy_url: getCancelPolicyUrl.execute(), loading: false, error: '', is_canceled: false },
      COVER_STAYS,
    );
    bookings.getState().observe(this, (state) => {
      if (this.opening && state.refresh && !state.skip) this.show(state);
    });
    auth.onSessionChange(this, (hasEnded) => hasEnded && void this.forgetCustomer());
  }

  get disabledNextBtn(): boolean {
    return isNextDisabled(this.viewData);
  }

  readonly open = async (id?: Id): Promise<void> => {
    const { opening } = this.bookings;
    if (opening === this.opening) return;
    this.opening = opening;
    await this.begin(id);
  };

  readonly continue = async (): Promise<void> => {
    const { process_step, privacy_policy_agree, booking_transaction } = this.viewData;
    this.closeDetails();
    if (process_step === 'checkout' && !privacy_policy_agree) {
      this.updateViewData({ privacy_policy_agree_error: true });
      throw new Error('Privacy policy is required!');
    }
    const isSummary = booking_transaction?.state?.position === 'on_summary';
    await this.go(async () => {
      for (const task of this.tasks) await task();
      return this.bookings.continue({ ...this.request, ...(isSummary && getContact(this.viewData)) });
    });
  };

  readonly beforeNext = (task: () => Promise<void>): (() => void) => {
    this.tasks.add(task);
    return () => void this.tasks.delete(task);
  };

  readonly holdNext = (is_next_held: boolean): void => this.updateViewData({ is_next_held });

  readonly onBack = async (): Promise<void> => {
    // Whoever waits for the first question can leave at any time.
    if (this.viewData.process_step === 'init') this.startOver();
    await this.go(() => this.bookings.back(this.request));
  };

  readonly onEditChoiceItem = async (itemId: Id): Promise<void> => {
    const { id } = this;
    if (id !== undefined) await this.go(() => this.bookings.backToChoiceItem(this.viewData.choice_items, id, itemId));
  };

  readonly onChoiceItemsChange = (choice_items: ChoiceItem[]): void => {
    const before = findChoiceItemByType(this.viewData.choice_items, 'timeslot');
    const now = findChoiceItemByType(choice_items, 'timeslot');
    this.closeDetails();
    this.updateViewData({ choice_items });
    // Each pick is a new list. The price depends on it, and somebody else may be about to take the time.
    if (now?.value !== before?.value) void this.saveTime(before);
    else if (choice_items.length <= 1 && findSearchChoiceItem(choice_items)) void this.continue();
  };

  readonly onApplyPromoCode = (code: string): Promise<void> =>
    this.changePrice((id) => this.bookings.applyPromoCode(id, code));

  readonly onRemovePromoCode = (): Promise<void> => this.changePrice((id) => this.bookings.removePromoCode(id));

  readonly onTip = async (): Promise<void> => {
    if (!this.viewData.tip) return;
    this.closeDetails();
    await this.ask(() => this.bookings.showTip(this.request), this.show);
  };

  readonly selectRate = (rate: number): void => this.updateViewData({ rate });
  readonly updateComment = (comment: string): void => this.updateViewData({ comment });

  readonly submitRate = (): Promise<void> => {
    const { rate, comment } = this.viewData;
    return this.ask(
      () => this.rateBooking.execute(this.id!, rate, comment),
      () => this.updateViewData({ is_submited_rate: true }),
    );
  };

  readonly updatePrivacyPolicyAgree = (): void =>
    this.updateViewData({
      privacy_policy_agree: !this.viewData.privacy_policy_agree,
      privacy_policy_agree_error: false,
    });

  readonly allowPayment = (): void => this.updateViewData({ can_pay: true });

  readonly navigateToPrivacyPolicy = (): Promise<void> => this.ask(() => this.coordinator.navigateToPrivacyPolicy());

  readonly navigateToLicenseAgreements = (): Promise<void> =>
    this.ask(() => this.coordinator.navigateToLicenseAgreements());

  readonly onCancelPolicy = (): Promise<void> =>
    this.ask(() => openAddress(this.viewData.cancel_policy_url ?? '', 'Unable to open link!'));

  readonly updateContact = (field: ContactField, text: string): void => this.updateViewData({ [field]: text });
  readonly keepTypedPhone = (typed_phone: PhoneNumber): void => this.updateViewData({ typed_phone });

  readonly onPhoneChange = (id: Id): void => {
    const { phones } = this.viewData;
    const chosen = phones.find((phone) => isSameId(phone.id, id));
    this.updateViewData({ phones: markOne(phones, chosen), visible_phone: false });
  };

  readonly onAddressChange = (id: Id): void => {
    const { addresses } = this.viewData;
    const chosen = addresses.find((address) => isSameId(address.id, id));
    this.updateViewData({ addresses: markOne(addresses, chosen), visible_address: false });
  };

  readonly togglePhone = (): void => this.updateViewData({ visible_phone: !this.viewData.visible_phone });
  readonly toggleAddress = (): void => this.updateViewData({ visible_address: !this.viewData.visible_address });
  readonly toggleDetails = (): void => this.updateViewData({ is_expanded_slider: !this.viewData.is_expanded_slider });

  readonly onClose = (): void => {
    // What is made stays, and what is being paid goes on: there is nothing to lose.
    if (this.viewData.process_step === 'finish') void this.onBack();
    else if (this.bookings.checkouts.isUnderWay(this.id)) this.skip();
    else this.updateViewData({ skip_pop_up: true });
  };

  readonly hideSkipPopUp = (): void => this.updateViewData({ skip_pop_up: false });

  readonly skip = (): void => {
    this.hideSkipPopUp();
    this.bookings.skip(this.request).catch(reportError);
  };

  readonly onError = ({ message, code }: Error & { code?: unknown }): void =>
    this.updateViewData({ error: message, is_canceled: code === PAYMENT_CANCELED });

  readonly onDismissError = (): void => {
    this.updateViewData({ error: '' });
    // There is nothing to go on with.
    if (this.viewData.process_step === 'init') void this.onBack();
  };

  readonly setScrollView = (scrollView: ScrollViewInstance): void => {
    this.scrollView = scrollView;
  };

  private get request(): BookingStepRequest {
    const { choice_items, process_step } = this.viewData;
    return { id: this.id, choice_items, process_step };
  }

  private startOver(): void {
    this.turn = {};
    this.move = undefined;
  }

  private async begin(id?: Id): Promise<void> {
    this.startOver();
    this.id = id;
    this.updateViewData({ ...noBooking, error: '' });
    await this.continue();
  }

  /**
   * The one of a session that has ended. A booking that a guest has begun goes on after the sign-in, all others close
   * without a word.
   */
  private async forgetCustomer(): Promise<void> {
    if (!this.opening) return;
    const { turn, move } = this;
    const { process_step, booking_transaction, user } = this.viewData;
    const isAtSummary = process_step === 'booking' && booking_transaction?.state?.position === 'on_summary';
    // Only a guest goes on as another customer.
    if (user?.isAnonymous) this.keepShown();
    else lastShown.delete(this.opening);
    this.updateViewData(noBooking);
    // When the booking itself has asked for the sign-in, its answer shows the next question.
    await move;
    if (turn !== this.turn || this.viewData.process_step !== 'init') return;
    // The step that was under way may have failed for it.
    this.updateViewData({ error: '' });
    const { bookings, request } = this;
    // A booking that stands at the summary opens with its payment, and is made at once where it costs nothing. Customers
    // who were still there have not asked for that.
    const goOn = () =>
      isAtSummary ? bookings.back({ ...request, process_step: 'checkout' }) : bookings.continue(request);
    await this.go(() => goOn().catch(() => bookings.back(request)));
  }

  /** To another question. Until that is shown, a further press leads nowhere: above all not away from a payment. */
  private go(ask: () => Promise<BookingProcessState>): Promise<void> {
    if (this.move) return this.move;
    this.closeDetails();
    this.keepShown();
    const move = this.ask(ask, this.change).finally(() => {
      if (this.move === move) this.move = undefined;
    });
    this.move = move;
    return move;
  }

  /** Covers the screen meanwhile, and tells what went wrong. */
  private async ask<T>(task: () => Promise<T>, show?: (answer: T) => void | Promise<void>): Promise<void> {
    const { turn } = this;
    this.onStartLoading();
    try {
      const answer = await task();
      if (turn === this.turn) await show?.(answer);
    } catch (error) {
      if (turn === this.turn) this.onError(error as Error);
    }
    this.onEndLoading();
  }

  private readonly change = async (answer: BookingProcessState): Promise<void> => {
    this.id = answer.transaction?.id;
    if (answer.skip) return;
    const { turn } = this;
    const fade = (opacity: number) => run(this.opacity, opacity, { duration: FADE, useNativeDriver: true });
    if (this.viewData.choice_items.length) await fade(0);
    if (turn !== this.turn) return;
    this.scrollView?.scrollTo({ x: 0, y: 0, animated: false });
    this.show(answer);
    if (answer.notice) this.updateViewData({ error: answer.notice, is_canceled: true });
    this.updateViewData({ banners: answer.banners ?? [], primary_banners: answer.primary_banners ?? [] });
    void fade(1);
  };

  private readonly show = (state: BookingProcessState): void => {
    this.id = state.transaction?.id;
    const { viewData } = this;
    const { can_pay } = viewData;
    const shown = viewData.booking_transaction ? viewData : lastShown.get(this.opening!);
    this.updateViewData(showState({ ...viewData, ...shown, can_pay }, state));
  };

  private keepShown(): void {
    if (this.opening && this.viewData.booking_transaction) lastShown.set(this.opening, this.viewData);
  }

  private async saveTime(before?: ChoiceItem): Promise<void> {
    const { id } = this;
    if (id === undefined) return;
    await this.ask(async () => {
      const { turn } = this;
      try {
        const saved = await this.bookings.saveChoiceItems(id, this.viewData.choice_items);
        if (turn !== this.turn) return;
        this.updateViewData({ ...showTransaction(this.viewData, saved), choice_items: saved.choice_items });
      } catch (error) {
        // The booking still has the time from before. What else was answered meanwhile stays.
        if (turn === this.turn && before)
          this.updateViewData({
            choice_items: updateChoiceItem(this.viewData.choice_items, { ...before, value: before.value }).choice_items,
          });
        throw error;
      }
    });
  }

  private async changePrice(change: (id: Id) => Promise<Pick<BookingProcessState, 'transaction'>>): Promise<void> {
    const { id } = this;
    if (id === undefined) return this.onError(new Error('Transaction is not loaded!'));
    await this.ask(() => change(id));
    // Also after a failure: the answer may have got lost, and not the change.
    const { transaction } = this.bookings.getState().value;
    if (isSameId(transaction?.id, this.id)) this.updateViewData(showTransaction(this.viewData, { transaction }));
  }

  private closeDetails(): void {
    if (this.viewData.is_expanded_slider) this.toggleDetails();
  }
}
