import type { Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { IBaseCoordinator } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type {
  AvailableCredits,
  CancelMembershipResult,
  CreditActivity,
  CreditExplain,
  MembershipDetails,
  MembershipPlan,
  MembershipStatus,
  ReferralStat,
  Slide,
} from '../Data/types';
import { IMembershipCoordinatorServiceType, type IMembershipCoordinatorService, type MembershipUser } from '../types';

export interface IGetMembershipStatusUseCase {
  execute(user: MembershipUser | null): Promise<MembershipStatus>;
  getMembershipStatus(membership?: MembershipUser['membership'] | null): MembershipStatus;
}

export const IGetMembershipStatusUseCaseType: Token<IGetMembershipStatusUseCase> = {
  description: 'IGetMembershipStatusUseCase',
};

export interface IGetMembershipChoiceUseCase {
  execute(): Promise<Observable<MembershipPlan | null>>;
}

export const IGetMembershipChoiceUseCaseType: Token<IGetMembershipChoiceUseCase> = {
  description: 'IGetMembershipChoiceUseCase',
};

export interface IGetMembershipDetailsUseCase {
  /** The details follow the customer's record from then on. */
  execute(): Promise<Observable<MembershipDetails>>;
}

export const IGetMembershipDetailsUseCaseType: Token<IGetMembershipDetailsUseCase> = {
  description: 'IGetMembershipDetailsUseCase',
};

/** What the page and the offer do alike when the customer buys. */
export interface IPurchaseService {
  /**
   * The customer, as the server knows them now. Guests are asked to sign in. Null when they don't want to, and for
   * customers who have gone elsewhere meanwhile.
   */
  getBuyer(): Promise<MembershipUser | null>;
  /**
   * Leads through the booking of the plan and back to the screens from before. False when the customer had gone elsewhere
   * before it could open.
   */
  buy(plan: MembershipPlan | null | undefined, buyer: MembershipUser, onStart?: () => void): Promise<boolean>;
}

export const IPurchaseServiceType: Token<IPurchaseService> = { description: 'IPurchaseService' };

/** What the button of the membership's page does. */
export interface IProcessMembershipUseCase {
  /** False when the customer has closed the sign-in. `onStart` is called just before the booking shows. */
  execute(plan?: MembershipPlan | null, onStart?: () => void): Promise<boolean>;
}

export const IProcessMembershipUseCaseType: Token<IProcessMembershipUseCase> = {
  description: 'IProcessMembershipUseCase',
};

/** What the offer's button does. */
export interface ISubscribeMembershipUseCase {
  /**
   * `membership` is there when the customer had one already. The offer closes by itself, except when the customer has
   * closed the sign-in. `onStart` is called just before the booking shows.
   */
  execute(plan?: MembershipPlan | null, onStart?: () => void): Promise<Pick<MembershipUser, 'membership'>>;
}

export const ISubscribeMembershipUseCaseType: Token<ISubscribeMembershipUseCase> = {
  description: 'ISubscribeMembershipUseCase',
};

export interface INavigateUseCase {
  execute(): Promise<string>;
}

export const INavigateToInviteUseCaseType: Token<INavigateUseCase> = { description: 'INavigateToInviteUseCase' };

export const INavigateToMembershipUseCaseType: Token<INavigateUseCase> = {
  description: 'INavigateToMembershipUseCase',
};

export interface IGetReferralCodeUseCase {
  execute(): Promise<Observable<string>>;
}

export const IGetReferralCodeUseCaseType: Token<IGetReferralCodeUseCase> = { description: 'IGetReferralCodeUseCase' };

export interface IGetReferralStatsUseCase {
  execute(): Promise<Observable<ReferralStat[]>>;
}

export const IGetReferralStatsUseCaseType: Token<IGetReferralStatsUseCase> = {
  description: 'IGetReferralStatsUseCase',
};

export interface IGetCreditActivitiesUseCase {
  execute(): Promise<Observable<CreditActivity[]>>;
}

export const IGetCreditActivitiesUseCaseType: Token<IGetCreditActivitiesUseCase> = {
  description: 'IGetCreditActivitiesUseCase',
};

export interface IGetAvailableCreditsUseCase {
  execute(): Promise<Observable<AvailableCredits>>;
}

export const IGetAvailableCreditsUseCaseType: Token<IGetAvailableCreditsUseCase> = {
  description: 'IGetAvailableCreditsUseCase',
};

export interface IGetCreditsExplainsUseCase {
  execute(): Promise<Observable<CreditExplain[]>>;
}

export const IGetCreditsExplainsUseCaseType: Token<IGetCreditsExplainsUseCase> = {
  description: 'IGetCreditsExplainsUseCase',
};

export interface IShowSlideshowUseCase {
  execute(slides: Slide[]): Promise<string>;
}

export const IShowSlideshowUseCaseType: Token<IShowSlideshowUseCase> = { description: 'IShowSlideshowUseCase' };

export interface IGetCancelMembershipChoiceItemsUseCase {
  execute(): Promise<Observable<ChoiceItem[]>>;
}

export const IGetCancelMembershipChoiceItemsUseCaseType: Token<IGetCancelMembershipChoiceItemsUseCase> = {
  description: 'IGetCancelMembershipChoiceItemsUseCase',
};

export interface ICancelMembershipUseCase {
  /** Completes when the customer has read the server's answer. The screen has closed by then. */
  execute(reasons: ChoiceItem[]): Promise<CancelMembershipResult>;
}

export const ICancelMembershipUseCaseType: Token<ICancelMembershipUseCase> = {
  description: 'ICancelMembershipUseCase',
};

/** Loads what a screen shows, before it opens. */
export interface IPrepareUseCase {
  execute(): Promise<void>;
}

export const IPrepareOfferUseCaseType: Token<IPrepareUseCase> = { description: 'IPrepareOfferUseCase' };

export const IPrepareInviteUseCaseType: Token<IPrepareUseCase> = { description: 'IPrepareInviteUseCase' };

export interface ICoordinator extends IBaseCoordinator {
  showMembership(reset?: boolean): Promise<string>;
  hideMembership(): string;
  getIsShowedMembership(): boolean;
  /**
   * Whether a host has placed an offer: it is the only screen then. So is the application's own at the first start, which
   * waits for its end: with `isAwaited` that one does not count.
   */
  isOfferPlaced(isAwaited: boolean): boolean;
  /** Also while other screens lie above them. */
  getIsShowedCredits(): boolean;
  navigateToMembership(reset?: boolean): Promise<string>;
  navigateToInviteAndEarn(): Promise<string>;
  navigateToCredits(): Promise<string>;
  showSlideshow(slides: Slide[]): Promise<string>;
  hideSlideshow(): string;
  navigateToCancelMembership(): Promise<string>;
  hideCancelMembership(): void;
  /** Also while other screens lie above it. */
  closeBooking(): void;
  /** From a booking that is over to the given screens, of `getRootState`. Customers who have gone elsewhere stay there. */
  leaveBooking(screens: object): Promise<void>;
}

export const ICoordinatorType: Token<ICoordinator> = { description: 'IMembershipCoordinator' };

/** What the module's own classes ask beside what other modules may. */
export interface ICoordinatorService extends IMembershipCoordinatorService {
  navigateToCancelMembership(): Promise<string>;
  hideCancelMembership(): void;
  showSlideshow(slides: Slide[]): Promise<string>;
  /**
   * The customer has answered the offer: the start of the application, or the use case that needs a member, goes on. An
   * offer that another screen has replaced needs no such call.
   */
  finishMembership(): Promise<void>;
}

/** The token by which other modules reach it, too. */
export const ICoordinatorServiceType = IMembershipCoordinatorServiceType as Token<ICoordinatorService>;
