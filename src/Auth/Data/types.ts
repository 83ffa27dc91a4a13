import type { Token } from '#/Core/Frame/Container/types';
import type { Instruction } from '#/Core/Frame/Contracts/configuration';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import type { APIErrorEntry, APIResponse } from '#/Core/Frame/Contracts/server';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export const SocialProviderType = {
  Facebook: 'Facebook',
  Google: 'Google',
  Apple: 'Apple',
  OAuth2: 'OAuth2',
  Email: 'Email',
} as const;

export type SocialProviderType = keyof typeof SocialProviderType;

/** A way to sign in that the business offers. */
export interface SocialProvider {
  id: number | string;
  type: SocialProviderType;
  name: string;
  /** Its place, in ascending order. */
  sort: number;
  data?: {
    /** Of the e-mail entry: whether its form is open from the start. */
    expanded?: boolean | null;
    /** Apple and OAuth 2. Google: of the business's server. */
    client_id?: string;
    /** Facebook. */
    app_id?: string | number;
    /** OAuth 2. */
    authorization_url?: string;
    /** Filled in on the device. */
    redirect_uri?: string;
    scopes?: string[];
  };
}

/** What a provider has given the customer to prove who they are. */
export interface SocialCredentials {
  social_provider_id: SocialProvider['id'];
  /** Google, Apple, and Facebook on iPhones: a JSON Web Token. */
  id_token?: string;
  /** Google, and Facebook on Android: the access token. Apple and OAuth 2: the authorization code. */
  oauth_id?: string;
  /** OAuth 2: of the authorization request, as is the verifier. */
  redirect_uri?: string;
  code_verifier?: string;
  /** Apple tells the name at the first sign-in only. */
  first_name?: string;
  last_name?: string;
}

interface ReferredRequest {
  /** Of the customer who has recommended the business. */
  referrer_code?: string;
}

export interface PasswordSignInRequest extends ReferredRequest {
  /** The e-mail address. */
  username: string;
  password: string;
  social?: undefined;
}

export interface SocialSignInRequest extends ReferredRequest {
  social: SocialCredentials;
}

export type SignInRequest = PasswordSignInRequest | SocialSignInRequest;

export interface SignUpRequest extends ReferredRequest {
  /** Of an invitation. */
  register_token?: string;
  first_name: string;
  last_name: string;
  phone: string;
  email: string;
  password: string;
  preferences?: {
    allow_mk_sms?: boolean;
    allow_mk_email?: boolean;
    allow_mk_push_notification?: boolean;
  };
}

/** What the business knows already of a customer whom it has invited. */
export interface RegisterTokenInfo {
  first_name?: string;
  last_name?: string;
  phone?: string;
  email?: string;
}

/** The `type_id` of users who have a session, but no account. */
export const GUEST_TYPE = 1;

/** The session id, as it changes. */
export type SID = Observable<string | undefined>;

/**
 * The sign-in's way to the business's server. Whatever begins a session stores it for all later requests and gives the
 * session id; a refusal leaves the present session as it was.
 */
export interface ISignRepository {
  /** Whether the application has reached the server since its start. */
  readonly hasServerAnswered: boolean;
  signIn(request: SignInRequest): Promise<SID>;
  /** Keeps the name that came with the provider's answer, for the account that this sign-in may create. */
  saveSocialLogin(request: SignInRequest): Promise<SignInRequest>;
  signUp(request: SignUpRequest): Promise<SID>;
  /** As a new guest. */
  anonymousSignIn(): Promise<SID>;
  /** A new guest takes the place of the customer. */
  logout(): Promise<SID>;
  /** With the one-time token of a mailed link. */
  autoLogin(email: string, auto_login_token: string): Promise<SID>;
  enablePushNotifications(): Promise<SID>;
  getRegisterTokenInfo(token: string): Promise<RegisterTokenInfo>;
  /** Sets the new password, with the token of the mailed link. */
  recoverPassword(token: string, password: string, confirm_password: string): Promise<{ email: string }>;
  /** Has a link to a new password mailed. */
  resetPassword(email: string): Promise<APIResponse>;
  requestAutoLoginToken(email: string): Promise<APIResponse>;
  claimAccount(email: string): Promise<APIResponse>;
  /** Loads the providers when there are none yet. */
  getSocialProviders(): Observable<SocialProvider[]>;
  /** The last answer by which the server refused the session, to whichever module; null from the next session on. */
  getInvalidAuthorization(): Observable<APIErrorEntry | null>;
  clearInvalidAuthorization(): void;
}

export const ISignRepositoryType: Token<ISignRepository> = { description: 'ISignRepository' };

/** A button of the welcome screen, and the instruction that it carries out. */
export interface WelcomeInteraction extends Instruction, Interaction {
  action: string;
  /** Completes once something has opened or all is done. Of a failure the start hears, not the button. */
  onPress?(): Promise<void>;
}

export interface IAuthConfigurationRepository {
  /** Whether customers whom the business has added by itself may claim their account. */
  getCanClaimAccount(): Observable<boolean>;
  /** Whether the application is for signed-in customers only. */
  getApplicationRequireLogin(): Observable<boolean>;
  getHasEmailAuth(): Observable<boolean>;
  getSplashVideoUrl(): Observable<string>;
  getWelcomeInteractions(): Observable<WelcomeInteraction[]>;
  setWelcomeInteractions(interactions: WelcomeInteraction[]): void;
}

export const IAuthConfigurationRepositoryType: Token<IAuthConfigurationRepository> = {
  description: 'IAuthConfigurationRepository',
};

export interface IAuthPayloadRepository {
  /** An empty text when the module was created without one. */
  getSplashVideoURL(): Observable<string>;
}

export const IAuthPayloadRepositoryType: Token<IAuthPayloadRepository> = { description: 'IAuthPayloadRepository' };

export interface SignEvent {
  method: SocialProviderType;
  campaign: { referral_code?: string };
}

/** Tells the business's analytics. Nobody has to wait for it: it never fails. */
export interface IAuthEventsRepository {
  sendLoginAnalyticEvent(event: SignEvent): Promise<void>;
  sendRegisterAnalyticEvent(event: SignEvent): Promise<void>;
  sendAnonymousLoginAnalyticEvent(event?: Partial<SignEvent>): Promise<void>;
}

export const IAuthEventsRepositoryType: Token<IAuthEventsRepository> = { description: 'IAuthEventsRepository' };
