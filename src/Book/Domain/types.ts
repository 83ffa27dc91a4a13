import type { Token } from '#/Core/Frame/Container/types';
import type { IBaseCoordinator, RouteParams } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { BookAppointment, Client } from '../Data/Appointment/types';
import type { AvailabilityQuery, BookingBanner, BookingMembershipDetails } from '../Data/types';
import type {
  Address,
  AvailabilityConfig,
  BookableService,
  BookingPosition,
  BookingTransaction,
  BookingTransactionSettings,
  ChoiceItem,
  Id,
  Phone,
  TagDetails,
  User,
} from '../types';
import {
  IBookingTransactionServiceType as IPublicBookingTransactionServiceType,
  type IBookingTransactionService as IPublicBookingTransactionService,
} from '../types';
import type { ICheckoutService } from './Checkout/types';

// What the booking's own views ask. What other modules may ask stands in the module's `types.ts`.

/** What the customer is busy with. The booking's position says where they are among the questions. */
export const BookingProcessStepDTO = {
  init: 'init',
  booking: 'booking',
  checkout: 'checkout',
  finish: 'finish',
} as const;

export type BookingProcessStep = keyof typeof BookingProcessStepDTO;

/** The server's code for a time that somebody else has booked meanwhile. */
export const BookingProcessErrorsDTO = { slot_expired: 6500, 6500: 'slot_expired' } as const;

/** What the booking shows. */
export interface BookingProcessState {
  settings: BookingTransactionSettings;
  can_go_back: boolean;
  /** Of the present position; the visible ones are on screen. */
  choice_items: ChoiceItem[];
  /** As the server has answered last; null before there is one. */
  transaction?: BookingTransaction | null;
  process_step: BookingProcessStep;
  user: User | null;
  phones: Phone[];
  addresses: Address[];
  /** The question for a tip, where tips can be given. */
  tip: ChoiceItem | null;
  /** The service has changed the state by itself: the screen takes it over. */
  refresh?: boolean;
  /** How the times at this position are tagged. */
  banners?: TagDetails[];
  primary_banners?: BookingBanner[];
  /** The customer reads the end in a pop-up: the screen stays as it is. */
  skip?: boolean;
  /** Why the customer is here again. */
  notice?: string;
}

/** What the screen shows as the customer goes on or back. */
export interface BookingStepRequest {
  /** Absent before there is a booking. */
  id?: Id;
  choice_items: ChoiceItem[];
  process_step?: BookingProcessStep;
  /** From the summary, typed or chosen among those of the account. */
  phone?: string;
  /** The same. Without a line it counts as not given. */
  address?: Pick<Address, 'address_line_one' | 'address_line_two' | 'postcode'>;
  /** Typed at the summary, where the booking has none yet. */
  first_name?: string;
  last_name?: string;
  email?: string;
}

export interface BookingProcessProgress {
  value: number;
  max: number;
}

/**
 * Leads through one booking: `process` opens its screen, which then asks for each step with `continue` and `back`, and
 * shows what they answer.
 */
export interface IBookingTransactionService extends IPublicBookingTransactionService {
  /** Another one with each booking that is opened, also when it has the same id. */
  readonly opening: object;
  /** Whether the booking that was opened last is made. */
  readonly isBooked: boolean;
  /** Whatever pays a booking takes it from here: this service tells customers what it hears of their checkouts later. */
  readonly checkouts: ICheckoutService;
  getState(): Observable<BookingProcessState>;
  updateState(patch: Partial<BookingProcessState>, refresh?: boolean): void;
  /** Lets the customer choose another time for a booking. */
  reschedule(id: Id): Promise<BookingTransaction | null>;
  continue(request: BookingStepRequest): Promise<BookingProcessState>;
  back(request: BookingStepRequest): Promise<BookingProcessState>;
  /** Back to an answer that the customer wants to change. */
  backToChoiceItem(shown: ChoiceItem[], id: Id, choiceItemId: Id): Promise<BookingProcessState>;
  /** Leaves the booking for later. */
  skip(request: BookingStepRequest): Promise<void>;
  /** Whether the customer may have the member's price. */
  requireMembership(): Promise<boolean>;
  getAvailabilityConfig(query: AvailabilityQuery, force?: boolean): Promise<Observable<AvailabilityConfig>>;
  /** Saves answers at the present position. */
  saveChoiceItems(id: Id, items: ChoiceItem[]): Promise<Pick<BookingProcessState, 'transaction' | 'choice_items'>>;
  /** Follows the booking until the owner goes. */
  getBookingProcessProgress(owner: object): Observable<BookingProcessProgress>;
  getNextPosition(position?: BookingPosition): BookingPosition;
  /** The next position at which something is asked. */
  getBookingTransactionPosition(service?: BookableService, position?: BookingPosition): BookingPosition;
  applyPromoCode(id: Id, code: string): Promise<Pick<BookingProcessState, 'transaction'>>;
  removePromoCode(id: Id): Promise<Pick<BookingProcessState, 'transaction'>>;
  showTip(request: BookingStepRequest): Promise<BookingProcessState>;
  /** Takes over the tip that the customer has chosen. */
  onTip(tip: ChoiceItem): Promise<Pick<BookingProcessState, 'transaction' | 'choice_items'>>;
}

export const IBookingTransactionServiceType = IPublicBookingTransactionServiceType as Token<IBookingTransactionService>;

/** The customer has left the screens of a booking's positions. */
export interface BookingProcessExit {
  /** The booking's id. */
  transaction: Id;
  /** What is shown now. */
  route: { name: string; params: RouteParams };
}

export interface ICoordinator extends IBaseCoordinator {
  /** Whether the route opened before the present one was the booking on one screen. */
  getIsBookingProcess(): boolean;
  /** Whether it was any screen of the booking. */
  getIsPrevRouteBooking(): boolean;
  /** Whether the booking on one screen is what the customer sees. */
  isProcessShown(): boolean;
  /** Whether it lies below other screens at least. */
  isProcessOpen(): boolean;
  /** Answers with what removes the callback. */
  onDismissBookingProcessListener(callback: (exit: BookingProcessExit) => void): () => void;
  /** With the membership that it may offer, which lies over it. */
  closeBookingProcess(): void;
  /** The booking on one screen; without an id a new one. It takes the place of any other, wherever that is open. */
  navigateToBookingProcess(id?: Id): Promise<string>;
  /** The screen of this position alone. */
  navigateToBookingTransaction(id: Id, position: BookingPosition): Promise<string>;
  /** Closes that screen, wherever the customer is by now. */
  closeBookingTransaction(id: Id): void;
  navigateToFinish(id: Id): Promise<string>;
  navigateToMembership(id: Id): Promise<string>;
  navigateToBookAppointment(): Promise<string>;
  /** With `reset` the screen is the only one. */
  navigateToClientDetails(reset?: boolean): Promise<string>;
  navigateToNewClient(reset?: boolean): Promise<string>;
}

export const ICoordinatorType: Token<ICoordinator> = { description: 'IBookCoordinator' };

/** Opens the screens of the booking, and what it needs of other modules' screens. */
export interface ICoordinatorService {
  /** Opens what the host has asked the module for, unless that is a whole booking: `process` of its service does that. */
  init(): Promise<unknown>;
  /**
   * Closes the editor whose job could not be loaded, once the staff has read why: it looks like a new appointment, and "Book"
   * would make a second one.
   */
  closeEmptyJob(): void;
  navigateToBookingProcess(id?: Id): Promise<string>;
  /** For a booking whose end nobody waits for: who does closes it by themselves. */
  closeBookingProcess(): void;
  /** Opens the screen of the booking's position. `onFinish` is called when the booking ends. */
  navigateToBookingTransaction(id: Id, force?: boolean, onFinish?: () => void): Promise<string>;
  navigateToFinish(id: Id, onFinish?: () => void): Promise<string>;
  finishBookingTransaction(id: Id): Promise<string>;
  dismissBookingTransaction(id: Id): Promise<string>;
  /** Offers the membership; true when the customer takes it. */
  navigateToMembership(id: Id): Promise<boolean>;
  /** Closes the offer with this answer. */
  dismissMembership(id: Id, isAccepted: boolean): void;
  /** For an offer that closes by itself, such as by the phone's way back. The first answer counts. */
  answerMembership(id: Id, isAccepted: boolean): void;
  /** Whether the booking on one screen is what the customer sees. */
  isProcessShown(): boolean;
  /** Whether it lies below other screens at least. */
  isProcessOpen(): boolean;
  navigateToTipChoiceItem(tip: ChoiceItem): Promise<unknown>;
  navigateToPrivacyPolicy(): Promise<string>;
  navigateToLicenseAgreements(): Promise<string>;
  canGoBack(): boolean;
  dismiss(): string;
  /** Which screens are open: taken before a sign-in, which can take the place of all of them. */
  getRootState(): object | undefined;
  /** Brings back what `getRootState` gave. */
  resetState(state: object | undefined): Promise<void>;
  /** The staff's editor, with a new appointment. */
  navigateToBookAppointment(appointment?: BookAppointment): Promise<string>;
  /** The same with the appointment that it holds already. */
  navigateToBookAppointmentWithoutReset(): Promise<string>;
  /** Where the staff finds a customer for the host. With `reset` the screen is the only one. */
  navigateToNewClient(reset?: boolean): Promise<string>;
  /** The form of a customer for the host, empty without one. */
  navigateToClientDetails(reset?: boolean, client?: Client): Promise<string>;
  /** An empty form, whose customer the open appointment gets. */
  navigateToNewClientOfAppointment(): Promise<string>;
}

export const ICoordinatorServiceType: Token<ICoordinatorService> = { description: 'IBookCoordinatorService' };

/** The offer to become a member, as far as it is loaded. */
export interface MembershipDetailsState {
  loading: boolean;
  data: BookingMembershipDetails | null;
  /** Of the last load. */
  error?: Error;
}

export interface IGetMembershipDetailsUseCase {
  /** Answers at once, and loads after the current work. */
  execute(transactionId: Id, force?: boolean): Observable<MembershipDetailsState>;
}

export const IGetMembershipDetailsUseCaseType: Token<IGetMembershipDetailsUseCase> = {
  description: 'IGetMembershipDetailsUseCase',
};
