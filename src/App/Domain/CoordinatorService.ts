import {
  IAccountCoordinatorServiceType,
  IGetUserUseCaseType,
  type IAccountCoordinatorService,
  type IGetUserUseCase,
} from '#/Account/types';
import { IGetIsRequireDismissUseCaseType, type IGetIsRequireDismissUseCase } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Instruction } from '#/Core/Frame/Contracts/configuration';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import {
  ICoordinatorServiceType as IMediaLibraryCoordinatorServiceType,
  type ICoordinatorService as IMediaLibraryCoordinatorService,
} from '#/MediaLibrary/types';
import { IMembershipCoordinatorServiceType, type IMembershipCoordinatorService } from '#/Membership/types';
import { links } from '#/Platform/links';
import {
  IAppConfigurationRepositoryType,
  IMenuRepositoryType,
  type IAppConfigurationRepository,
  type Id,
  type IMenuRepository,
  type MenuOption,
} from '../Data/types';
import { isSignedIn } from './isSignedIn';
import { readDeepLink, type DeepLinkParams } from './Routing/readDeepLink';
import { ScreenNotFoundError } from './Routing/ScreenNotFoundError';
import {
  IOpenBookingUseCaseType,
  IOpenSignInUseCaseType,
  IRequireNotificationPermissionsUseCaseType,
  ISignOutUseCaseType,
  type IOpenBookingUseCase,
  type IOpenSignInUseCase,
  type IRequireNotificationPermissionsUseCase,
  type ISignOutUseCase,
} from './Routing/types';
import {
  IAppEventsServiceType,
  ICoordinatorType,
  IGetTemplateUseCaseType,
  type IAppEventsService,
  type ICoordinator,
  type ICoordinatorService,
  type IGetTemplateUseCase,
} from './types';

@injectable({
  type: 'singleton',
  dependencies: [
    ICoreCoordinatorServiceType,
    ICoordinatorType,
    IMenuRepositoryType,
    IGetTemplateUseCaseType,
    IAppEventsServiceType,
    IAppConfigurationRepositoryType,
    IGetIsRequireDismissUseCaseType,
    IGetUserUseCaseType,
    IAccountCoordinatorServiceType,
    IMediaLibraryCoordinatorServiceType,
    IMembershipCoordinatorServiceType,
    IOpenBookingUseCaseType,
    IOpenSignInUseCaseType,
    ISignOutUseCaseType,
    IRequireNotificationPermissionsUseCaseType,
  ],
})
export class CoordinatorService implements ICoordinatorService {
  /** What links and the types of menu options may name besides pages. Links have no menu option to hand over. */
  private readonly screens = new Map<string | undefined, (option?: MenuOption) => Promise<string>>([
    ['credits', () => this.membership.navigateToCredits()],
    ['invite_and_earn', () => this.membership.navigateToInviteAndEarn()],
    ['regions', () => this.navigateToRegions()],
    ['build_information', () => this.navigateToBuildInformation()],
    ['terms_and_conditions', () => this.navigateToLicenseAgreement()],
    ['privacy_policy', () => this.navigateToPrivacyPolicy()],
    ['downloads', (option) => this.mediaLibrary.navigateToDownloads(option?.position === 'primary')],
    ['account_details', (option) => this.navigateToAccountDetails(option)],
    ['book', () => this.openBooking.execute()],
    ['membership', () => this.membership.navigateToMembership()],
    ['login', () => this.openSignIn.execute()],
    ['logout', () => this.signOut.execute()],
  ]);

  /** The same for links to one element, such as a film. */
  private readonly detailsScreens = new Map<string, (id: Id) => Promise<string>>([
    ['event', (id) => this.navigateToClassEventDetails(id)],
    ['media', (id) => this.mediaLibrary.navigateToMediaPlayer(id)],
    ['collection', (id) => this.mediaLibrary.navigateToCollection(id)],
    ['menu', (id) => this.navigateToMenuOption(id)],
    ['book', (id) => this.openBooking.execute(id)],
  ]);

  private lastOpening = {};

  constructor(
    coreCoordinatorService: ICoreCoordinatorService,
    private readonly coordinator: ICoordinator,
    private readonly menuRepository: IMenuRepository,
    private readonly getTemplate: IGetTemplateUseCase,
    private readonly eventsService: IAppEventsService,
    private readonly repository: IAppConfigurationRepository,
    private readonly getIsRequireLogin: IGetIsRequireDismissUseCase,
    private readonly getUser: IGetUserUseCase,
    private readonly account: IAccountCoordinatorService,
    private readonly mediaLibrary: IMediaLibraryCoordinatorService,
    private readonly membership: IMembershipCoordinatorService,
    private readonly openBooking: IOpenBookingUseCase,
    private readonly openSignIn: IOpenSignInUseCase,
    private readonly signOut: ISignOutUseCase,
    private readonly notificationPermissions: IRequireNotificationPermissionsUseCase,
  ) {
    coreCoordinatorService.setOnNavigateToDeepLink((link) => this.navigateToDeepLink(link));
  }

  /** What the start asks of customers where the business has set nothing. */
  get defaultInstructions(): Instruction[] {
    return [{ action: 'welcome', data: { optional: !this.getIsRequireLogin.execute().value } }];
  }

  async init(): Promise<Observable<MenuOption[]>> {
    if (this.getIsRequireLogin.execute().value) await this.coordinator.navigateToAuth(true);
    else await this.navigateToApp();
    await this.coordinator.hideNativeSplashscreen();
    return this.getMenuOptionsSync();
  }

  initOffline(): Promise<Observable<MenuOption[]>> {
    return this.init();
  }

  async getInitialURL(): Promise<string | null> {
    return links.getLaunchUrl().catch(() => '');
  }

  getTimeInSeconds(): number {
    return Date.create().getUnix();
  }

  hasCachedMenus(): boolean {
    return this.menuRepository.getCachedMenuOptions().value.length > 0;
  }

  getMenuOptions(reload?: boolean): Promise<Observable<MenuOption[]>> {
    return this.menuRepository.getMenuOptions(reload);
  }

  getMenuOptionsSync(): Observable<MenuOption[]> {
    return this.menuRepository.getMenuOptionsSync();
  }

  getSecondaryMenuOptions(): Promise<Observable<MenuOption[]>> {
    return this.menuRepository.getSecondaryMenuOptions();
  }

  async reloadMenuOptions(reload?: boolean): Promise<Observable<MenuOption[]>> {
    const options = await this.getMenuOptions(reload);
    await this.menuRepository.getMultipleContents(this.menuRepository.checkLoadedOptions(options.value));
    return options;
  }

  async preloadApp(): Promise<void> {
    // It need not wait for the pictures of the menus. Where customers must sign in something else comes first.
    const menus = this.getMenuOptionsSync().when((options) => options.length > 0);
    const page = menus.then(async (options) => {
      if (!this.getIsRequireLogin.execute().value) await this.preloadPage(options);
    });
    const { value } = await this.getMenuOptions();
    if (value.length > 0) await page;
    else menus.cancel();
  }

  async navigateToApp(): Promise<string> {
    await this.preloadPage((await this.getMenuOptions()).value);
    return this.coordinator.navigateToApp();
  }

  async navigateToMenuOption(id: Id, reset?: boolean): Promise<string> {
    const opening = (this.lastOpening = {});
    const option = await this.menuRepository.getMenuOption(id);
    this.eventsService.sendOpenMenuEvent(option).catch(reportError);
    const openScreen = this.screens.get(option.type);
    if (openScreen) return openScreen(option);

    // Loaded ahead, so that a page that can't be loaded stays closed.
    await this.getTemplate.preload(option.id);
    // Whoever has pressed something else since wants that.
    if (opening !== this.lastOpening) return this.coordinator.getCurrentRoute();
    return option.position === 'hidden'
      ? this.coordinator.navigateToHiddenMenuOption(option.id, reset)
      : this.coordinator.navigateToMenuOption(option.screen_name, option.id, reset);
  }

  async navigateToDeepLink(link: string): Promise<string> {
    try {
      return await this.navigateToDeepLinkParams(readDeepLink(link));
    } catch (error) {
      if (!(error instanceof ScreenNotFoundError) || !/^https?:\/\//.test(link)) throw error;
      return this.openLink(link);
    }
  }

  async navigateToDeepLinkParams({ screen, element_id: id }: DeepLinkParams): Promise<string> {
    if (id) {
      const openDetails = this.detailsScreens.get(screen);
      return openDetails ? openDetails(id) : this.navigateToMenuOption(id);
    }
    const openScreen = this.screens.get(screen);
    if (openScreen) return openScreen();

    const options = (await this.getMenuOptions()).value;
    const option = options.find(({ screen_name }) => screen_name === screen);
    if (!option) throw this.getNotFoundError(screen);
    return this.navigateToMenuOption(option.id);
  }

  getNotFoundError(screen: string): ScreenNotFoundError {
    return new ScreenNotFoundError(screen);
  }

  async navigateToAccountDetails(option?: MenuOption): Promise<string> {
    const openSettings = () => this.account.navigateToAccountSettings(option?.title);
    const { value: user } = await this.getUser.execute();
    return isSignedIn(user) ? openSettings() : this.openSignIn.execute(openSettings);
  }

  async navigateToClassEventDetails(_id: Id): Promise<string> {
    throw new Error('Class events are not available yet');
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

  async navigateToLicenseAgreement(): Promise<string> {
    await this.repository.getLicenseAgreement();
    return this.coordinator.navigateToLicenseAgreement();
  }

  async navigateToPrivacyPolicy(): Promise<string> {
    await this.repository.getPrivacyPolicy();
    return this.coordinator.navigateToPrivacyPolicy();
  }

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

  hideMembership(): string {
    return this.membership.hideMembership();
  }

  requireNotificationPermissions(): Promise<string> {
    return this.notificationPermissions.execute();
  }

  async openLink(address: string): Promise<string> {
    if (!(await links.canOpen(address))) throw new Error("Link can't be opened!");
    await links.open(address);
    return this.coordinator.getCurrentRoute();
  }

  dismiss(): string {
    return this.coordinator.dismiss();
  }

  /** So that the first one is complete when it comes into sight. If this fails the page itself loads again, and tells. */
  private async preloadPage([first]: readonly MenuOption[]): Promise<void> {
    if (first) await this.getTemplate.preload(first.id).catch(() => undefined);
  }
}
