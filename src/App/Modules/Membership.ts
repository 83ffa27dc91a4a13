import { AccountConfig, IGetUserUseCaseType } from '#/Account';
import { AuthConfig, IAuthorizeUseCaseType } from '#/Auth';
import { BookConfig, BookScreens, ICreateBookingTransactionUseCaseType, IWaitForCheckoutUseCaseType } from '#/Book';
import {
  IMembershipCoordinatorServiceType,
  MembershipConfig,
  MembershipModuleComponentFactory,
  type MembershipPayload,
} from '#/Membership';
import { contract } from './contract';
import type { FeatureModule } from './types';

export const Membership: FeatureModule<MembershipPayload> = {
  config: MembershipConfig,
  contracts: [IMembershipCoordinatorServiceType],
  payload: {
    getUser: contract(AccountConfig, IGetUserUseCaseType),
    authorize: contract(AuthConfig, IAuthorizeUseCaseType),
    createBookingTransaction: contract(BookConfig, ICreateBookingTransactionUseCaseType),
    waitForCheckout: contract(BookConfig, IWaitForCheckoutUseCaseType),
    screens: BookScreens,
  },
  create: (options) => MembershipModuleComponentFactory.create(options),
};
