import type { Token } from '#/Core/Frame/Container/types';
import type { ActionUseCase } from '#/Core/Frame/Contracts/instructions';
import type { IBaseCoordinator } from '#/Core/Frame/Contracts/navigation';
import type { APIResponse } from '#/Core/Frame/Contracts/server';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type {
  RegisterTokenInfo,
  SID,
  SignInRequest,
  SignUpRequest,
  SocialProvider,
  SocialProviderType,
  WelcomeInteraction,
} from '../Data/types';
import {
  IAuthCoordinatorServiceType,
  IAuthCoordinatorType,
  type AuthHandler,
  type AuthorizeOptions,
  type AuthUrlParams,
  type IAuthCoordinator,
  type IAuthCoordinatorService,
  type RecoverPasswordLink,
} from '../types';

// What the sign-in's own classes ask of each other. What other modules may ask stands in the module's `types.ts`.

/** "screen" covers the whole window, "modal" lies over the present screen. */
export type ScreenType = 'screen' | 'modal';

export interface SignUpParams {
  referral_code?: string;
  merge_token?: string;
}

/** Which screen a request or a link leads to. Each navigation resolves with its route. */
export interface ICoordinator extends IBaseCoordinator, IAuthCoordinator {
  getIsShowedLoading(): boolean;
  /** Whether the link names a sign screen or, whatever the link, one or the splash screen is current. */
  getIsSignRoute(link?: string): boolean;
  getIsSignInLink(link: string): boolean;
  /** A sign link, or one by which a customer recommends the business. */
  getIsDynamicLink(link: string): boolean;
  getAuthUrlParams(link?: string): Promise<AuthUrlParams | null>;
  getRecoverPasswordLink(link: string): RecoverPasswordLink | undefined;
  /** Where a provider's sign-in comes back to. */
  getRedirectURL(websiteUrl: string, type: SocialProviderType): string | undefined;
  getIsShowedSign(): boolean;
  getIsShowedSplash(): boolean;
  canDismiss(): boolean;
  navigateToSplash(): Promise<string>;
  navigateToWelcome(asRoot?: boolean, screenType?: ScreenType): Promise<string>;
  navigateToSignIn(asRoot?: boolean, screenType?: ScreenType): Promise<string>;
  navigateToSignUp(params?: SignUpParams, screenType?: ScreenType): Promise<string>;
  navigateToSignInOnly(asRoot?: boolean): Promise<string>;
  navigateToSignUpOnly(params?: SignUpParams): Promise<string>;
  navigateToDynamicLink(link: string): Promise<string>;
  navigateToRecoverPassword(token: string): Promise<string>;
  navigateToResetPassword(): Promise<string>;
  navigateToRequestAutoLoginToken(): Promise<string>;
  navigateToClaimAccount(): Promise<string>;
  navigateToClaimAccountInfo(): Promise<string>;
}

export const ICoordinatorType = IAuthCoordinatorType as Token<ICoordinator>;

/**
 * The one way into the sign-in, through it and out of it. It keeps what is to happen afterwards: `onDismiss` when the
 * customer leaves without signing in, `onFinish` when they have signed in. Each navigation resolves with the route that is
 * current then.
 */
export interface ICoordinatorService extends IAuthCoordinatorService {
  /** With `keepHandlers` those that are left out stay as they were, also when no sign screen shows. */
  navigateToSignIn(
    onDismiss?: AuthHandler,
    onFinish?: AuthHandler,
    keepHandlers?: boolean,
    screenType?: ScreenType,
  ): Promise<string>;
  navigateToSignUp(onDismiss?: AuthHandler, onFinish?: AuthHandler, params?: SignUpParams): Promise<string>;
  /** After a sign-in: runs `onFinish`, and fails without one. */
  navigateToFinish(): Promise<string>;
  /** Whether customers can leave the present sign-in only signed in. Where nothing has asked for it, the studio says so. */
  readonly isRequired: Observable<boolean>;
  /** Whether the sign-in is a step among others, and the system's way back leads to the one before. */
  readonly hasWayBack: boolean;
  setAuthHandlers(onDismiss?: AuthHandler, onFinish?: AuthHandler, wanted?: AuthorizeOptions): void;
  /** Leaves the whole sign-in, as a guest where there is no session. */
  dismissAuth(isBack?: boolean): Promise<string>;
  /** Leaves a form for the welcome screen, unless `onDismiss` leads elsewhere. */
  dismissSign(): Promise<string>;
  /** Sees to it that there is a session that the server accepts, unless the application has started without the server. */
  anonymousAuthorize(): Promise<void>;
  showLoading(): Promise<string>;
  hideLoading(): void;
  /** The session of a customer who is signed in ends. */
  navigateToRecoverPassword(token: string, isSignedIn: boolean): Promise<string>;
  navigateToResetPassword(): Promise<string>;
  navigateToClaimAccount(): Promise<string>;
  navigateToClaimAccountInfo(): Promise<string>;
  /** Both fail where the application has no such page. */
  navigateToPrivacyPolicy(): Promise<string>;
  navigateToLicenseAgreements(): Promise<string>;
}

export const ICoordinatorServiceType = IAuthCoordinatorServiceType as Token<ICoordinatorService>;

// A use case that begins a session stores it for all later requests, and resolves with the session id.

export interface ILoginUseCase {
  /** Resolves once what was to follow the sign-in is done too. */
  execute(request: SignInRequest): Promise<SID>;
}

export const ILoginUseCaseType: Token<ILoginUseCase> = { description: 'ILoginUseCase' };

export interface IRegisterUseCase {
  /** Resolves once what was to follow the sign-up is done too. */
  execute(request: SignUpRequest): Promise<SID>;
}

export const IRegisterUseCaseType: Token<IRegisterUseCase> = { description: 'IRegisterUseCase' };

export interface IGetIsSignedInUseCase {
  /** False for guests, and for customers whose session the server has ended. Never fails. */
  execute(): Promise<boolean>;
}

export const IGetIsSignedInUseCaseType: Token<IGetIsSignedInUseCase> = { description: 'IGetIsSignedInUseCase' };

export interface IAnonymousLoginUseCase {
  /** As a new guest; without a session where the application has started without the server. */
  execute(): Promise<SID>;
}

export const IAnonymousLoginUseCaseType: Token<IAnonymousLoginUseCase> = { description: 'IAnonymousLoginUseCase' };

export interface IEndSessionUseCase {
  /** For a sign-out that leads to the sign-in, and to no guest. */
  execute(): SID;
}

export const IEndSessionUseCaseType: Token<IEndSessionUseCase> = { description: 'IEndSessionUseCase' };

export interface IClearInvalidAuthorizationUseCase {
  execute(): void;
}

export const IClearInvalidAuthorizationUseCaseType: Token<IClearInvalidAuthorizationUseCase> = {
  description: 'IClearInvalidAuthorizationUseCase',
};

export interface IGetRegisterInfoUseCase {
  /** What the business knows already of a customer whom it has invited. */
  execute(token: string): Promise<RegisterTokenInfo>;
}

export const IGetRegisterInfoUseCaseType: Token<IGetRegisterInfoUseCase> = { description: 'IGetRegisterInfoUseCase' };

export interface IGetCountryCodeUseCase {
  /** The business's country by its two letters, as far as it has told one. */
  execute(): Observable<string | undefined>;
}

export const IGetCountryCodeUseCaseType: Token<IGetCountryCodeUseCase> = { description: 'IGetCountryCodeUseCase' };

export interface IGetIsRequireDismissUseCase {
  /** Whether the present sign-in has no way out: what has asked for it says so, or else the studio for all of them. */
  execute(): Observable<boolean>;
}

export const IGetIsRequireDismissUseCaseType: Token<IGetIsRequireDismissUseCase> = {
  description: 'IGetIsRequireDismissUseCase',
};

export interface IGetHasEmailAuthUseCase {
  execute(): Observable<boolean>;
}

export const IGetHasEmailAuthUseCaseType: Token<IGetHasEmailAuthUseCase> = { description: 'IGetHasEmailAuthUseCase' };

export interface IGetSocialProvidersUseCase {
  /** Answers at once; the list is empty until the server has answered. */
  execute(): Observable<SocialProvider[]>;
}

export const IGetSocialProvidersUseCaseType: Token<IGetSocialProvidersUseCase> = {
  description: 'IGetSocialProvidersUseCase',
};

export interface IGetWelcomeInteractionsUseCase {
  execute(): Observable<WelcomeInteraction[]>;
}

export const IGetWelcomeInteractionsUseCaseType: Token<IGetWelcomeInteractionsUseCase> = {
  description: 'IGetWelcomeInteractionsUseCase',
};

/** Takes up what is different in the region that the customer has chosen. */
export interface ILoadRegionUseCase {
  execute(): Promise<unknown>;
}

export const ILoadRegionUseCaseType: Token<ILoadRegionUseCase> = { description: 'ILoadRegionUseCase' };

export interface IGetSplashVideoURLUseCase {
  /** An empty text without a film. */
  execute(): Observable<string>;
}

export const IGetSplashVideoURLUseCaseType: Token<IGetSplashVideoURLUseCase> = {
  description: 'IGetSplashVideoURLUseCase',
};

export interface IGetCanClaimAccountUseCase {
  execute(): Observable<boolean>;
}

export const IGetCanClaimAccountUseCaseType: Token<IGetCanClaimAccountUseCase> = {
  description: 'IGetCanClaimAccountUseCase',
};

/** Opens a screen, and resolves with its route. */
export interface INavigateUseCase {
  execute(): Promise<string>;
}

export const INavigateToClaimAccountUseCaseType: Token<INavigateUseCase> = {
  description: 'INavigateToClaimAccountUseCase',
};

export const INavigateToClaimAccountInfoUseCaseType: Token<INavigateUseCase> = {
  description: 'INavigateToClaimAccountInfoUseCase',
};

/** Has a link mailed to a customer's address. The server answers the same for addresses that it does not know. */
export interface IRequestMailUseCase {
  execute(email: string): Promise<APIResponse>;
}

export const IClaimAccountUseCaseType: Token<IRequestMailUseCase> = { description: 'IClaimAccountUseCase' };
export const IResetPasswordUseCaseType: Token<IRequestMailUseCase> = { description: 'IResetPasswordUseCase' };
export const IRequestAutoLoginTokenUseCaseType: Token<IRequestMailUseCase> = {
  description: 'IRequestAutoLoginTokenUseCase',
};

export interface IRecoverPasswordUseCase {
  execute(token: string, password: string, confirm_password: string): Promise<{ email: string }>;
}

export const IRecoverPasswordUseCaseType: Token<IRecoverPasswordUseCase> = { description: 'IRecoverPasswordUseCase' };

// What the business's instructions begin by name.

export const WelcomeAction = 'welcome';
export const LoginAction = 'login';
export const RegisterAction = 'register';

export const IWelcomeActionUseCaseType: Token<ActionUseCase> = { description: 'IWelcomeActionUseCase' };
export const ILoginActionUseCaseType: Token<ActionUseCase> = { description: 'ILoginActionUseCase' };
