import { Application } from '#/Core/Frame/Application/Application';
import type { Provider } from '#/Core/Frame/Container/Provider';
import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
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
import {
  ClaimAccountUseCase,
  RequestAutoLoginTokenUseCase,
  ResetPasswordUseCase,
} from './Domain/Recovery/mailRequestUseCases';
import { NavigateToClaimAccountInfoUseCase, NavigateToClaimAccountUseCase } from './Domain/Recovery/navigationUseCases';
import { RecoverPasswordUseCase } from './Domain/Recovery/RecoverPasswordUseCase';
import { AnonymousLoginUseCase } from './Domain/Session/AnonymousLoginUseCase';
import { AutoLoginUseCase } from './Domain/Session/AutoLoginUseCase';
import { ClearInvalidAuthorizationUseCase } from './Domain/Session/ClearInvalidAuthorizationUseCase';
import { GetInvalidAuthorizationUseCase } from './Domain/Session/GetInvalidAuthorizationUseCase';
import { LoginUseCase } from './Domain/Session/LoginUseCase';
import { LogoutUseCase } from './Domain/Session/LogoutUseCase';
import { RegisterUseCase } from './Domain/Session/RegisterUseCase';
import { GetCanClaimAccountUseCase } from './Domain/Settings/GetCanClaimAccountUseCase';
import { GetHasEmailAuthUseCase } from './Domain/Settings/GetHasEmailAuthUseCase';
import { GetIsRequireDismissUseCase } from './Domain/Settings/GetIsRequireDismissUseCase';
import { GetSocialProvidersUseCase } from './Domain/Settings/GetSocialProvidersUseCase';
import { GetCountryCodeUseCase } from './Domain/SignUp/GetCountryCodeUseCase';
import { GetRegisterInfoUseCase } from './Domain/SignUp/GetRegisterInfoUseCase';
import {
  IAnonymousLoginUseCaseType,
  IClaimAccountUseCaseType,
  IClearInvalidAuthorizationUseCaseType,
  ICoordinatorServiceType,
  ICoordinatorType,
  IGetCanClaimAccountUseCaseType,
  IGetCountryCodeUseCaseType,
  IGetHasEmailAuthUseCaseType,
  IGetRegisterInfoUseCaseType,
  IGetSocialProvidersUseCaseType,
  IGetSplashVideoURLUseCaseType,
  IGetWelcomeInteractionsUseCaseType,
  INavigateToClaimAccountInfoUseCaseType,
  INavigateToClaimAccountUseCaseType,
  IRecoverPasswordUseCaseType,
  IRequestAutoLoginTokenUseCaseType,
  IResetPasswordUseCaseType,
  ILoginActionUseCaseType,
  ILoginUseCaseType,
  IRegisterUseCaseType,
  IWelcomeActionUseCaseType,
  LoginAction,
  RegisterAction,
  WelcomeAction,
  ILoadRegionUseCaseType,
} from './Domain/types';
import { GetSplashVideoURLUseCase } from './Domain/Welcome/GetSplashVideoURLUseCase';
import { GetWelcomeInteractionsUseCase } from './Domain/Welcome/GetWelcomeInteractionsUseCase';
import { LoadRegionUseCase } from './Domain/Welcome/LoadRegionUseCase';
import { ClaimAccountInfoButtonComponentViewModel } from './Presentation/ClaimAccount/ClaimAccountInfoButtonComponentViewModel';
import { ClaimAccountInfoScreenViewModel } from './Presentation/ClaimAccount/ClaimAccountInfoScreenViewModel';
import {
  IClaimAccountInfoButtonComponentViewModelType,
  IClaimAccountInfoScreenComponentViewModelType,
} from './Presentation/ClaimAccount/types';
import { Coordinator } from './Presentation/Coordinator';
import { SocialProvidersComponentViewModel } from './Presentation/Providers/SocialProvidersComponentViewModel';
import { ISocialProvidersComponentViewModelType } from './Presentation/Providers/types';
import {
  ClaimAccountScreenViewModel,
  RequestAutoLoginTokenScreenViewModel,
  ResetPasswordScreenComponentViewModel,
} from './Presentation/Recovery/mailRequestViewModels';
import { RecoverPasswordScreenViewModel } from './Presentation/Recovery/RecoverPasswordScreenViewModel';
import {
  IClaimAccountScreenViewModelType,
  IRecoverPasswordScreenViewModelType,
  IRequestAutoLoginTokenScreenViewModelType,
  IResetPasswordScreenComponentViewModelType,
} from './Presentation/Recovery/types';
import { SignScreenViewModel } from './Presentation/Sign/SignScreenViewModel';
import { ISignScreenViewModelType } from './Presentation/Sign/types';
import { SignInFormComponentViewModel } from './Presentation/SignIn/SignInFormComponentViewModel';
import { ISignInFormComponentViewModelType } from './Presentation/SignIn/types';
import { SignUpFormComponentViewModel } from './Presentation/SignUp/SignUpFormComponentViewModel';
import { ISignUpFormComponentViewModelType } from './Presentation/SignUp/types';
import { BackgroundViewModel } from './Presentation/Welcome/BackgroundViewModel';
import { IBackgroundViewModelType, IWelcomeScreenViewModelType } from './Presentation/Welcome/types';
import { WelcomeScreenViewModel } from './Presentation/Welcome/WelcomeScreenViewModel';
import {
  IAuthorizeUseCaseType,
  IAutoLoginUseCaseType,
  IGetInvalidAuthorizationUseCaseType,
  IGetIsRequireDismissUseCaseType,
  IGetUserUseCaseType,
  ILogoutUseCaseType,
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
  IRegisterActionUseCaseType,
  type AuthPayload,
} from './types';

/** Fills the sign-in's provider. What the payload leaves out stays without a binding. */
export const AuthProviderFactory = {
  create(payload: Partial<AuthPayload> = {}): Provider {
    const provider = Application.createProvider(AuthConfig.provider);
    provider.bind(ISignRepositoryType).with(SignRepository);
    provider.bind(IAuthConfigurationRepositoryType).with(AuthConfigurationRepository);
    provider.bind(IAuthPayloadRepositoryType).with(AuthPayloadRepository);
    provider.bind(IAuthEventsRepositoryType).with(AuthEventsRepository);
    bindSession(provider);
    bindActions(provider);
    provider.bind(IGetIsRequireDismissUseCaseType).with(GetIsRequireDismissUseCase);
    provider.bind(IGetHasEmailAuthUseCaseType).with(GetHasEmailAuthUseCase);
    provider.bind(IGetCanClaimAccountUseCaseType).with(GetCanClaimAccountUseCase);
    provider.bind(INavigateToClaimAccountUseCaseType).with(NavigateToClaimAccountUseCase);
    provider.bind(INavigateToClaimAccountInfoUseCaseType).with(NavigateToClaimAccountInfoUseCase);
    provider.bind(IClaimAccountInfoButtonComponentViewModelType).with(ClaimAccountInfoButtonComponentViewModel);
    provider.bind(ISignScreenViewModelType).with(SignScreenViewModel);
    provider.bind(ISignInFormComponentViewModelType).with(SignInFormComponentViewModel);
    provider.bind(IGetSplashVideoURLUseCaseType).with(GetSplashVideoURLUseCase);
    provider.bind(IGetWelcomeInteractionsUseCaseType).with(GetWelcomeInteractionsUseCase);
    provider.bind(ILoadRegionUseCaseType).with(LoadRegionUseCase);
    provider.bind(IWelcomeScreenViewModelType).with(WelcomeScreenViewModel);
    provider.bind(IBackgroundViewModelType).with(BackgroundViewModel);
    provider.bind(IGetSocialProvidersUseCaseType).with(GetSocialProvidersUseCase);
    provider.bind(ISocialProvidersComponentViewModelType).with(SocialProvidersComponentViewModel);

    provider.bind(IGetCountryCodeUseCaseType).with(GetCountryCodeUseCase);
    provider.bind(IGetRegisterInfoUseCaseType).with(GetRegisterInfoUseCase);
    provider.bind(ISignUpFormComponentViewModelType).with(SignUpFormComponentViewModel);
    provider.bind(ICoordinatorType).with(Coordinator);
    provider.bind(IClaimAccountInfoScreenComponentViewModelType).with(ClaimAccountInfoScreenViewModel);
    provider.bind(IClaimAccountUseCaseType).with(ClaimAccountUseCase);
    provider.bind(IClaimAccountScreenViewModelType).with(ClaimAccountScreenViewModel);
    provider.bind(IResetPasswordUseCaseType).with(ResetPasswordUseCase);
    provider.bind(IResetPasswordScreenComponentViewModelType).with(ResetPasswordScreenComponentViewModel);
    provider.bind(IRequestAutoLoginTokenUseCaseType).with(RequestAutoLoginTokenUseCase);
    provider.bind(IRequestAutoLoginTokenScreenViewModelType).with(RequestAutoLoginTokenScreenViewModel);
    provider.bind(IRecoverPasswordUseCaseType).with(RecoverPasswordUseCase);
    provider.bind(IRecoverPasswordScreenViewModelType).with(RecoverPasswordScreenViewModel);
    provider.bind(ICoordinatorServiceType).with(CoordinatorService);

    const bindGiven = <T>(token: Token<T>, reference?: ProxyReference<T>) => {
      if (reference) provider.bind(token).withProxy(reference);
    };
    bindGiven(INavigateToLicenseAgreementsUseCaseType, payload.navigateToLicenseAgreements);
    bindGiven(INavigateToPrivacyPolicyUseCaseType, payload.navigateToPrivacyPolicy);
    bindGiven(IGetUserUseCaseType, payload.getUser);
    provider.forceUseSyncResolve();
    return provider;
  },
};

function bindSession(provider: Provider): void {
  provider.bind(ILoginUseCaseType).with(LoginUseCase);
  provider.bind(ILogoutUseCaseType).with(LogoutUseCase);
  provider.bind(IRegisterUseCaseType).with(RegisterUseCase);
  provider.bind(IAnonymousLoginUseCaseType).with(AnonymousLoginUseCase);
  provider.bind(IAutoLoginUseCaseType).with(AutoLoginUseCase);
  provider.bind(IGetInvalidAuthorizationUseCaseType).with(GetInvalidAuthorizationUseCase);
  provider.bind(IClearInvalidAuthorizationUseCaseType).with(ClearInvalidAuthorizationUseCase);
}

function bindActions(provider: Provider): void {
  provider.bind(IAuthorizeUseCaseType).with(AuthorizeUseCase);
  provider.bind(IWelcomeActionUseCaseType).with(WelcomeActionUseCase);
  provider.bind(IWelcomeActionUseCaseType).withAction(WelcomeAction);
  provider.bind(ILoginActionUseCaseType).with(LoginActionUseCase);
  provider.bind(ILoginActionUseCaseType).withAction(LoginAction);
  provider.bind(IRegisterActionUseCaseType).with(RegisterActionUseCase);
  provider.bind(IRegisterActionUseCaseType).withAction(RegisterAction);
}
