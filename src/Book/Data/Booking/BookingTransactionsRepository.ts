/*
 * Keeps the one booking that the screens share, with its free times and its membership offer, and
 * carries changes to the server. Loads, saves and checkouts take a `hold` function from
 * HeldBooking before the request and give it the answer afterwards, so that a late answer does not
 * undo a newer one. Without force, reads use what is held or join a load on its way. A new session
 * empties all of this; a new language outdates booking and times and clears the offer.
 */
import type {
  AvailabilityConfig,
  BookableService,
  BookingTransaction,
  BookingTransactionSettings,
  ChoiceItem,
  Id,
  PaymentResult,
  User,
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { ImportedAsset } from '#/Core/Frame/Contracts/navigation';
import {
  IAPIHTTPDataSourceType,
  type APIError,
  type APIResponse,
  type IAPIHTTPDataSource,
  type RequestParams,
  type UploadedFile,
} from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { isUnreachable } from '#/Core/Frame/Helpers/orCopy';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { BookingSettings } from '../BookingSettings';
import { showChoicesOfBooking, showFirstChoices } from '../Choices/bookingChoices';
import { findChoiceItemByType } from '../Choices/choiceItems';
import { AnswerOrder } from '../Questions/AnswerOrder';
import {
  ICheckoutNotesType,
  type AvailabilityAnswer,
  type AvailabilityQuery,
  type BookingMembershipDetails,
  type BookingTransactionChange,
  type IBookingTransactionsRepository,
  type ICheckoutNotes,
} from '../types';
import { OutcomeUnknown } from './checkoutFailures';
import { HeldAvailability } from './HeldAvailability';
import { HeldBooking } from './HeldBooking';
import { writeFeedback } from './writeFeedback';

/**
 * Goes with loads, saves and checkouts alike, as each of their answers can become the held
 * booking.
 */
const EXPANDED: RequestParams = { expand: ['all.all.all.all'] };

type SharedBooking = Observable<BookingTransaction>;

/**
 * The dependencies stand in the order of the constructor's parameters; a change to one needs the
 * same change to the other.
 */
@injectable({
  type: 'singleton',
  dependencies: [
    IAPIHTTPDataSourceType,
    IConfigurationRepositoryType,
    IAuthRepositoryType,
    ILocalizationRepositoryType,
    ICheckoutNotesType,
  ],
})
export class BookingTransactionsRepository extends BookingSettings implements IBookingTransactionsRepository {
  private readonly held = new HeldBooking();
  private readonly times: HeldAvailability;
  /**
   * One offer at a time; its transaction_id tells to which booking it belongs.
   */
  private readonly membershipDetails = new Observable<BookingMembershipDetails | null>(null);
  private readonly offers = new AnswerOrder();
  /** On its way. Its screen, its settings and its questions ask for a booking at the same time. */
  private load: { id: Id; answer: Promise<SharedBooking> } | undefined;

  constructor(
    private readonly api: IAPIHTTPDataSource,
    configuration: IConfigurationRepository,
    session: IAuthRepository,
    localization: ILocalizationRepository,
    private readonly notes: ICheckoutNotes,
  ) {
    super(configuration);
    // Both observers below reach `times`, so it has to exist before they are registered.
    this.times = new HeldAvailability(api);
    // The server hands the bookings of a guest over to the account: who goes on with one loads it as the customer has it.
    session.onSessionChange(this, () => this.forget());
    // Its questions come in the language in which they were asked for.
    localization.getLanguage().observe(this, () => this.outdate());
  }

  async getBookingTransaction(id: Id, force = false): Promise<SharedBooking> {
    const held = force ? undefined : this.held.ask(id);
    if (held) return held;
    if (!force && this.load && isSameId(this.load.id, id)) return this.load.answer;
    // Set before the first await, so that a second call in the same turn already finds it. A
    // forced load is kept here too, and later calls without force join it.
    const load = (this.load = { id, answer: this.loadBookingTransaction(id) });
    try {
      return await load.answer;
    } finally {
      // A forced load or a new session may have replaced it meanwhile, and that newer entry has to
      // stay.
      if (this.load === load) this.load = undefined;
    }
  }

  saveBookingTransaction({ id, ...data }: BookingTransactionChange): Promise<SharedBooking> {
    return this.save(id, data);
  }

  updateBookingTransaction(patch: Partial<BookingTransaction>): SharedBooking {
    const { transaction } = this.held;
    // Changes the record on the device only. The state is merged separately, as a patch of {
    // title: 'Done' } would otherwise drop the position.
    return transaction.update({ ...patch, state: { ...transaction.value?.state, ...patch.state } });
  }

  rescheduleBookingTransaction(id: Id): Promise<SharedBooking> {
    return this.save(id, { state: { position: 'on_availability' } });
  }

  applyPromoCode(id: Id, voucher: string): Promise<SharedBooking> {
    return this.save(id, { voucher });
  }

  removePromoCode(id: Id): Promise<SharedBooking> {
    // Has to be null: JSON leaves out undefined, and the server would see no change.
    return this.save(id, { voucher: null });
  }

  async expectAnswered(id: Id): Promise<void> {
    const note = await this.notes.find(id);
    // A note without a payment, or with one that is taken, means that the outcome of a checkout is
    // still open. A payment that is not taken holds nothing back.
    const isWaiting = note && (!note.payment || note.payment.isTaken);
    if (isWaiting) throw new OutcomeUnknown(this.getCheckoutLocalization().unknown);
  }

  async checkout(id: Id, payment: PaymentResult, isAside?: boolean): Promise<SharedBooking> {
    const { payment_method_id, paymethod, type, token } = payment;
    // Taken before the request, since the order of sending counts and not that of the answers.
    const hold = this.held.expectSave(isAside);
    const setup = token ? { type, payload: { token } } : undefined;
    const { data, success } = await this.post(serverPath`booking_transactions/${id}/checkout`, {
      payment_method_id,
      ...((paymethod || setup) && { paymethod: { id: paymethod, setup } }),
    });
    // Thrown before `hold` is called, so the held booking stays as it was.
    if (!data) throw new Error('Unable to update transaction!');
    // Read only after the answer, so that changes made on the device meanwhile are kept. If
    // another booking is held, only the id goes in.
    const former = this.held.has(id) ? this.held.transaction.value : { id };
    // The state is that of the answer and replaces the former one. Without a success message its
    // title is undefined, and `named` fills in the headline if there is a reference number.
    return hold(this.named({ ...former, ...data, state: { ...data.state, title: success?.[0]?.message } }));
  }

  async getBookingTransactionChoices(id?: Id, service?: BookableService): Promise<ChoiceItem[]> {
    // Compared with undefined, so that an id of 0 counts as one.
    if (id !== undefined) return showChoicesOfBooking((await this.getBookingTransaction(id)).value);
    return service ? showFirstChoices(service) : [this.getWelcomeChoice()];
  }

  async getBookingTransactionSettings(id?: Id): Promise<BookingTransactionSettings> {
    return this.getSettings(id === undefined ? undefined : (await this.getBookingTransaction(id)).value);
  }

  getAvailabilityConfig(query: AvailabilityQuery, force = false): Promise<AvailabilityAnswer> {
    // The question is looked up in a callback, so a query that names its choice item need not wait
    // for the booking.
    return this.times.load(query, force, async () => {
      const { value } = await this.getBookingTransaction(query.booking_transaction_id);
      return findChoiceItemByType(value.service?.choices ?? [], 'timeslot');
    });
  }

  setAvailabilityConfig(availability: AvailabilityConfig): Observable<AvailabilityConfig> {
    return this.times.availability.next(availability);
  }

  async getMembershipDetails(id: Id, force = false): Promise<Observable<BookingMembershipDetails | null>> {
    const { membershipDetails } = this;
    // The offer of another booking does not count, even without force.
    if (!force && isSameId(membershipDetails.value?.transaction_id, id)) return membershipDetails;
    const isLatest = this.offers.expect();
    const path = serverPath`booking_transactions/${id}/membership_details_screen`;
    const { data } = await this.api.get<Partial<BookingMembershipDetails>>({ path });
    // The id comes last and wins over one in the answer, as the check above relies on it.
    const details = { ...data, transaction_id: id };
    // If another offer was asked for since, this one goes to its caller in a separate observable
    // and leaves the shared one alone.
    return isLatest() ? membershipDetails.next(details) : new Observable<BookingMembershipDetails | null>(details);
  }

  getMembershipDetailsSync(id: Id): Observable<BookingMembershipDetails | null> {
    const { membershipDetails } = this;
    const { value } = membershipDetails;
    // Sends nothing. An offer of another booking is cleared for everyone who observes it, so that
    // its terms are not shown with this one.
    return !value || isSameId(value.transaction_id, id) ? membershipDetails : membershipDetails.next(null);
  }

  async rateBookingTransaction(id: Id, rating: number, feedback?: string, user?: User | null): Promise<SharedBooking> {
    const { value } = await this.getBookingTransaction(id);
    const instance = this.tree.application?.settings?.api_url;
    const text = writeFeedback({ rating, feedback, service: value.service?.title, instance, user });
    const data = { source: 'after_booking', text };
    await this.api.post({ path: 'application_feedback', namespace: 'shared', data });
    // Asked for again, as the booking may have been outdated while the feedback was on its way.
    // Otherwise this is the held one.
    return this.getBookingTransaction(id);
  }

  uploadImages(assets: ImportedAsset[]): Promise<UploadedFile[]> {
    // The results keep the order of the assets. One failed upload rejects the whole call, though
    // the others go on.
    return Promise.all(assets.map(({ uri }) => this.api.uploadFile(uri)));
  }

  async findBookingTransaction(id: Id): Promise<BookingTransaction | null> {
    // Asks the server at each call. Null means that it answered without a booking; a request that
    // fails still rejects.
    return (await this.ask(id, true))?.value ?? null;
  }

  private async loadBookingTransaction(id: Id): Promise<SharedBooking> {
    const booking = await this.ask(id);
    if (!booking) throw new Error('Unable to save transaction!');
    return booking;
  }

  private async ask(id: Id, isAside?: boolean): Promise<SharedBooking | undefined> {
    const hold = this.held.expectLoad(isAside);
    const path = serverPath`booking_transactions/${id}`;
    const { data } = await this.api.get<BookingTransaction>({ path, params: EXPANDED });
    return data ? hold(this.named(data)) : undefined;
  }

  /** Without an id it is a new one. */
  private async save(id: Id | undefined, data: Omit<BookingTransactionChange, 'id'>): Promise<SharedBooking> {
    // A new booking has no checkout that could be open. The check waits, so it comes before
    // expectSave: the places in the order are then taken in the order in which the requests go
    // out.
    if (id !== undefined) await this.expectAnswered(id);
    const hold = this.held.expectSave();
    const path = id === undefined ? 'booking_transactions' : serverPath`booking_transactions/${id}`;
    const answer = await this.post(path, data).catch(async (error: APIError) => {
      // The change may count all the same: customers see what the studio asks for by now, before they pay it.
      if (id !== undefined && this.held.has(id) && isUnreachable(error.code)) {
        // `post` has outdated the booking by now, so this goes to the server without force. If it
        // fails as well, the caller still gets the first error.
        await this.getBookingTransaction(id).catch(() => undefined);
      }
      throw error;
    });
    if (!answer.data) throw new Error('Unable to save transaction!');
    return hold(this.named(answer.data));
  }

  /** The last page has a headline, whether or not the studio sends one. */
  private named(booking: BookingTransaction): BookingTransaction {
    const { reference_number, state } = booking;
    // A title that was sent wins. Without one, { reference_number: 'L1' } gets the headline, and a
    // booking that has no reference number stays as it is.
    const title = state?.title || (reference_number && this.getCheckoutLocalization().made);
    return title ? { ...booking, state: { ...state, title } } : booking;
  }

  private async post(path: string, data: object): Promise<APIResponse<BookingTransaction>> {
    try {
      return await this.api.post<BookingTransaction>({ path, data: { ...data }, params: EXPANDED });
    } catch (error) {
      // The server may have changed the booking all the same.
      if (isUnreachable((error as APIError).code)) this.held.outdate();
      throw error;
    }
  }

  private outdate(): void {
    // An outdated booking can still be read, but the next request for it goes to the server. The
    // offer is cleared at once.
    this.held.outdate();
    this.times.outdate();
    this.membershipDetails.next(null);
  }

  private forget(): void {
    // Otherwise the next customer would join a load that was sent for the one before.
    this.load = undefined;
    this.held.forget();
    this.times.forget();
    this.membershipDetails.next(null);
  }
}
