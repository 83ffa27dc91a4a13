import type { Token } from '#/Core/Frame/Container/types';
import type { InitParams } from '#/Core/Frame/Contracts/application';
import type { IBaseCoordinator } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IAppEventsRepository, Id, MenuOption } from '../Data/types';
import type { IMenuService } from './Menu/types';
import type { DeepLinkParams } from './Routing/readDeepLink';
import type {
  ILaunchLinkService,
  IOfflineStartService,
  IOnboardingService,
  IReactionsService,
  IReceivedLinkService,
  IStartService,
} from './Start/types';

/** Leads through the whole application: the shell's own screens and those of all modules. */
export interface ICoordinatorService
  extends
    Omit<IMenuService, 'getLoadedOptions'>,
    Omit<IOnboardingService, 'followInstructions' | 'recover' | 'signHandlers'>,
    IStartService,
    IOfflineStartService,
    ILaunchLinkService,
    IReceivedLinkService,
    Omit<IReactionsService, 'attach' | 'resumeCheckouts'> {
  initWeb(): Promise<string>;
  /** To the sign-in, which is the only way on where customers alone are let in. */
  navigateToAuth(): Promise<string>;
  /** Publishes the menus that the device remembers, and tells whether there are any. */
  hasCachedMenus(): boolean;
  getMenuOptions(reload?: boolean): Promise<Observable<MenuOption[]>>;
  getMenuOptionsSync(): Observable<MenuOption[]>;
  getSecondaryMenuOptions(): Promise<Observable<MenuOption[]>>;
  navigateToMenuOption(id: Id, reset?: boolean): Promise<string>;
  /** What items carry: "screen=menu&element_id=12", or an address outside. */
  navigateToDeepLink(link: string): Promise<string>;
  navigateToDeepLinkParams(params: DeepLinkParams): Promise<string>;
  /** What a link to `screen` fails with when there is no such screen. */
  getNotFoundError(screen: string): Error & { code: number };
  /** A customer who is not signed in does that first. The option's title becomes that of the screen. */
  navigateToAccountDetails(option?: MenuOption): Promise<string>;
  navigateToClassEventDetails(id: Id): Promise<string>;
  navigateToMore(): Promise<string>;
  navigateToRegions(): Promise<string>;
  navigateToLanguages(): Promise<string>;
  navigateToBuildInformation(): Promise<string>;
  /** All four fail without an address of the page, and offline. The latter two open it outside the application. */
  navigateToLicenseAgreement(): Promise<string>;
  navigateToPrivacyPolicy(): Promise<string>;
  openLicenseAgreement(): Promise<string>;
  openPrivacyPolicy(): Promise<string>;
  showRate(id: Id): Promise<string>;
  /** Completes when the customer has subscribed or closed the offer. With `reset` it is the only screen left. */
  showMembership(reset?: boolean): Promise<string>;
  hideMembership(): string;
  /** Asks whether the studio may send notifications. */
  requireNotificationPermissions(): Promise<string>;
  /** Outside the application. */
  openLink(address: string): Promise<string>;
  /** Unix time. */
  getTimeInSeconds(): number;
  dismiss(): string;
}

/** Other modules have a coordinator service of their own under this name. */
export const ICoordinatorServiceType: Token<ICoordinatorService> = { description: 'ICoordinatorService' };

/** Turns what the shell wants to show into routes. */
export interface ICoordinator extends IBaseCoordinator {
  navigateToApp(): Promise<string>;
  showIntro(reset?: boolean): Promise<string>;
  hideIntro(): string;
  navigateTo(route: string, reset?: boolean): Promise<string>;
  navigateToMenuOption(route: string, id: Id, reset?: boolean): Promise<string>;
  /** For pages that are in no menu. */
  navigateToHiddenMenuOption(id: Id, reset?: boolean): Promise<string>;
  navigateToMore(): Promise<string>;
  navigateToRegions(): Promise<string>;
  navigateToLanguages(): Promise<string>;
  navigateToBuildInformation(): Promise<string>;
  /** Over whatever is open: a card above cards, a page among pages. */
  navigateToLicenseAgreement(): Promise<string>;
  navigateToPrivacyPolicy(): Promise<string>;
  showRate(id: Id): Promise<string>;
  navigateToClassEventDetails(id: Id): Promise<string>;
  /** Completes when the page of a class can be drawn at once. In the browser it comes in a late script. */
  loadScreens(): Promise<void>;
  /** Public pages are those that a link from outside may name, whether the customer is signed in or not. */
  canNavigateToPublicPage(url: string): boolean;
  navigateToPublicPage(url: string): Promise<string>;
  /** To the sign-in, which is the only way on when it is `required`. */
  navigateToAuth(required: boolean): Promise<string>;
  /** The picture of the page in the browser's tab. */
  appendFavicon(address: string | undefined): void;
  getIsCurrentScreenModal(): boolean;
  getIsShowedMenuOption(route: string): boolean;
  /** Whether the menus are open, covered by other screens or not. */
  getIsShowedApp(): boolean;
  /** Whether the customer sees the menus, or what has opened beside them. */
  getIsAppInSight(): boolean;
  /** Whether the customer sees a booking. */
  getIsBookingShown(): boolean;
  /** The screens above it stay, but for the membership that it offers. */
  closeBooking(): void;
  /** As soon as the menus are open, at once when they are. */
  whenAppIsShowed(): Promise<void>;
  /** Once; later calls answer at once. */
  hideNativeSplashscreen(): Promise<string>;
  waitToHideSplash(): Promise<void>;
  /** As soon as no film and no question of the start shows any more. */
  whenIntroduced(): Promise<void>;
}

export const ICoordinatorType: Token<ICoordinator> = { description: 'ICoordinator' };

/** Takes the application from its start to its first page. */
export interface IInitApplicationUseCase {
  execute(params?: InitParams): Promise<unknown>;
}

/** The core has a start-up use case of the same name. */
export const IInitApplicationUseCaseType: Token<IInitApplicationUseCase> = { description: 'IInitApplicationUseCase' };

export type IAppEventsService = IAppEventsRepository;

export const IAppEventsServiceType: Token<IAppEventsService> = { description: 'IAppEventsService' };
