import { AccountConfig, IGetUserUseCaseType } from '#/Account';
import { AuthConfig, IAuthorizeUseCaseType } from '#/Auth';
import { BookConfig, ICreateBookingTransactionUseCaseType } from '#/Book';
import { IMembershipCoordinatorServiceType, MembershipConfig, type MembershipPayload } from '#/Membership';
import { contract } from './contract';
import type { FeatureModule } from './types';

export const Membership: FeatureModule<MembershipPayload> = {
  config: MembershipConfig,
  contracts: [IMembershipCoordinatorServiceType],
  payload: {
    getUser: contract(AccountConfig, IGetUserUseCaseType),
    authorize: contract(AuthConfig, IAuthorizeUseCaseType),
    createBookingTransaction: contract(BookConfig, ICreateBookingTransactionUseCaseType),
  },
  standIn: { name: 'Membership', answers: { getReferralLink: () => 'referral' } },
};
