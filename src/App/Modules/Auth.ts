import { createElement } from 'react';
import { AccountConfig } from '#/Account/AccountConfig';
import { IGetUserUseCaseType } from '#/Account/types';
import { AppConfig } from '#/App/AppConfig';
import { IAppConfigurationRepositoryType } from '#/App/Data/types';
import {
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
} from '#/App/Domain/ForModules/types';
import { RightsFooterComponent } from '#/App/Presentation/Information/RightsFooterComponent';
import { AuthConfig } from '#/Auth/AuthConfig';
import { AuthModuleComponentFactory } from '#/Auth/AuthModuleComponentFactory';
import {
  IAuthCoordinatorServiceType,
  IAuthCoordinatorType,
  IAutoLoginUseCaseType,
  IGetInvalidAuthorizationUseCaseType,
  IGetIsRequireDismissUseCaseType,
  ILogoutUseCaseType,
  IRegisterActionUseCaseType,
  type AuthPayload,
} from '#/Auth/types';
import { Application } from '#/Core/Frame/Application/Application';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { contract } from './contract';
import { answer } from './registerStandIn';
import type { Answer, FeatureModule } from './types';

export const Auth: FeatureModule<AuthPayload> = {
  config: AuthConfig,
  contracts: [
    IAuthCoordinatorServiceType,
    ILogoutUseCaseType,
    IAuthCoordinatorType,
    IGetInvalidAuthorizationUseCaseType,
    IAutoLoginUseCaseType,
    IGetIsRequireDismissUseCaseType,
    IRegisterActionUseCaseType,
  ],
  payload: {
    sign_footer: (props) => createElement(RightsFooterComponent, props),
    navigateToLicenseAgreements: contract(AppConfig, INavigateToLicenseAgreementsUseCaseType),
    navigateToPrivacyPolicy: contract(AppConfig, INavigateToPrivacyPolicyUseCaseType),
    getUser: contract(AccountConfig, IGetUserUseCaseType),
  },
  create: (options) => AuthModuleComponentFactory.create(options),
  standIn: { name: 'Sign-in', getAnswers: withoutSession },
};

/** The server cannot refuse a session that there is not. */
function withoutSession(): Answer[] {
  const refusal = new Observable<{ message: string; code: number } | null>(null);
  const getConfiguration = () =>
    Application.providers.loadProvider(AppConfig.provider)!.resolveSync(IAppConfigurationRepositoryType)!;
  return [
    answer(IGetInvalidAuthorizationUseCaseType, { execute: () => refusal }),
    answer(IGetIsRequireDismissUseCaseType, { execute: () => getConfiguration().getIsLoginRequired() }),
  ];
}
