/*
 * Gives the rest of the app one object to call for starting, menus, onboarding, links and
 * navigation. Nearly every method hands its call to a narrower service, the menu repository or the
 * coordinator, and returns that one's result, so failures reach the caller unchanged. The work of
 * its own lies in the constructor, which keeps the page's icon in step with the configuration and
 * registers the handler for deep links. Screens of the app mostly go through the link service,
 * while addresses of web pages leave through openLink. The service holds no state besides its
 * dependencies.
 */
import type { User } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IMembershipCoordinatorServiceType, type IMembershipCoordinatorService } from '#/Membership/types';
import {
  IAppConfigurationRepositoryType,
  IMenuRepositoryType,
  type IAppConfigurationRepository,
  type Id,
  type IMenuRepository,
  type MenuOption,
} from '../Data/types';
import { IMenuServiceType, type IMenuService } from './Menu/types';
import type { DeepLinkParams } from './Routing/readDeepLink';
import { ScreenNotFoundError } from './Routing/ScreenNotFoundError';
import {
  ILinkServiceType,
  IRequireNotificationPermissionsUseCaseType,
  type ILinkService,
  type IRequireNotificationPermissionsUseCase,
} from './Routing/types';
import {
  ILaunchLinkServiceType,
  IOfflineStartServiceType,
  IOnboardingServiceType,
  IReactionsServiceType,
  IReceivedLinkServiceType,
  IStartServiceType,
  IStartWebUseCaseType,
  type ILaunchLinkService,
  type IOfflineStartService,
  type IOnboardingService,
  type IReactionsService,
  type IReceivedLinkService,
  type IStartService,
  type IStartWebUseCase,
  type LaunchLinkResult,
  type OnboardingStep,
} from './Start/types';
import { ICoordinatorType, type ICoordinator, type ICoordinatorService } from './types';

/**
 * Tokens and constructor parameters match by position, so add, move or remove them in pairs. One
 * instance is shared because the constructor has side effects: a second one would observe the
 * configuration again and register its own link handler.
 */
@injectable({
  type: 'singleton',
  dependencies: [
    ICoreCoordinatorServiceType,
    ICoordinatorType,
    IMenuRepositoryType,
    IMenuServiceType,
    IOnboardingServiceType,
    IStartServiceType,
    IOfflineStartServiceType,
    ILaunchLinkServiceType,
    IStartWebUseCaseType,
    IReceivedLinkServiceType,
    IReactionsServiceType,
    IAppConfigurationRepositoryType,
    IMembershipCoordinatorServiceType,
    ILinkServiceType,
    IRequireNotificationPermissionsUseCaseType,
  ],
})
export class CoordinatorService implements ICoordinatorService {
  /**
   * The first parameter is not kept as a field, since only the constructor needs it.
   */
  constructor(
    coreCoordinatorService: ICoreCoordinatorService,
    private readonly coordinator: ICoordinator,
    private readonly menuRepository: IMenuRepository,
    private readonly menus: IMenuService,
    private readonly onboarding: IOnboardingService,
    private readonly start: IStartService,
    private readonly offlineStart: IOfflineStartService,
    private readonly launchLinks: ILaunchLinkService,
    private readonly startWeb: IStartWebUseCase,
    private readonly receivedLinks: IReceivedLinkService,
    private readonly reactions: IReactionsService,
    private readonly repository: IAppConfigurationRepository,
    private readonly membership: IMembershipCoordinatorService,
    private readonly linkService: ILinkService,
    private readonly notificationPermissions: IRequireNotificationPermissionsUseCase,
  ) {
    // Each region may have its own.
    repository.configuration.observe(this, () => coordinator.appendFavicon(repository.getFavicon()));
    // Arrow functions keep this bound when the core calls them later. The second one asks the
    // coordinator only when it is called, not while the service is being constructed.
    coreCoordinatorService.setOnNavigateToDeepLink(
      (link) => this.navigateToDeepLink(link),
      () => this.coordinator.whenAppIsShowed(),
    );
  }

  init(): Promise<Observable<MenuOption[]>> {
    return this.start.init();
  }

  initMobile(delay?: number): Promise<void> {
    return this.start.initMobile(delay);
  }

  initWeb(): Promise<string> {
    return this.startWeb.execute();
  }

  initOffline(delay?: number): Promise<Observable<MenuOption[]>> {
    return this.offlineStart.initOffline(delay);
  }

  /**
   * The three values are passed on untouched, null included: a start without a link or without a
   * remembered user is for the launch link service to handle.
   */
  onInitReceiveShareLink(address: string | null, delay: number, remembered: User | null): Promise<LaunchLinkResult> {
    return this.launchLinks.onInitReceiveShareLink(address, delay, remembered);
  }

  listenToLinks(): void {
    this.receivedLinks.listenToLinks();
  }

  onReceiveShareLink(address: string): Promise<string> {
    return this.receivedLinks.onReceiveShareLink(address);
  }

  initPushNotifications(): void {
    this.reactions.initPushNotifications();
  }

  attachInvalidAuthorizationListener(): void {
    this.reactions.attachInvalidAuthorizationListener();
  }

  autoReloadOnAppModeChange(): void {
    this.reactions.autoReloadOnAppModeChange();
  }

  getInitialURL(): Promise<string | null> {
    return this.receivedLinks.getInitialURL();
  }

  /**
   * Date.create and getUnix are not part of standard JavaScript, so the code that adds them to
   * Date must have run before the first call.
   */
  getTimeInSeconds(): number {
    return Date.create().getUnix();
  }

  /**
   * Looks at the value held at this moment; an empty list counts as no cache.
   */
  hasCachedMenus(): boolean {
    return this.menuRepository.getCachedMenuOptions().value.length > 0;
  }

  getMenuOptions(reload?: boolean): Promise<Observable<MenuOption[]>> {
    return this.menuRepository.getMenuOptions(reload);
  }

  /**
   * Hands over the observable itself rather than a promise of it, for callers that cannot wait.
   */
  getMenuOptionsSync(): Observable<MenuOption[]> {
    return this.menuRepository.getMenuOptionsSync();
  }

  getSecondaryMenuOptions(): Promise<Observable<MenuOption[]>> {
    return this.menuRepository.getSecondaryMenuOptions();
  }

  /**
   * Goes through the menu service, unlike getMenuOptions above, which asks the repository
   * directly. The two are therefore not interchangeable, although their signatures are the same.
   */
  reloadMenuOptions(reload?: boolean): Promise<Observable<MenuOption[]>> {
    return this.menus.reloadMenuOptions(reload);
  }

  preloadApp(): Promise<void> {
    return this.menus.preloadApp();
  }

  navigateToApp(): Promise<string> {
    return this.menus.navigateToApp();
  }

  introduceApp(force?: boolean): Promise<string> {
    return this.onboarding.introduceApp(force);
  }

  navigateToNextStep(done?: OnboardingStep): Promise<string> {
    return this.onboarding.navigateToNextStep(done);
  }

  navigateToWelcome(): Promise<string> {
    return this.onboarding.navigateToWelcome();
  }

  /**
   * The requirement to log in is read at the moment of the call, so a configuration that changes
   * later does not alter a screen already asked for.
   */
  navigateToAuth(): Promise<string> {
    return this.coordinator.navigateToAuth(this.repository.getIsLoginRequired().value);
  }

  showIntro(reset?: boolean): Promise<string> {
    return this.onboarding.showIntro(reset);
  }

  hideIntro(): Promise<string> {
    return this.onboarding.hideIntro();
  }

  showNotificationsPermissions(reset?: boolean): Promise<string> {
    return this.onboarding.showNotificationsPermissions(reset);
  }

  /**
   * Menu options, deep links, named screens and single elements all pass through the link service,
   * so a change in how it opens things shows in each of these methods.
   */
  navigateToMenuOption(id: Id, reset?: boolean): Promise<string> {
    return this.linkService.openMenuOption(id, reset);
  }

  navigateToDeepLink(link: string): Promise<string> {
    return this.linkService.openDeepLink(link);
  }

  navigateToDeepLinkParams(params: DeepLinkParams): Promise<string> {
    return this.linkService.openDeepLinkParams(params);
  }

  /**
   * Returns the error instead of throwing it, which leaves the caller to decide whether to throw,
   * show or report it.
   */
  getNotFoundError(screen: string): ScreenNotFoundError {
    return new ScreenNotFoundError(screen);
  }

  /**
   * The name of the screen is a key that the link service must know. The menu option, when there
   * is one, goes along with it.
   */
  navigateToAccountDetails(option?: MenuOption): Promise<string> {
    return this.linkService.openScreen('account_details', option);
  }

  /**
   * Opens a single class by its kind, 'event', and its id, where the method above names a whole
   * screen.
   */
  navigateToClassEventDetails(id: Id): Promise<string> {
    return this.linkService.openElement('event', id);
  }

  navigateToMore(): Promise<string> {
    return this.coordinator.navigateToMore();
  }

  navigateToRegions(): Promise<string> {
    return this.coordinator.navigateToRegions();
  }

  navigateToLanguages(): Promise<string> {
    return this.coordinator.navigateToLanguages();
  }

  navigateToBuildInformation(): Promise<string> {
    return this.coordinator.navigateToBuildInformation();
  }

  /**
   * Shows the page as a screen of the app by its name. openLicenseAgreement below instead fetches
   * the address and opens that outside.
   */
  navigateToLicenseAgreement(): Promise<string> {
    return this.linkService.openScreen('terms_and_conditions');
  }

  navigateToPrivacyPolicy(): Promise<string> {
    return this.linkService.openScreen('privacy_policy');
  }

  /**
   * The address must be there before anything opens. If the repository rejects, openLink is not
   * reached and the caller gets the rejection.
   */
  async openLicenseAgreement(): Promise<string> {
    return this.openLink(await this.repository.getLicenseAgreement());
  }

  async openPrivacyPolicy(): Promise<string> {
    return this.openLink(await this.repository.getPrivacyPolicy());
  }

  showRate(id: Id): Promise<string> {
    return this.coordinator.showRate(id);
  }

  showMembership(reset?: boolean): Promise<string> {
    return this.membership.showMembership(reset);
  }

  /**
   * Answers at once with a string, unlike showMembership, which returns a promise.
   */
  hideMembership(): string {
    return this.membership.hideMembership();
  }

  requireNotificationPermissions(): Promise<string> {
    return this.notificationPermissions.execute();
  }

  /**
   * The shared way out for web addresses: the licence agreement and the privacy policy above end
   * here as well.
   */
  openLink(address: string): Promise<string> {
    return this.linkService.openOutside(address);
  }

  dismiss(): string {
    return this.coordinator.dismiss();
  }
}
