import { AccountConfig } from '#/Account/AccountConfig';
import {
  IAccountCoordinatorServiceType,
  IAccountRepositoryType,
  IGetUserUseCaseType,
  ISaveUserLanguageUseCaseType,
  type AccountPayload,
  type User,
} from '#/Account/types';
import { AppConfig } from '#/App/AppConfig';
import { IRequireMembershipUseCaseType } from '#/App/Domain/ForModules/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { contract } from './contract';
import { answer } from './registerStandIn';
import type { Answer, FeatureModule } from './types';

export const Account: FeatureModule<AccountPayload> = {
  config: AccountConfig,
  contracts: [
    ISaveUserLanguageUseCaseType,
    IAccountCoordinatorServiceType,
    IAccountRepositoryType,
    IGetUserUseCaseType,
  ],
  payload: { requireMembership: contract(AppConfig, IRequireMembershipUseCaseType) },
  standIn: { name: 'Account', getAnswers: withoutUser },
};

function withoutUser(): Answer[] {
  const user = new Observable<User | null>(null);
  return [
    answer(IAccountRepositoryType, { user, getCachedUser: () => user, getUser: async () => user }),
    answer(IGetUserUseCaseType, { execute: async () => user }),
  ];
}
