import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// What other modules may ask of the membership.

export interface IMembershipCoordinatorService {
  /**
   * Resolves when the customer has closed the offer or subscribed, and when another screen has replaced it. With `reset` it
   * is the only screen left, and stays until the caller opens another.
   */
  showMembership(reset?: boolean): Promise<string>;
  /** Also while other screens lie above the offer. */
  getIsShowedMembership(): boolean;
  hideMembership(): string;
  navigateToMembership(): Promise<string>;
  navigateToCredits(): Promise<string>;
  navigateToInviteAndEarn(): Promise<string>;
  /** Closes the slides that the credits show. */
  hideSlideshow(): string;
  /** One step back. */
  dismiss(): string;
  /** The screens of the payload, which follow the membership's own. */
  getExternalScreens(): Observable<readonly ScreenDefinition[]>;
  /** The last part of the path of links with a referral code. */
  getReferralLink(): string;
}

export const IMembershipCoordinatorServiceType: Token<IMembershipCoordinatorService> = {
  description: 'IMembershipCoordinatorService',
};

// What the membership asks of others.

/** As far as the membership reads the customer's record. */
export interface MembershipUser {
  /** A guest. */
  isAnonymous?: boolean;
  /** The e-mail address. */
  username?: string;
  first_name?: string;
  last_name?: string;
  phones?: MembershipPhone[];
  /** Members alone have one. `valid_to` is a Unix time. */
  membership?: { valid_to?: number; cancellation_requested?: boolean };
}

export interface MembershipPhone {
  id: number | string;
  value: string;
  default: boolean;
}

export interface IGetUserUseCase {
  /** With `force` the server is asked in any case. */
  execute(force?: boolean): Promise<Observable<MembershipUser | null>>;
}

export const IGetUserUseCaseType: Token<IGetUserUseCase> = { description: 'IGetUserUseCase' };

export interface IAuthorizeUseCase {
  /** Opens the sign-in. One of the two runs in the end. */
  execute(onDismiss: () => unknown, onFinish: () => unknown, options?: { required?: boolean }): Promise<unknown>;
  /** Whether a sign screen is still open: the caller closes it then. */
  getIsShowedAuthorized(): boolean;
}

export const IAuthorizeUseCaseType: Token<IAuthorizeUseCase> = { description: 'IAuthorizeUseCase' };

/** The booking of the plan, which begins with its summary. */
export interface MembershipBookingRequest {
  email?: string;
  first_name?: string;
  last_name?: string;
  phones?: MembershipPhone[];
  source?: { phone?: string };
  state: { position: 'on_summary' };
  service: { id: number | string; choices?: MembershipChoice[] };
}

/** An answer, as the server hears it. */
export interface MembershipChoice {
  id: number | string;
  value?: unknown;
  choice_items?: MembershipChoice[];
}

export interface ICreateBookingTransactionUseCase {
  /**
   * Opens the booking; resolves when it is over, also when the customer goes on later. `onStart` is called just before its
   * screen opens.
   */
  execute(
    request: MembershipBookingRequest,
    onStart?: () => void,
  ): Promise<{ id: number | string; reference_number?: string | null }>;
}

export const ICreateBookingTransactionUseCaseType: Token<ICreateBookingTransactionUseCase> = {
  description: 'ICreateBookingTransactionUseCase',
};

export interface IWaitForCheckoutUseCase {
  /** Resolves as soon as no checkout of a booking is under way, whatever came of it. */
  execute(): Promise<void>;
}

export const IWaitForCheckoutUseCaseType: Token<IWaitForCheckoutUseCase> = { description: 'IWaitForCheckoutUseCase' };

export interface MembershipPayload {
  getUser: ProxyReference<IGetUserUseCase>;
  authorize: ProxyReference<IAuthorizeUseCase>;
  /** Of the booking, by which customers buy the plan. */
  createBookingTransaction: ProxyReference<ICreateBookingTransactionUseCase>;
  waitForCheckout: ProxyReference<IWaitForCheckoutUseCase>;
  /** The booking's, for hosts that show the membership alone. */
  screens?: readonly ScreenDefinition[];
}
