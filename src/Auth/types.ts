import type { ComponentType } from 'react';
import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export { AuthRoutes } from './Presentation/AuthRoutes';

// What other modules may ask of the sign-in.

/** What signs a customer in from a link: a session, or an e-mail address with its one-time token. */
export interface AuthUrlParams {
  authorization?: string;
  token?: string;
  email?: string;
}

/** Where the customer goes when they leave the sign-in, or have finished it. */
export type AuthHandler = () => unknown;

export interface RecoverPasswordLink {
  route: string;
  token: string;
}

export interface IAuthCoordinatorService {
  getAuthUrlParams(address?: string): Promise<AuthUrlParams | null>;
  /** Whether the link names one of the sign-in's screens, for a customer who is signed in or not. */
  canNavigateToDynamicLink(link: string, isSignedIn: boolean): Promise<boolean>;
  /** Nothing, unless the link is for a new password. */
  getRecoverPasswordLink(link: string): RecoverPasswordLink | undefined;
  /** Opens what the link names. The session of a customer who is signed in ends; a guest keeps theirs for the account. */
  navigateToDynamicLink(link: string, isSignedIn: boolean): Promise<string>;
  getIsSignRoute(address?: string): boolean;
  /** Whether a sign screen is open, covered by others or not. */
  getIsShowedSign(): boolean;
  /** While a sign screen shows, a handler that is left out stays as it was. */
  setAuthHandlers(onDismiss?: AuthHandler, onFinish?: AuthHandler): void;
  navigateToSignIn(onDismiss?: AuthHandler, onFinish?: AuthHandler): Promise<string>;
  navigateToSignUp(
    onDismiss?: AuthHandler,
    onFinish?: AuthHandler,
    params?: { referral_code?: string },
  ): Promise<string>;
  navigateToWelcome(onDismiss?: AuthHandler, onFinish?: AuthHandler, reset?: boolean): Promise<string>;
  /** Lets the customer ask for a mail with a link that signs in. */
  navigateToRequestAutoLoginToken(): Promise<string>;
  /** Both lead on: as if the customer had closed the sign screen, or filled in its form. */
  dismissAuth(): Promise<string>;
  navigateToFinish(): Promise<string>;
  navigateToSplash(): Promise<string>;
  /** Both call `run` 500 ms after such a screen is first seen, and wait for as long as there is none. */
  executeWhenSplashIsShowed<T>(run: () => T | Promise<T>): Promise<T>;
  executeWhenSignIsShowed<T>(run: () => T | Promise<T>): Promise<T>;
  dismiss(): string;
}

export const IAuthCoordinatorServiceType: Token<IAuthCoordinatorService> = { description: 'IAuthCoordinatorService' };

export interface IAuthCoordinator {
  /** With `reset` the sign screen is the only one left; otherwise it lies over the current one. */
  navigateToWelcome(reset?: boolean, mode?: 'screen'): Promise<string>;
}

export const IAuthCoordinatorType: Token<IAuthCoordinator> = { description: 'IAuthCoordinator' };

export interface ILogoutUseCase {
  /** Resolves when the customer goes on as a guest, or has left the sign-in that it asked for. */
  execute(): Promise<unknown>;
}

export const ILogoutUseCaseType: Token<ILogoutUseCase> = { description: 'ILogoutUseCase' };

export interface IAutoLoginUseCase {
  execute(params: AuthUrlParams): Promise<unknown>;
}

export const IAutoLoginUseCaseType: Token<IAutoLoginUseCase> = { description: 'IAutoLoginUseCase' };

export interface IGetInvalidAuthorizationUseCase {
  /** The last answer of the server that refused the session; null again with the next session. */
  execute(): Observable<{ message: string; code: number } | null>;
}

export const IGetInvalidAuthorizationUseCaseType: Token<IGetInvalidAuthorizationUseCase> = {
  description: 'IGetInvalidAuthorizationUseCase',
};

/** Which form a customer gets who must sign in for something. */
export interface AuthorizeOptions {
  /** Whether there is a way out without signing in. Left out, the configuration says so. */
  required?: boolean;
  /** With a single one the other form can't be reached. */
  options?: string[];
  default?: 'sign_in' | 'sign_up';
  /**
   * For a sign-in that is a step among others. It is told before `onDismiss` when customers leave by the system's way back,
   * and not by the cross: they want the step before.
   */
  onBack?: () => void;
}

export interface IAuthorizeUseCase {
  /**
   * Opens the sign-in and completes when it is open. One of the two runs in the end, on a session that the server accepts:
   * `onDismiss` on a guest's, and without any where the application has started without the server.
   */
  execute(onDismiss: AuthHandler, onFinish: AuthHandler, options?: AuthorizeOptions): Promise<string>;
  /** Whether a sign screen is still open: the caller closes it then. */
  getIsShowedAuthorized(): boolean;
  /** New visitors go on as guests. All others keep their session, unless the server has ended it. */
  beginAsGuest(): Promise<void>;
}

export const IAuthorizeUseCaseType: Token<IAuthorizeUseCase> = { description: 'IAuthorizeUseCase' };

export interface IRegisterActionUseCase {
  /** Resolves when the customer has finished the sign-up form or left it. */
  execute(data?: Record<string, unknown>): Promise<unknown>;
}

export const IRegisterActionUseCaseType: Token<IRegisterActionUseCase> = { description: 'IRegisterActionUseCase' };

// What the sign-in asks of others. They have tokens of their own with these names.

export interface INavigateToLegalPageUseCase {
  execute(): Promise<unknown>;
}

export const INavigateToLicenseAgreementsUseCaseType: Token<INavigateToLegalPageUseCase> = {
  description: 'INavigateToLicenseAgreementsUseCase',
};

export const INavigateToPrivacyPolicyUseCaseType: Token<INavigateToLegalPageUseCase> = {
  description: 'INavigateToPrivacyPolicyUseCase',
};

export interface IGetUserUseCase {
  /** With `force` the server is asked in any case. */
  execute(force?: boolean): Promise<{ readonly value: { isAnonymous?: boolean } | null }>;
}

export const IGetUserUseCaseType: Token<IGetUserUseCase> = { description: 'IGetUserUseCase' };

export interface AuthPayload {
  /** Stands under the sign-in. */
  sign_footer: ComponentType<object>;
  navigateToLicenseAgreements: ProxyReference<INavigateToLegalPageUseCase>;
  navigateToPrivacyPolicy: ProxyReference<INavigateToLegalPageUseCase>;
  getUser: ProxyReference<IGetUserUseCase>;
  /** Takes the place of the configured one. */
  splash_video_url?: string;
}
