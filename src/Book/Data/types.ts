import type { Token } from '#/Core/Frame/Container/types';
import type { ModuleEvent } from '#/Core/Frame/Contracts/events';
import type { ImportedAsset } from '#/Core/Frame/Contracts/navigation';
import type { RequestParams, UploadedFile } from '#/Core/Frame/Contracts/server';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type {
  Address,
  AvailabilityConfig,
  BookableService,
  BookingPosition,
  BookingTransaction,
  BookingTransactionSettings,
  BookPayloadType,
  ChoiceItem,
  Id,
  PaymentResult,
  User,
  WireChoiceItem,
} from '../types';
import type { IAppointmentOptions } from './Appointment/types';

/** A booking to be saved: without an id it is a new one. What it lacks stays as the server has it. */
export type BookingTransactionChange = Partial<Omit<BookingTransaction, 'service'>> & {
  service?: { id: Id; choices?: WireChoiceItem[] };
};

/** Which free times are asked for, by their days. */
export interface AvailabilityQuery {
  booking_transaction_id: Id;
  /** The question for the time; the booking's own when absent. */
  choice_item_id?: Id;
  /** When absent, the times that are held for the booking will do, whichever month they are of. */
  from?: Date;
  /** A month later, when absent. */
  to?: Date;
}

/** "cached": the `Observable` holds what was prepared for the same query before. */
export interface AvailabilityAnswer {
  value: Observable<AvailabilityConfig>;
  type: 'cached' | 'new';
}

/** One answer, as the summary shows it. */
export interface ServiceDetailLine {
  /** Of the choice item. */
  id: Id;
  can_edit: boolean;
  /** Its price. */
  caption?: string;
  title: string;
}

/** The offer to become a member, made to who picks a member's price. */
export interface BookingMembershipDetails {
  /** The booking that it was loaded for. */
  transaction_id: Id;
  availability_popup?: {
    title_popup?: string;
    /** May hold markup. */
    subtitle_popup?: string;
    content_popup?: { benefits?: { icon_url: string; description: string }[]; footnote_message?: string };
    confirm_button?: string;
    cancel_button?: string;
  };
}

/** What customers read where a checkout doesn't lead to the last page. */
export interface CheckoutTexts {
  price_changed: string;
  membership_changed: string;
  /** Nobody knows yet whether the booking is made. */
  unknown: string;
  made: string;
  not_made: string;
  later: string;
  open: string;
}

/** What speaks for the business, below the first question. */
export interface BenefitsSection {
  background_url?: string;
  title?: string;
  subtitle?: string;
  items?: { image_url?: string; title?: string; description?: string }[];
  automated_by: string;
  automated_by_logo?: string;
}

/**
 * The one booking that the customer is working on. Its `Observable`s are shared: readers see the marks that the engine
 * makes in their records. They are empty after the session has ended: whoever goes on with a booking asks for it again, and
 * gets what a guest has taken along into the sign-in.
 */
export interface IBookingTransactionsRepository {
  /** With `force` the server is asked in any case. */
  getBookingTransaction(id: Id, force?: boolean): Promise<Observable<BookingTransaction>>;
  /**
   * Asks the server, beside whatever booking the customer is working on. Null for one that this customer doesn't have.
   */
  findBookingTransaction(id: Id): Promise<BookingTransaction | null>;
  saveBookingTransaction(transaction: BookingTransactionChange): Promise<Observable<BookingTransaction>>;
  /** Changes the held booking alone. */
  updateBookingTransaction(patch: Partial<BookingTransaction>): Observable<BookingTransaction>;
  /** Lets the customer choose another time. */
  rescheduleBookingTransaction(id: Id): Promise<Observable<BookingTransaction>>;
  /** The questions at the booking's position, else the first ones of the service, else which service it is to be. */
  getBookingTransactionChoices(id?: Id, service?: BookableService): Promise<ChoiceItem[]>;
  getBookingTransactionSettings(id?: Id): Promise<BookingTransactionSettings>;
  getServiceLayoutConfig(transaction?: BookingTransaction): BookingTransactionSettings;
  getAvailabilityConfig(query: AvailabilityQuery, force?: boolean): Promise<AvailabilityAnswer>;
  setAvailabilityConfig(availability: AvailabilityConfig): Observable<AvailabilityConfig>;
  /**
   * Fails with `OutcomeUnknown` while the studio may be booking it, or has to hear of money that was taken for it. Until then
   * nobody changes what was paid for: no save gets through.
   */
  expectAnswered(id: Id): Promise<void>;
  /** `isAside`: the customer may be working on another booking. */
  checkout(id: Id, payment: PaymentResult, isAside?: boolean): Promise<Observable<BookingTransaction>>;
  applyPromoCode(id: Id, voucher: string): Promise<Observable<BookingTransaction>>;
  removePromoCode(id: Id): Promise<Observable<BookingTransaction>>;
  rateBookingTransaction(
    id: Id,
    rating: number,
    feedback?: string,
    user?: User | null,
  ): Promise<Observable<BookingTransaction>>;
  getSuccessAlertLocalization(): { title: string; ok: string };
  getCheckoutLocalization(): CheckoutTexts;
  getMembershipDetails(transactionId: Id, force?: boolean): Promise<Observable<BookingMembershipDetails | null>>;
  /** Forgets the offer of another booking. */
  getMembershipDetailsSync(transactionId: Id): Observable<BookingMembershipDetails | null>;
  getBenefitsSection(): Observable<BenefitsSection | null>;
  uploadImages(assets: ImportedAsset[]): Promise<UploadedFile[]>;
}

export const IBookingTransactionsRepositoryType: Token<IBookingTransactionsRepository> = {
  description: 'IBookingTransactionsRepository',
};

/**
 * A checkout of which nobody has told yet what became of it, as the device keeps it for the next start. It begins before
 * anybody can take money. It ends when the studio has told, or when nothing was taken and the studio is at work no longer.
 */
export interface CheckoutNote {
  /** Of the booking. */
  id: Id;
  service?: Id;
  /** Of the customer. Absent where their record could not be loaded. */
  user?: Id;
  isGuest?: boolean;
  /** When it began, in milliseconds since 1970. */
  at: number;
  /**
   * Of a payment that its provider takes, and `isTaken` once it has. Any other is taken by the checkout itself, and never
   * noted.
   */
  payment?: Pick<PaymentResult, 'payment_method_id' | 'type' | 'token' | 'isTaken'>;
  /** The customer has left the payment: that it was not made is no news. */
  isLeft?: boolean;
}

export interface ICheckoutNotes {
  list(): Promise<CheckoutNote[]>;
  find(id: Id): Promise<CheckoutNote | undefined>;
  /** In place of the booking's former note. Never fails: customers can pay also where the device keeps nothing. */
  keep(note: CheckoutNote): Promise<void>;
  drop(id: Id): Promise<void>;
}

export const ICheckoutNotesType: Token<ICheckoutNotes> = { description: 'ICheckoutNotes' };

/** Everything that was found: the server answers on one page. */
export interface SearchPage<T> {
  values: T[];
  isEnd: true;
  page: number;
}

/** An address that fits what the customer has typed. */
export interface FoundAddress extends Omit<Address, 'default'> {
  address_formatted: string;
}

export interface IAddressRepository {
  /** Never fails: where nothing can be found, customers type the address themselves. */
  searchAddress(phrase: string, page: number): Promise<SearchPage<FoundAddress>>;
}

export const IAddressRepositoryType: Token<IAddressRepository> = { description: 'IAddressRepository' };

export interface IServicesRepository {
  getServices(phrase: string, page: number): Promise<SearchPage<BookableService>>;
  getService(id: Id, params?: RequestParams): Promise<BookableService>;
  /** With the questions alone that come before there is a booking. */
  getServiceWithInitChoices(id: Id): Promise<BookableService>;
  searchServices(phrase: string, page: number, query?: object): Promise<SearchPage<BookableService>>;
  getPopularServices(phrase?: string, query?: object): Promise<{ value: Observable<BookableService[]>; title: string }>;
}

export const IServicesRepositoryType: Token<IServicesRepository> = { description: 'IServicesRepository' };

/** Told above the questions, for a while and at some positions. */
export interface BookingBanner {
  id: Id;
  visible: boolean;
  /** The booking's screen draws those of the section "body". */
  show_on: { position: BookingPosition[]; section?: string[] };
  /** Days such as "2027-01-31". */
  publishing_condition: { from_date: string; to_date: string; device_type?: ('mobile' | 'desktop')[] };
  content: { title?: string; sub_title?: string; image_url?: string; right_image_url?: string };
}

/** What the business has set for the booking, and for the staff's appointments. */
export interface IBookConfigurationRepository extends IAppointmentOptions {
  getCancelPolicyUrl(): string | undefined;
  /** Those that are published now. */
  getBookingProcessBanners(position: BookingPosition): BookingBanner[];
}

export const IBookConfigurationRepositoryType: Token<IBookConfigurationRepository> = {
  description: 'IBookConfigurationRepository',
};

/** What the host has given the module, and changes while it runs. */
export interface IBookPayloadRepository {
  getType(): Observable<BookPayloadType>;
  /** Until the host changes the payload. */
  updateType(type: BookPayloadType): Observable<BookPayloadType>;
  getBookingTransactionValue(): Observable<Partial<BookingTransaction> | null>;
  /** Empty without one. */
  getBookingTransactionId(): Observable<Id>;
  getService(): Observable<BookableService | null>;
  /** Goes with every search for a service. */
  getSearchQuery(): Observable<object>;
  getHideMostPopularServices(): Observable<boolean>;
  /** Of the appointment that the staff edits. Empty without one. */
  getJobId(): Observable<Id>;
  getCalendarEvent(): Observable<object | null>;
  /** These fields the appointment editor leaves out. */
  getHidePrice(): Observable<boolean>;
  getHideClient(): Observable<boolean>;
  getHideUnit(): Observable<boolean>;
}

export const IBookPayloadRepositoryType: Token<IBookPayloadRepository> = { description: 'IBookPayloadRepository' };

/** Talks with the host on the booking's channel. Each operation answers with what was sent. */
export interface IBookEventsRepository {
  sendSearchServicesEvent(data: Record<string, unknown>): ModuleEvent;
  sendDidUpdateAppointmentEvent(bookAppointment: object): ModuleEvent;
  sendDidUpdateClientEvent(client: object): ModuleEvent;
  /** The last one that was sent. */
  getEvents(): Observable<ModuleEvent | undefined>;
}

export const IBookEventsRepositoryType: Token<IBookEventsRepository> = { description: 'IBookEventsRepository' };

export interface IBookAnalyticsEventsRepository {
  /** Waits for nothing, and never fails. */
  sendPurchaseEvent(transaction: BookingTransaction): void;
}

export const IBookAnalyticsEventsRepositoryType: Token<IBookAnalyticsEventsRepository> = {
  description: 'IBookAnalyticsEventsRepository',
};
