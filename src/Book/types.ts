import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem as BaseChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { ModuleEvent } from '#/Core/Frame/Contracts/events';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export { BookingDismissedError } from './BookingDismissedError';
export { BookRoutes } from './Presentation/BookRoutes';

// The records of a booking as they travel, and what other modules may ask of it.

/** Of a booking or a service: a number in the server's records, a text in links. Compare with `isSameId`. */
export type Id = number | string;

/** Where a booking stands, in the order in which customers pass through it. */
export const BOOKING_POSITIONS = [
  'init',
  'configurator',
  'before_availability',
  'on_availability',
  'after_availability',
  'before_summary',
  'on_summary',
] as const;

export type BookingPosition = (typeof BOOKING_POSITIONS)[number];

/** One booking of a service, from the first question to the reference number. */
export interface BookingTransaction {
  /** The server's. */
  id: Id;
  /** Present once it is checked out. */
  reference_number?: string | null;
  state?: {
    position?: BookingPosition;
    /** What the server has said of the checkout. */
    title?: string;
  };
  service?: BookableService;
  first_name?: string;
  last_name?: string;
  email?: string;
  phones?: Phone[];
  source?: { phone?: string; domain_url?: string };
  /** The promo code. */
  voucher?: string | null;
  price?: { price_breakdown?: PriceRow[]; note?: string };
  address_display_text?: string;
  work_time_formatted?: string;
  payment_method_title?: string;
}

/** A line of the price, as it is shown. */
export interface PriceRow {
  /** "total", or any other for what it consists of. */
  type: string;
  name: string;
  value: string;
  description?: string;
}

export interface BookableService {
  id: Id;
  /** By which the staff knows it, in place of the title. */
  name?: string;
  title?: string;
  description?: string;
  /** Searched beside the texts. */
  keywords?: unknown;
  /** Of a search result alone. A button is picked like a service, a delimiter is a heading. */
  type?: 'service' | 'button' | 'delimiter';
  visible?: boolean;
  /** Of the business, for bookings of this service. */
  phone?: string;
  /** What the customer is asked, in its order. */
  choices?: ChoiceItem[];
  /** Settings of the booking for this service alone: the record or its JSON text. */
  customize?: { service_layout_config?: BookingTransactionSettings | string | null };
  icon_image_url?: string;
  thumbnail_url?: string;
  thumbnail_image_url?: string;
  infos?: ServiceInfo[];
}

/** What is good to know of a service. */
export interface ServiceInfo {
  id: Id;
  title: string;
  contents?: { id: Id; text: string }[];
}

/** What a booking asks: a question, a group of them or one answer. */
export interface ChoiceItem extends BaseChoiceItem {
  /** Of a question: when it is asked. */
  positions?: BookingPosition[];
  /** In place of the title in the summary. */
  summary_title?: string;
  /** Whether it is on screen now. The device alone knows it. */
  visible?: boolean;
  required?: boolean;
  /** "on_completion": the server hears the answer before the next question, which may depend on it. */
  submit?: string;
  is_in_summary?: boolean;
  /** The answer as it is shown: of a time. */
  value_formatted?: string;
  image_url?: string;
  /** Of a time's price: "regular_price", "member_price", "members_only". */
  tags?: string[];
  /** Not for this customer. */
  inactive?: boolean;
  payload?: { type?: string; stats?: { rating?: number }; gender?: string; [field: string]: unknown };
  customize?: BaseChoiceItem['customize'] & {
    text_align?: 'left' | 'center' | 'right';
    obfTextAreaPlaceholder?: string;
    /** Markup for a pop-up. */
    obf_additional_info?: string;
  };
  choice_items?: ChoiceItem[];
}

/** What the server hears of an answer. */
export interface WireChoiceItem {
  id: Id;
  value?: unknown;
  choice_items?: WireChoiceItem[];
}

/** How the booking shows itself. Further keys travel along. */
export interface BookingTransactionSettings {
  disable_sidebar?: boolean;
  disable_header?: boolean;
  disable_close?: boolean;
  /** A pop-up in place of the last page. */
  disable_thank_you?: boolean;
  disable_thank_you_refference?: boolean;
  disable_thank_you_rate?: boolean;
  skip_summary_step?: boolean;
  [key: string]: unknown;
}

/** The free times of a service. */
export interface AvailabilityConfig {
  availabilities?: AvailabilityDate[];
  /** How the tags of a time are shown. */
  tags_details?: TagDetails[];
}

export interface AvailabilityDate {
  /** Such as "2027-01-31", of the studio. */
  date: string;
  timeslots?: AvailabilityTimeslot[];
  /** The device adds this and `selected`. */
  id?: string;
  selected?: boolean;
}

export interface AvailabilityTimeslot {
  /** As it is shown. */
  time: string;
  available: boolean;
  tags?: string[];
  /** The prices of the time; the customer picks one. */
  choices?: TimeslotChoice[];
}

export interface TimeslotChoice {
  choice_items?: ChoiceItem[];
}

export interface TagDetails {
  type: string;
  properties: {
    name?: string;
    description?: string;
    background_color?: string;
    text_color?: string;
    icon_url?: string;
    icon_color?: string;
  };
}

export interface Phone {
  id: Id;
  value: string;
  default: boolean;
}

export interface Address {
  id: Id;
  address_line_one: string;
  address_line_two: string;
  postcode: string;
  address_formatted?: string;
  default: boolean;
}

/** Who books, as the account has the record. */
export interface User {
  id?: Id;
  /** A guest. */
  isAnonymous?: boolean;
  /** The e-mail address. */
  username?: string;
  first_name?: string;
  last_name?: string;
  phones?: Phone[];
  addresses?: Address[];
  /** Members alone have one. `valid_to` is a Unix time. */
  membership?: { valid_to?: number; cancellation_requested?: boolean };
}

/** Under this key the device keeps the checkouts that the studio has not answered yet. Most devices have none. */
export const CHECKOUT_NOTES = 'open_checkouts';

/** What a finished payment leaves for the checkout. */
export interface PaymentResult {
  transaction_id?: Id;
  /** Absent when there was nothing to pay. */
  payment_method_id?: string;
  /** The id of the saved card. */
  paymethod?: string;
  /** The kind of the provider, whose proof the token is. */
  type?: string;
  token?: string;
  /** The provider has the money already: the checkout only has to hear of it. */
  isTaken?: boolean;
}

/** A booking with what is known before it begins. */
export interface BookingRequest {
  email?: string;
  first_name?: string;
  last_name?: string;
  phones?: Phone[];
  source?: { phone?: string };
  state: { position: BookingPosition };
  service: { id: Id; choices?: WireChoiceItem[] };
}

export interface ICreateBookingTransactionUseCase {
  /**
   * Opens the booking; resolves when it is over, also when the customer goes on later. `onStart` is called when the booking
   * is saved, just before its screen opens; with a `BookingDismissedError` it leaves that for later, too.
   */
  execute(request: BookingRequest, onStart?: () => void): Promise<BookingTransaction>;
}

export const ICreateBookingTransactionUseCaseType: Token<ICreateBookingTransactionUseCase> = {
  description: 'ICreateBookingTransactionUseCase',
};

export interface IWaitForCheckoutUseCase {
  /**
   * Resolves as soon as no checkout is under way, whatever came of it. Customers may have left its screen, and would pay
   * twice for what they buy again before that.
   */
  execute(): Promise<void>;
}

export const IWaitForCheckoutUseCaseType: Token<IWaitForCheckoutUseCase> = { description: 'IWaitForCheckoutUseCase' };

export interface IResumeCheckoutsUseCase {
  /**
   * Tells the customer what became of bookings whose checkout an earlier run has got no answer to. They are noted on the
   * device under `CHECKOUT_NOTES`.
   */
  execute(): Promise<void>;
}

export const IResumeCheckoutsUseCaseType: Token<IResumeCheckoutsUseCase> = { description: 'IResumeCheckoutsUseCase' };

export interface IIsBookedUseCase {
  /** Whether the booking on screen is made, and only its last page is left. */
  execute(): Promise<boolean>;
}

export const IIsBookedUseCaseType: Token<IIsBookedUseCase> = { description: 'IIsBookedUseCase' };

export interface IBookingTransactionService {
  /**
   * Opens the booking, a new one without `id`. Resolves when it is over or left for later, with null when no service has
   * been chosen; fails with `BookingDismissedError` when the customer backs out of the first question.
   */
  process(id?: Id): Promise<BookingTransaction | null>;
}

export const IBookingTransactionServiceType: Token<IBookingTransactionService> = {
  description: 'IBookingTransactionService',
};

export interface ICheckoutUseCase {
  execute(transactionId: Id, payment: PaymentResult): Promise<Observable<BookingTransaction>>;
}

export const ICheckoutUseCaseType: Token<ICheckoutUseCase> = { description: 'ICheckoutUseCase' };

export interface IBookActionUseCase {
  execute(data?: { service_id?: Id }): Promise<unknown>;
}

export const IBookActionUseCaseType: Token<IBookActionUseCase> = { description: 'IBookActionUseCase' };

export interface IUpdateTipUseCase {
  /** Takes the tip over into the booking under way, and answers with the questions at its position. */
  execute(tip: ChoiceItem): Promise<ChoiceItem[]>;
}

export const IUpdateTipUseCaseType: Token<IUpdateTipUseCase> = { description: 'IUpdateTipUseCase' };

// What the booking asks of others.

export interface IGetUserUseCase {
  /** With `force` the server is asked in any case. */
  execute(force?: boolean): Promise<Observable<User | null>>;
}

export const IGetUserUseCaseType: Token<IGetUserUseCase> = { description: 'IGetUserUseCase' };

export interface ISaveAddressUseCase {
  /** Adds the address to the account, or changes the one that its `id` names. Answers with all that are saved then. */
  execute(address: Partial<Address>): Promise<Observable<{ addresses: Address[] }>>;
}

export const ISaveAddressUseCaseType: Token<ISaveAddressUseCase> = { description: 'ISaveAddressUseCase' };

export interface ISavePhoneUseCase {
  execute(value: string): Promise<unknown>;
}

export const ISavePhoneUseCaseType: Token<ISavePhoneUseCase> = { description: 'ISavePhoneUseCase' };

/** Which form a customer gets who is to sign in. */
export interface AuthorizeOptions {
  /** Whether there is a way out without signing in. */
  required?: boolean;
  options?: string[];
  default?: 'sign_in' | 'sign_up';
  /**
   * For a sign-in that is a step among others. It is told before `onDismiss` when customers leave by the system's way back,
   * and not by the cross: they want the step before.
   */
  onBack?: () => void;
}

export interface IAuthorizeUseCase {
  /** Opens the sign-in. One of the two runs in the end. */
  execute(onDismiss: () => unknown, onFinish: () => unknown, options?: AuthorizeOptions): Promise<unknown>;
  /** Whether a sign screen is still open: the caller closes it then. */
  getIsShowedAuthorized(): boolean;
  /** Sees to it that there is a session: that of a guest for new visitors. */
  beginAsGuest(): Promise<void>;
}

export const IAuthorizeUseCaseType: Token<IAuthorizeUseCase> = { description: 'IAuthorizeUseCase' };

export interface IStartPaymentUseCase {
  /** Without interactions and without a method there is nothing to pay. */
  execute(transactionId: Id): Promise<{ requireInteractions: boolean; paymentMethod?: object }>;
}

export const IStartPaymentUseCaseType: Token<IStartPaymentUseCase> = { description: 'IStartPaymentUseCase' };

/** Waited for right before a provider takes the money: the application may be closed before it hears of the end. */
export type OnTaking = (payment: PaymentResult) => Promise<unknown>;

export interface ICompletePaymentUseCase {
  /** Without params it pays with what is chosen in the open payment methods. */
  execute(transactionId: Id, params?: object, onTaking?: OnTaking): Promise<PaymentResult>;
}

export const ICompletePaymentUseCaseType: Token<ICompletePaymentUseCase> = { description: 'ICompletePaymentUseCase' };

export interface IFindPaymentUseCase {
  /**
   * Asks the provider whether it has taken the money, where it tells. While the bank has still to answer, the payment comes
   * back as it is.
   */
  execute(payment: PaymentResult & { transaction_id: Id }): Promise<PaymentResult | undefined>;
}

export const IFindPaymentUseCaseType: Token<IFindPaymentUseCase> = { description: 'IFindPaymentUseCase' };

export interface IReloadPaymentUseCase {
  /** Fills the open payment methods anew when the price has changed. */
  execute(reload: { transaction_id: Id }): Promise<unknown>;
}

export const IReloadPaymentUseCaseType: Token<IReloadPaymentUseCase> = { description: 'IReloadPaymentUseCase' };

/** After a promo code. */
export const IUpdateOnBookingTransactionChangeType: Token<IReloadPaymentUseCase> = {
  description: 'IUpdateOnBookingTransactionChange',
};

export interface INavigateToLegalPageUseCase {
  execute(): Promise<unknown>;
}

export const INavigateToLicenseAgreementsUseCaseType: Token<INavigateToLegalPageUseCase> = {
  description: 'INavigateToLicenseAgreementsUseCase',
};

export const INavigateToPrivacyPolicyUseCaseType: Token<INavigateToLegalPageUseCase> = {
  description: 'INavigateToPrivacyPolicyUseCase',
};

export interface INavigateToTipUseCase {
  /** Opens the tip. What the customer has chosen comes back through `IUpdateTipUseCase`. */
  execute(payload: { choice: ChoiceItem; integrated: boolean; show_success_page: boolean }): Promise<unknown>;
}

export const INavigateToTipUseCaseType: Token<INavigateToTipUseCase> = { description: 'INavigateToTipUseCase' };

export interface IOnDidUpdateUseCase {
  /** Hears of each appointment and customer that the staff has saved. The save waits for it, and fails with it. */
  execute(event: ModuleEvent): unknown;
}

export const IOnDidUpdateUseCaseType: Token<IOnDidUpdateUseCase> = { description: 'IOnDidUpdateUseCase' };

/** What the checkout gives the payments' view. */
export interface PaymentMethodsProps {
  transactionId: Id;
  /** The methods show. */
  onInit: () => void;
  /** The checkout pays by itself, once the customer has agreed. */
  hidesCompleteButton: true;
  onStartLoading: () => void;
  onEndLoading: () => void;
  onError: (error: Error) => void;
}

/** What a question gives the player of its film or sound. */
export interface MediaPlayerProps {
  value: {
    id: string;
    type: 'audio' | 'video';
    url: string;
    title?: string;
    description?: string;
    /** In seconds. */
    duration?: number;
    background_image_url?: string;
    list_image_url?: string;
    /** Whether it begins by itself. */
    isPlaying?: boolean;
  };
  containerStyle?: StyleProp<ViewStyle>;
}

/** What the module opens by itself. */
export type BookPayloadType =
  | 'booking_process'
  | 'appointment'
  | 'customer'
  | 'new_customer'
  | 'booking_transaction'
  | 'edit_booking_transaction';

/** What a host says that shows the module alone. The application says nothing. */
export interface BookHostPayload {
  /** "appointment" unless told otherwise. */
  type?: BookPayloadType;
  booking_transaction?: Partial<BookingTransaction>;
  /** Sent with each search for services. */
  search_query?: Record<string, unknown>;
  /** What stands among the popular services is not listed again below them. */
  hide_most_popular_services?: boolean;

  // For the appointment editor.

  /** Whose appointment is edited. */
  job_id?: Id;
  calendar_event?: object;
  service?: BookableService;
  /** Fields that it leaves out. */
  hide_price?: boolean;
  hide_client?: boolean;
  hide_unit?: boolean;
  /** Hears of what it saves. */
  onDidUpdate?: ProxyReference<IOnDidUpdateUseCase>;
}

/** What is left out has no binding: the booking's classes test for that. */
export interface BookPayload extends BookHostPayload {
  getUser: ProxyReference<IGetUserUseCase>;
  saveAddressUseCase: ProxyReference<ISaveAddressUseCase>;
  savePhoneUseCase: ProxyReference<ISavePhoneUseCase>;
  authorize: ProxyReference<IAuthorizeUseCase>;
  navigateToLicenseAgreements: ProxyReference<INavigateToLegalPageUseCase>;
  navigateToPrivacyPolicy: ProxyReference<INavigateToLegalPageUseCase>;
  MediaPlayer: ComponentType<MediaPlayerProps>;
  PaymentMethodsComponent: ComponentType<PaymentMethodsProps>;
  startPayment: ProxyReference<IStartPaymentUseCase>;
  completePayment: ProxyReference<ICompletePaymentUseCase>;
  findPayment: ProxyReference<IFindPaymentUseCase>;
  /** At the checkout. */
  reloadPaymentUseCase: ProxyReference<IReloadPaymentUseCase>;
  /** After a promo code has come or gone. */
  updateOnBookingTransactionChange: ProxyReference<IReloadPaymentUseCase>;
  navigateToTipUseCase: ProxyReference<INavigateToTipUseCase>;
  /** Of other modules, which open over the booking. */
  screens: readonly ScreenDefinition[];
}
