import {
  AccountConfig,
  AccountModuleComponentFactory,
  IAccountCoordinatorServiceType,
  IAccountRepositoryType,
  IGetUserUseCaseType,
  ISaveUserLanguageUseCaseType,
  type AccountPayload,
} from '#/Account';
import { AppConfig } from '#/App/AppConfig';
import { IRequireMembershipUseCaseType } from '#/App/Domain/ForModules/types';
import { ICanUsePaymentDetailsUseCaseType, PaymentConfig, PaymentDetailsComponent } from '#/Payment';
import { PreferencesCard } from '#/Preferences';
import { contract } from './contract';
import type { FeatureModule } from './types';

export const Account: FeatureModule<AccountPayload> = {
  config: AccountConfig,
  contracts: [
    ISaveUserLanguageUseCaseType,
    IAccountCoordinatorServiceType,
    IAccountRepositoryType,
    IGetUserUseCaseType,
  ],
  payload: {
    requireMembership: contract(AppConfig, IRequireMembershipUseCaseType),
    PreferencesComponent: PreferencesCard,
    PaymentComponent: PaymentDetailsComponent,
    canShowPayments: contract(PaymentConfig, ICanUsePaymentDetailsUseCaseType),
  },
  create: (options) => AccountModuleComponentFactory.create(options),
};
