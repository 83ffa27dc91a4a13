import type { Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { ModuleEvent } from '#/Core/Frame/Contracts/events';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { MembershipBookingRequest, MembershipUser } from '../types';

/**
 * "purchase": no member yet. "renew": the paid time is over. "cancel": the member has cancelled, and the paid time may
 * still run.
 */
export type MembershipStatus = 'purchase' | 'renew' | 'subscribed' | 'cancel';

/** The plan: its options are the periods that can be bought. */
export interface MembershipPlan extends Omit<ChoiceItem, 'type'> {
  type?: string;
}

/** The service that sells the membership, as far as that is read. */
export interface MembershipService {
  id: number | string;
  phone?: string;
  /** The first one is the plan. */
  choices?: MembershipPlan[];
}

/** What the membership's page shows for one status. */
export interface MembershipDetails {
  title?: string;
  description?: string;
  info?: { plan_price?: string; plan_subscription_type?: string; purchase_total?: string };
  /** Only where there is something to buy; null when the service has no plan. */
  choice?: MembershipPlan | null;
  /** The price, where there is no plan to tell it. */
  details?: MembershipDetailsRow[];
  state?: MembershipScreenState;
  benefits: MembershipBenefit[];
}

export interface MembershipDetailsRow {
  id: number;
  start: MembershipDetailsText[];
  end: MembershipDetailsText[];
}

export interface MembershipDetailsText {
  text: string;
  /** A font weight of the kit. */
  type?: 'bold' | 'semibold';
}

export interface MembershipScreenState {
  type: MembershipStatus;
  title?: string;
  button?: string;
  description?: string;
  cancellation_message?: string;
  disable_button?: boolean;
}

export interface MembershipBenefit {
  id: number | string;
  title?: string;
  image?: string;
  /** A glyph of the icon font. */
  icon?: string;
  /** A flat icon, which takes the colour of the text. */
  icon_url?: string;
}

/** What the server says to a cancellation. */
export interface CancelMembershipResult {
  message: string;
  /** Where the customer reads on. */
  link?: string;
}

/** Holds what the membership takes from the server and from the configuration. */
export interface IMembershipRepository {
  /** What the membership's page shows. */
  readonly memberDetails: Observable<MembershipDetails>;
  getMembershipServiceID(): number | string | undefined;
  getMembershipChoice(force?: boolean): Promise<Observable<MembershipPlan | null>>;
  /** The booking by which the plan is bought, with the customer's choice. */
  getMembershipParams(plan?: MembershipPlan | null, user?: MembershipUser | null): Promise<MembershipBookingRequest>;
  getMembershipDetails(
    plan: Observable<MembershipPlan | null>,
    status: MembershipStatus,
  ): Promise<Observable<MembershipDetails>>;
  getMembershipCancelChoiceItems(): Promise<Observable<ChoiceItem[]>>;
  cancelMembership(reasons: readonly ChoiceItem[]): Promise<CancelMembershipResult>;
  /** Addresses of the offer's pictures. */
  getMembershipAssets(): string[];
}

export const IMembershipRepositoryType: Token<IMembershipRepository> = { description: 'IMembershipRepository' };

/** One figure of what the customer's invitations have come to. */
export interface ReferralStat {
  title: string;
  amount_formatted?: string;
  description?: string;
}

export interface IInviteRepository {
  /** The link with the customer's code. */
  getReferralCode(force?: boolean): Promise<Observable<string>>;
  getReferralStats(force?: boolean): Promise<Observable<ReferralStat[]>>;
}

export const IInviteRepositoryType: Token<IInviteRepository> = { description: 'IInviteRepository' };

/** One movement of the customer's credit. */
export interface CreditActivity {
  id: number | string;
  title: string;
  description?: string;
  amount_formatted: string;
  created_at_formatted: string;
  /** "earned", or what else it was. */
  type?: string;
}

export interface AvailableCredits {
  total: number;
  totalFormatted: string;
}

/** What the studio explains of its credits, picture by picture. */
export interface CreditExplain {
  id: number;
  title?: string;
  image?: string;
  /** A flat icon in its place, which takes the colour of the text. */
  icon_url?: string;
  slides: Slide[];
}

export interface Slide {
  id: number;
  image?: string;
  title?: string;
  description?: string;
}

export interface ICreditsRepository {
  getCreditsExplains(): Promise<Observable<CreditExplain[]>>;
  getCreditActivities(): Promise<Observable<CreditActivity[]>>;
  getAvailableCredits(): Promise<Observable<AvailableCredits>>;
}

export const ICreditsRepositoryType: Token<ICreditsRepository> = { description: 'ICreditsRepository' };

export interface IMembershipEventsRepository {
  sendDidUpdateMembership(data: ModuleEvent['data']): ModuleEvent;
  sendDidDismissMembership(): ModuleEvent;
}

export const IMembershipEventsRepositoryType: Token<IMembershipEventsRepository> = {
  description: 'IMembershipEventsRepository',
};
