import {
  AccountConfig,
  AccountModuleComponentFactory,
  IAccountCoordinatorServiceType,
  IAccountRepositoryType,
  IGetUserUseCaseType,
  ISaveUserLanguageUseCaseType,
} from '#/Account';
import type { AccountPayload } from '#/Account/types';
import { AppConfig } from '#/App/AppConfig';
import { IRequireMembershipUseCaseType } from '#/App/Domain/ForModules/types';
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
  payload: { requireMembership: contract(AppConfig, IRequireMembershipUseCaseType) },
  create: (options) => AccountModuleComponentFactory.create(options),
};
