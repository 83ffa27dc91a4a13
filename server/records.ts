import type { Address, Phone, User } from '#/Account/types';
import type { ClassEvent } from '#/App/Data/ClassEvents/types';
import type { MenuOption, TemplateSection } from '#/App/Data/types';
import type { SocialProvider } from '#/Auth/Data/types';
import type { CalendarEvent, Client, Unit } from '#/Book/Data/Appointment/types';
import type { BookableService, BookingPosition, BookingTransaction, ChoiceItem, PriceRow } from '#/Book/types';
import type { PushNotificationRecord } from '#/Core/Data/PushNotifications/types';
import type { FormRules } from '#/Core/Data/Validation/types';
import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import type { Profile } from '#/Core/Frame/Contracts/session';
import type { MediaCollection, MediaItem } from '#/MediaLibrary/types';
import type { PaymentMethod, PaymentSetup, Paymethod } from '#/Payment/types';
import type { Period } from './booking/slots';

/**
 * The records as they travel. All times are Unix seconds; addresses inside them begin with `STUDIO_URL`. What the
 * application has a type for is imported from there. Below stands what the studio alone knows.
 */

/** What the studio keeps of every customer and guest. */
export interface UserRecord extends User {
  id: number;
  type_id: 1 | 2;
  language: string;
  phones: Phone[];
  addresses: Address[];
  /** The order of the keys is the order of the switches. */
  preferences: {
    id: number;
    preferences_submitted: boolean;
    allow_mk_call: boolean;
    allow_mk_email: boolean;
    allow_mk_letter: boolean;
    allow_mk_push_notification: boolean;
    allow_mk_sms: boolean;
    /** A channel that this studio has beyond those that the application names. */
    allow_mk_messenger: boolean;
  };
  paymethods: Paymethod[];
  /** May make appointments for customers. */
  staff?: true;
  delete_account_requested: boolean;
  referral_code: string;
  /** The ids of the recordings that they have marked, the latest first. */
  favourites: number[];
}

/** A movement of a customer's credit. */
export interface CreditRecord {
  id: number;
  /** The id of the customer. */
  user: number;
  title: string;
  description?: string;
  /** In pence, below zero where it was spent. */
  amount: number;
  /** "earned" or another word, which customers read. What was spent has none. */
  type?: string;
  created_at: number;
  /** The id of the friend whose sign-up it is for. */
  friend?: number;
}

/** A way of paying. Whose cards it shows depends on who asks. */
export interface MethodRecord extends Omit<PaymentMethod, 'paymethods' | 'default'> {
  /** Takes no saved cards. */
  new_cards_only?: boolean;
  /** What its form needs, but for the secret, which each payment has of its own. */
  setup?: PaymentSetup;
}

export interface ProfileRecord extends Profile {
  /** What differs in this region. Only the server reads it. */
  configuration?: ConfigurationTree;
  /** Customers can't choose it yet. With a single region nobody is asked for one. */
  hidden?: boolean;
}

/** A class. What each customer can do about it is worked out when they ask. */
export interface EventRecord extends ClassEvent {
  places: number;
  /** The ids of those who have a place. */
  customers: number[];
  /** How many more have one who don't use the application. */
  others: number;
}

/** Whether it is a favourite depends on who asks. */
export interface MediaRecord extends Omit<MediaItem, 'favourite'> {
  id: number;
}

/** A collection with the ids of its recordings, in the order in which they are played. */
export interface CollectionRecord extends Omit<MediaCollection, 'media'> {
  id: number;
  media: number[];
}

/** What stands on the page of the menu option with this id. */
export interface ContentRecord {
  id: number;
  sections: TemplateSection[];
}

/** What the studio alone knows of a service or of one of its choices. Amounts are in pence. */
export interface Terms {
  price?: number;
  member_price?: number;
  /** Beside it, the price is that of the whole visit. */
  minutes?: number;
  /** For as long a membership. */
  months?: number;
  /** Of a tip: as much of what the visit costs. */
  percent?: number;
  /** The professional whom the customer chooses with it. */
  unit?: number;
  /** The question is asked only once the option with this id is chosen. */
  follows?: number;
}

export interface ChoiceRecord extends ChoiceItem {
  id: number;
  terms?: Terms;
  choice_items?: ChoiceRecord[];
}

export interface ServiceRecord extends BookableService {
  id: number;
  title: string;
  choices: ChoiceRecord[];
  terms: Terms & {
    /** Its last hour of the day is for members alone. */
    members_hour?: boolean;
    /** What its buyers read in place of "Your booking is confirmed." */
    thanks?: string;
  };
}

/** The customer's answers, by the id of the choice. A time is held by the id of its slot. */
export type Answers = Record<number, unknown>;

export interface BookingRecord extends Pick<
  BookingTransaction,
  'first_name' | 'last_name' | 'email' | 'phones' | 'source'
> {
  id: number;
  /** The id of the customer. */
  user: number;
  /** The id of the service. */
  service: number;
  position: BookingPosition;
  answers: Answers;
  /** The promo code. */
  voucher: string | null;
  payment_method_title: string;
  /** Once it is checked out. */
  reference_number: string | null;
  /** What was bought then. */
  bought?: { price: PriceRow[]; visit?: Period };
  /** Open once more after its checkout, for another time. */
  reopened?: boolean;
  tipped?: boolean;
  /** Whether a further tip may follow. */
  can_add_tip?: boolean;
}

/** A promo code. */
export interface VoucherRecord {
  code: string;
  /** How much of the price it takes off. */
  percent: number;
  expired?: boolean;
}

/** What the staff has agreed on with a customer. Its times are those of the studio's wall clock: "2027-01-31 09:10". */
export interface AppointmentRecord extends Pick<CalendarEvent, 'type' | 'price' | 'comment' | 'time_from' | 'time_to'> {
  id: number;
  /** Of the form that has made it. */
  guid?: unknown;
  /** The ids of what it is about. */
  service: number;
  client?: number;
  unit?: number;
}

/** Whom the staff makes appointments for, with an account or without. */
export interface ClientRecord extends Client {
  id: number;
}

/** A professional. */
export interface UnitRecord extends Unit {
  id: number;
  /** The id of the contractor who has sent them. */
  contractor?: number;
}

/** Everything of the studio that tests may change, add and remove, in the order in which it is shown. */
export interface Records {
  profile: ProfileRecord[];
  notification: PushNotificationRecord[];
  validation: FormRules[];
  user: UserRecord[];
  provider: SocialProvider[];
  menu: MenuOption[];
  content: ContentRecord[];
  event: EventRecord[];
  media: MediaRecord[];
  collection: CollectionRecord[];
  method: MethodRecord[];
  service: ServiceRecord[];
  booking: BookingRecord[];
  voucher: VoucherRecord[];
  credit: CreditRecord[];
  appointment: AppointmentRecord[];
  client: ClientRecord[];
  unit: UnitRecord[];
}
