import { Application } from '#/Core/Frame/Application/Application';
import type { Provider } from '#/Core/Frame/Container/Provider';
import { AuthConfig } from './AuthConfig';
import { AuthConfigurationRepository } from './Data/AuthConfigurationRepository';
import { AuthEventsRepository } from './Data/AuthEventsRepository';
import { AuthPayloadRepository } from './Data/AuthPayloadRepository';
import { SignRepository } from './Data/SignRepository';
import {
  IAuthConfigurationRepositoryType,
  IAuthEventsRepositoryType,
  IAuthPayloadRepositoryType,
  ISignRepositoryType,
} from './Data/types';
import { AuthorizeUseCase } from './Domain/Actions/AuthorizeUseCase';
import { LoginActionUseCase } from './Domain/Actions/LoginActionUseCase';
import { RegisterActionUseCase } from './Domain/Actions/RegisterActionUseCase';
import { WelcomeActionUseCase } from './Domain/Actions/WelcomeActionUseCase';
import { CoordinatorService } from './Domain/CoordinatorService';
import { AnonymousLoginUseCase } from './Domain/Session/AnonymousLoginUseCase';
import { AutoLoginUseCase } from './Domain/Session/AutoLoginUseCase';
import { ClearInvalidAuthorizationUseCase } from './Domain/Session/ClearInvalidAuthorizationUseCase';
import { EndSessionUseCase } from './Domain/Session/EndSessionUseCase';
import { GetInvalidAuthorizationUseCase } from './Domain/Session/GetInvalidAuthorizationUseCase';
import { GetIsSignedInUseCase } from './Domain/Session/GetIsSignedInUseCase';
import { LoginUseCase } from './Domain/Session/LoginUseCase';
import { LogoutUseCase } from './Domain/Session/LogoutUseCase';
import { RegisterUseCase } from './Domain/Session/RegisterUseCase';
import { GetIsRequireDismissUseCase } from './Domain/Settings/GetIsRequireDismissUseCase';
import {
  IAnonymousLoginUseCaseType,
  IClearInvalidAuthorizationUseCaseType,
  IEndSessionUseCaseType,
  ICoordinatorServiceType,
  ICoordinatorType,
  IGetIsRequireDismissUseCaseType,
  IGetIsSignedInUseCaseType,
  IGetSplashVideoURLUseCaseType,
  ILoginActionUseCaseType,
  ILoginUseCaseType,
  IRegisterUseCaseType,
  IWelcomeActionUseCaseType,
  LoginAction,
  RegisterAction,
  WelcomeAction,
} from './Domain/types';
import { GetSplashVideoURLUseCase } from './Domain/Welcome/GetSplashVideoURLUseCase';
import { Coordinator } from './Presentation/Coordinator';
import { BackgroundViewModel } from './Presentation/Welcome/BackgroundViewModel';
import { IBackgroundViewModelType } from './Presentation/Welcome/types';
import {
  IAuthorizeUseCaseType,
  IAutoLoginUseCaseType,
  IGetInvalidAuthorizationUseCaseType,
  IGetUserUseCaseType,
  ILogoutUseCaseType,
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
  IRegisterActionUseCaseType,
  type AuthPayload,
} from './types';

/**
 * Fills the sign-in's provider. What the payload leaves out stays without a binding, and what the screens alone need comes
 * with them (`Presentation/screens.ts`).
 */
export const AuthProviderFactory = {
  create(payload: Partial<AuthPayload> = {}): Provider {
    const provider = Application.createProvider(AuthConfig.provider);
    provider.bind(ISignRepositoryType).with(() => SignRepository);
    provider.bind(IAuthConfigurationRepositoryType).with(() => AuthConfigurationRepository);
    provider.bind(IAuthPayloadRepositoryType).with(() => AuthPayloadRepository);
    provider.bind(IAuthEventsRepositoryType).with(() => AuthEventsRepository);
    bindSession(provider);
    bindActions(provider);
    provider.bind(IGetIsRequireDismissUseCaseType).with(() => GetIsRequireDismissUseCase);

    provider.bind(IGetSplashVideoURLUseCaseType).with(() => GetSplashVideoURLUseCase);
    provider.bind(IBackgroundViewModelType).with(() => BackgroundViewModel);
    provider.bind(ICoordinatorType).with(() => Coordinator);
    provider.bind(ICoordinatorServiceType).with(() => CoordinatorService);

    provider.bind(INavigateToLicenseAgreementsUseCaseType).withProxy(payload.navigateToLicenseAgreements);
    provider.bind(INavigateToPrivacyPolicyUseCaseType).withProxy(payload.navigateToPrivacyPolicy);
    provider.bind(IGetUserUseCaseType).withProxy(payload.getUser);
    provider.forceUseSyncResolve();
    return provider;
  },
};

function bindSession(provider: Provider): void {
  provider.bind(ILoginUseCaseType).with(() => LoginUseCase);
  provider.bind(ILogoutUseCaseType).with(() => LogoutUseCase);
  provider.bind(IRegisterUseCaseType).with(() => RegisterUseCase);
  provider.bind(IAnonymousLoginUseCaseType).with(() => AnonymousLoginUseCase);
  provider.bind(IEndSessionUseCaseType).with(() => EndSessionUseCase);
  provider.bind(IAutoLoginUseCaseType).with(() => AutoLoginUseCase);
  provider.bind(IGetInvalidAuthorizationUseCaseType).with(() => GetInvalidAuthorizationUseCase);
  provider.bind(IGetIsSignedInUseCaseType).with(() => GetIsSignedInUseCase);
  provider.bind(IClearInvalidAuthorizationUseCaseType).with(() => ClearInvalidAuthorizationUseCase);
}

function bindActions(provider: Provider): void {
  provider.bind(IAuthorizeUseCaseType).with(() => AuthorizeUseCase);
  provider.bind(IWelcomeActionUseCaseType).with(() => WelcomeActionUseCase);
  provider.bind(IWelcomeActionUseCaseType).withAction(WelcomeAction);
  provider.bind(ILoginActionUseCaseType).with(() => LoginActionUseCase);
  provider.bind(ILoginActionUseCaseType).withAction(LoginAction);
  provider.bind(IRegisterActionUseCaseType).with(() => RegisterActionUseCase);
  provider.bind(IRegisterActionUseCaseType).withAction(RegisterAction);
}
