import { AccountConfig } from '#/Account/AccountConfig';
import { IGetUserUseCaseType } from '#/Account/types';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { IMembershipCoordinatorServiceType, type MembershipPayload } from '#/Membership/types';
import { contract } from './contract';
import type { FeatureModule } from './types';

export const Membership: FeatureModule<MembershipPayload> = {
  config: MembershipConfig,
  contracts: [IMembershipCoordinatorServiceType],
  payload: { getUser: contract(AccountConfig, IGetUserUseCaseType) },
  standIn: { name: 'Membership', answers: { getReferralLink: () => 'referral' } },
};
