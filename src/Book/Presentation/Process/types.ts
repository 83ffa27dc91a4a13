import type { Animated, ScrollViewInstance } from 'react-native';
import type { BookingBanner } from '#/Book/Data/types';
import type { BookingProcessProgress, BookingProcessState } from '#/Book/Domain/types';
import type { BookingTransaction, ChoiceItem, Id, TagDetails } from '#/Book/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { PhoneNumber } from '#/Core/Presentation/Components/Fields/Phone/phoneNumber';
import type { RatingActions } from '../Finish/RatingView';

/** How the studio reaches the customer. The summary asks for it. */
export interface ContactData extends Pick<BookingProcessState, 'phones' | 'addresses'> {
  first_name: string;
  last_name: string;
  email: string;
  /** The booking has these from the account. */
  disabled_first_name: boolean;
  disabled_last_name: boolean;
  disabled_email: boolean;
  /** Whether the form for a new one is open. Of the saved ones, `default` marks the one that the booking gets. */
  visible_phone: boolean;
  visible_address: boolean;
  /** A new one. */
  phone: string;
  /** The same, as its field shows it. */
  typed_phone?: PhoneNumber;
  address_line_one: string;
  address_line_two: string;
  postcode: string;
  /** The customer has been asked for it before. */
  disabled_postcode: boolean;
}

export interface BookingProcessViewData
  extends
    ContactData,
    LoadingViewData,
    Pick<BookingProcessState, 'process_step' | 'choice_items' | 'settings' | 'can_go_back'> {
  booking_transaction: BookingTransaction | null;
  user: BookingProcessState['user'];
  tip: ChoiceItem | null;
  /** Announced at this position. */
  primary_banners: BookingBanner[];
  /** How times are tagged. */
  banners: TagDetails[];
  /** Whether there is anything to sum up. */
  show_details: boolean;
  /** The summary of narrow windows, which slides up. */
  is_expanded_slider: boolean;
  cancel_policy_url?: string;
  privacy_policy_agree: boolean;
  privacy_policy_agree_error: boolean;
  /** The checkout's payment methods have loaded, or failed to. */
  can_pay: boolean;
  /** What is on screen is not what the booking holds. */
  is_next_held: boolean;
  rate: number;
  comment: string;
  is_submited_rate: boolean;
  /** Whether the customer is asked if they want to leave. */
  skip_pop_up: boolean;
  /** The customer has left the payment: what `error` tells is no failure. */
  is_canceled: boolean;
}

/** The fields that the customer fills in. */
export type ContactField =
  | 'first_name'
  | 'last_name'
  | 'email'
  | 'phone'
  | 'address_line_one'
  | 'address_line_two'
  | 'postcode';

export interface IBookingProcessScreenViewModel extends RatingActions {
  readonly viewData: BookingProcessViewData;
  readonly disabledNextBtn: boolean;
  /** Of the questions, which fade as they change. */
  readonly opacity: Animated.Value;
  /** Shows the booking that has been opened, from its beginning. It stays as it is when it is shown already. */
  readonly open: (id?: Id) => Promise<void>;
  /** Fails when the customer has not agreed yet; all other failures are shown. */
  readonly continue: () => Promise<void>;
  readonly onBack: () => Promise<void>;
  /** Takes what a question has to do before the booking goes on, and gives what takes it back. */
  readonly beforeNext: (task: () => Promise<void>) => () => void;
  /** Keeps "Next" waiting, though the question on screen has an answer. */
  readonly holdNext: (isHeld: boolean) => void;
  readonly onChoiceItemsChange: (items: ChoiceItem[]) => void;
  readonly onEditChoiceItem: (id: Id) => Promise<void>;
  readonly onApplyPromoCode: (code: string) => Promise<void>;
  readonly onRemovePromoCode: () => Promise<void>;
  readonly onTip: () => Promise<void>;
  readonly updatePrivacyPolicyAgree: () => void;
  readonly allowPayment: () => void;
  readonly navigateToPrivacyPolicy: () => Promise<void>;
  readonly navigateToLicenseAgreements: () => Promise<void>;
  readonly onCancelPolicy: () => Promise<void>;
  readonly updateContact: (field: ContactField, text: string) => void;
  readonly keepTypedPhone: (typed: PhoneNumber) => void;
  readonly onPhoneChange: (id: Id) => void;
  readonly onAddressChange: (id: Id) => void;
  readonly togglePhone: () => void;
  readonly toggleAddress: () => void;
  readonly toggleDetails: () => void;
  /** The way out. Where something would get lost it asks first. */
  readonly onClose: () => void;
  readonly hideSkipPopUp: () => void;
  readonly skip: () => void;
  /** Each `onStartLoading` has one `onEndLoading`, whatever comes of it. */
  readonly onStartLoading: () => void;
  readonly onEndLoading: () => void;
  readonly onError: (error: Error & { code?: unknown }) => void;
  readonly onDismissError: () => void;
  readonly setScrollView: (scrollView: ScrollViewInstance) => void;
}

export const IBookingProcessScreenViewModelType: Token<IBookingProcessScreenViewModel> = {
  description: 'IBookingProcessScreenViewModel',
};

export interface IBookingProcessProgressBarViewModel {
  readonly viewData: BookingProcessProgress;
}

export const IBookingProcessProgressBarViewModelType: Token<IBookingProcessProgressBarViewModel> = {
  description: 'IBookingProcessProgressBarViewModel',
};
