import { createElement } from 'react';
import { AccountConfig, IGetUserUseCaseType } from '#/Account';
import { AppConfig } from '#/App/AppConfig';
import {
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
} from '#/App/Domain/ForModules/types';
import { RightsFooterComponent } from '#/App/Presentation/Information/RightsFooterComponent';
import {
  AuthConfig,
  AuthModuleComponentFactory,
  IAuthCoordinatorServiceType,
  IAuthCoordinatorType,
  IAutoLoginUseCaseType,
  IGetInvalidAuthorizationUseCaseType,
  ILogoutUseCaseType,
  IRegisterActionUseCaseType,
  type AuthPayload,
} from '#/Auth';
import { contract } from './contract';
import type { FeatureModule } from './types';

export const Auth: FeatureModule<AuthPayload> = {
  config: AuthConfig,
  contracts: [
    IAuthCoordinatorServiceType,
    ILogoutUseCaseType,
    IAuthCoordinatorType,
    IGetInvalidAuthorizationUseCaseType,
    IAutoLoginUseCaseType,
    IRegisterActionUseCaseType,
  ],
  payload: {
    sign_footer: (props) => createElement(RightsFooterComponent, props),
    navigateToLicenseAgreements: contract(AppConfig, INavigateToLicenseAgreementsUseCaseType),
    navigateToPrivacyPolicy: contract(AppConfig, INavigateToPrivacyPolicyUseCaseType),
    getUser: contract(AccountConfig, IGetUserUseCaseType),
  },
  create: (options) => AuthModuleComponentFactory.create(options),
};
