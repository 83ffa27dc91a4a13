import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';

// What other modules may ask of the membership.

export interface IMembershipCoordinatorService {
  /** Resolves when the customer has closed the offer or subscribed. With `reset` it is the only screen left. */
  showMembership(reset?: boolean): Promise<string>;
  hideMembership(): string;
  navigateToMembership(): Promise<string>;
  navigateToCredits(): Promise<string>;
  navigateToInviteAndEarn(): Promise<string>;
  /** The last part of the path of links with a referral code. */
  getReferralLink(): string;
}

export const IMembershipCoordinatorServiceType: Token<IMembershipCoordinatorService> = {
  description: 'IMembershipCoordinatorService',
};

// What the membership asks of others.

export interface MembershipPayload {
  getUser: ProxyReference;
  /** Of the sign-in, once there is one. */
  authorize?: ProxyReference;
  /** What books a first treatment: of the booking, once there is one. */
  createBookingTransaction?: ProxyReference;
  screens?: readonly ScreenDefinition[];
}
