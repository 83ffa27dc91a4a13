import type { User } from '#/Account/types';
import type { IntroVideo, MenuOption } from '#/App/Data/types';
import type { AuthHandler, AuthUrlParams } from '#/Auth/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// From the native splash screen to the menus, and what the application then keeps an eye on. `InitApplicationUseCase`
// begins it. On the way with a connection follow `IStartService`, `IOpenFirstScreenUseCase` and `IOnboardingService`, and
// without one `IOfflineStartService`. Classes outside of this folder call the coordinator service.

/** What an address from outside leads to: a shared link, one in a mail, a page of the business. */
export interface IncomingAddress {
  /** The address, after its redirects. */
  url: string;
  /** The link that the address carries, else the address itself. */
  link: string;
  /** What customers share from the application. */
  shared?: { mediaId: string } | { referralCode: string };
  /** The name of a destination, and the element of it. */
  screen?: string;
  elementId?: string;
  /** What signs a guest in. Also in an address that can't be followed. */
  signIn?: AuthUrlParams;
  /** Why the address can't be followed. */
  error?: Error;
}

export interface IReadAddressUseCase {
  /** An address that can't be followed leads nowhere: it has a `url` and a `link` that are empty. */
  execute(address: string | null | undefined): Promise<IncomingAddress>;
}

export const IReadAddressUseCaseType: Token<IReadAddressUseCase> = { description: 'IReadAddressUseCase' };

/** Who has opened a link, once it has signed them in or not. */
export interface LinkReader {
  /** Left out where nobody can say. */
  isCustomer?: boolean;
  /** The link has signed them in. */
  hasSignedIn?: boolean;
  /** They were asked, and don't want what the link does. It opens nothing then. */
  hasDeclined?: boolean;
}

export interface ISignInFromLinkUseCase {
  /**
   * Signs a guest in with what a link carries. Those who have saved something are asked first. Never fails: guests who
   * can't sign in read why, and stay who they were.
   */
  execute(signIn?: AuthUrlParams): Promise<LinkReader>;
}

export const ISignInFromLinkUseCaseType: Token<ISignInFromLinkUseCase> = { description: 'ISignInFromLinkUseCase' };

/** What a link may only do with the customer's consent. */
export type LinkQuestion = 'sign_in' | 'sign_out' | 'invitation';

export interface IConfirmLinkUseCase {
  /** Asks, and completes with the answer. `email` names the account to sign in to. */
  execute(question: LinkQuestion, email?: string): Promise<boolean>;
}

export const IConfirmLinkUseCaseType: Token<IConfirmLinkUseCase> = { description: 'IConfirmLinkUseCase' };

export interface IGetIntroVideoUseCase {
  /** Nothing where the business has none. */
  execute(): IntroVideo | undefined;
}

export const IGetIntroVideoUseCaseType: Token<IGetIntroVideoUseCase> = { description: 'IGetIntroVideoUseCase' };

/** The step that the customer has just done; none at the beginning. */
export type OnboardingStep = 'intro' | 'permissions' | 'membership';

/** What new customers see before the menus. Each operation completes as soon as a screen waits for the customer. */
export interface IOnboardingService {
  /** What the business asks of its customers first; where it has set nothing, the welcome. Completes when it is done. */
  followInstructions(): Promise<void>;
  /** `force`: asks the server anew who the customer is. */
  introduceApp(force?: boolean): Promise<string>;
  navigateToNextStep(step?: OnboardingStep): Promise<string>;
  /** The welcome screen is the only one left. The onboarding follows, whichever way it is left. */
  navigateToWelcome(): Promise<string>;
  showIntro(reset?: boolean): Promise<string>;
  hideIntro(): Promise<string>;
  showNotificationsPermissions(reset?: boolean): Promise<string>;
  /**
   * After a failure that no screen is left to show: customers come into the application and others to the welcome, and
   * both read what went wrong. Never fails.
   */
  recover(failure: unknown): Promise<void>;
  /** What follows a sign screen that the customer leaves, and one that they finish. They never fail. */
  readonly signHandlers: [onDismiss: AuthHandler, onFinish: AuthHandler];
}

export const IOnboardingServiceType: Token<IOnboardingService> = { description: 'IOnboardingService' };

export interface IOpenFirstScreenUseCase {
  /**
   * Opens what the address that started the application leads to, else the welcome, the onboarding or the menus.
   * Completes when what the customer sees is no sign screen of a link or of the welcome any more.
   */
  execute(address: IncomingAddress, isSignedIn: boolean, delay: number): Promise<void>;
}

export const IOpenFirstScreenUseCaseType: Token<IOpenFirstScreenUseCase> = { description: 'IOpenFirstScreenUseCase' };

export interface IOpenLinkedScreenUseCase {
  /** Opens what the address names over the menus, as soon as they are open. Never fails: it tells by itself. */
  execute(address: IncomingAddress): Promise<void>;
}

export const IOpenLinkedScreenUseCaseType: Token<IOpenLinkedScreenUseCase> = {
  description: 'IOpenLinkedScreenUseCase',
};

export interface IFollowSessionUseCase {
  /**
   * Menus and pages belong to a session and a region: with another one they load again, as soon as the answer has been
   * called. A start calls it at its end. Customers who sign in or out in another tab of the browser do so here as well.
   */
  execute(): () => void;
}

export const IFollowSessionUseCaseType: Token<IFollowSessionUseCase> = { description: 'IFollowSessionUseCase' };

export interface IStartService {
  /** The start with a connection. Completes with the menus, while the customer may still be on the way to them. */
  init(): Promise<Observable<MenuOption[]>>;
  /** Completes when the start is over. Never fails: a failure is shown, and leads into the application or to the welcome. */
  initMobile(delay?: number): Promise<void>;
}

export const IStartServiceType: Token<IStartService> = { description: 'IStartService' };

export interface IStartWebUseCase {
  /** The start of a page whose address names the screen. The present web build has none, and starts as phones do. */
  execute(): Promise<string>;
}

export const IStartWebUseCaseType: Token<IStartWebUseCase> = { description: 'IStartWebUseCase' };

/** `success`: the link has chosen the first screen. */
export interface LaunchLinkResult {
  success: boolean;
  error?: Error;
}

export interface ILaunchLinkService {
  /** Follows the address that started the application without a connection. Never fails. */
  onInitReceiveShareLink(address: string | null, delay: number, remembered: User | null): Promise<LaunchLinkResult>;
}

export const ILaunchLinkServiceType: Token<ILaunchLinkService> = { description: 'ILaunchLinkService' };

export interface IOfflineStartService {
  /** The start without a connection, from what the device remembers. Completes while the first screen opens. */
  initOffline(delay?: number): Promise<Observable<MenuOption[]>>;
}

export const IOfflineStartServiceType: Token<IOfflineStartService> = { description: 'IOfflineStartService' };

export interface IReceivedLinkService {
  /** From now on such addresses are followed. The start begins with it: one that comes meanwhile waits for its end. */
  listenToLinks(): void;
  /** The link that started the application. Empty when it can't be read. */
  getInitialURL(): Promise<string | null>;
  /** Follows an address that comes while the application runs. Completes at once; a failure is shown. */
  onReceiveShareLink(address: string): Promise<string>;
}

export const IReceivedLinkServiceType: Token<IReceivedLinkService> = { description: 'IReceivedLinkService' };

/** What the application answers by itself once it has started. */
export interface IReactionsService {
  /** All of them, and the watch for a newer application. */
  attach(): void;
  /** The device gets notifications as the customer wants them. */
  initPushNotifications(): void;
  /** A session that the server refuses leads to the sign-up. */
  attachInvalidAuthorizationListener(): void;
  /** Customers who come back after a while find what is new. */
  autoReloadOnAppModeChange(): void;
  /** Customers hear what became of a booking whose checkout an earlier run has got no answer to. */
  resumeCheckouts(): void;
}

export const IReactionsServiceType: Token<IReactionsService> = { description: 'IReactionsService' };
