import {
  IAuthCoordinatorServiceType,
  IGetIsRequireDismissUseCaseType,
  type IAuthCoordinatorService,
  type IGetIsRequireDismissUseCase,
} from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Instruction } from '#/Core/Frame/Contracts/configuration';
import { IInstructionsServiceType, type IInstructionsService } from '#/Core/Frame/Contracts/instructions';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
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
import type { DeepLinkParams } from './Routing/readDeepLink';
import { ScreenNotFoundError } from './Routing/ScreenNotFoundError';
import {
  ILinkServiceType,
  IRequireNotificationPermissionsUseCaseType,
  type ILinkService,
  type IRequireNotificationPermissionsUseCase,
} from './Routing/types';
import { IOnboardingServiceType, type IOnboardingService, type OnboardingStep } from './Start/types';
import {
  ICoordinatorType,
  IMenuServiceType,
  type ICoordinator,
  type ICoordinatorService,
  type IMenuService,
} from './types';

@injectable({
  type: 'singleton',
  dependencies: [
    ICoreCoordinatorServiceType,
    ICoordinatorType,
    IMenuRepositoryType,
    IMenuServiceType,
    IOnboardingServiceType,
    IAppConfigurationRepositoryType,
    IGetIsRequireDismissUseCaseType,
    IMembershipCoordinatorServiceType,
    ILinkServiceType,
    IRequireNotificationPermissionsUseCaseType,
    IAuthCoordinatorServiceType,
    IInstructionsServiceType,
  ],
})
export class CoordinatorService implements ICoordinatorService {
  constructor(
    coreCoordinatorService: ICoreCoordinatorService,
    private readonly coordinator: ICoordinator,
    private readonly menuRepository: IMenuRepository,
    private readonly menus: IMenuService,
    private readonly onboarding: IOnboardingService,
    private readonly repository: IAppConfigurationRepository,
    private readonly getIsRequireLogin: IGetIsRequireDismissUseCase,
    private readonly membership: IMembershipCoordinatorService,
    private readonly linkService: ILinkService,
    private readonly notificationPermissions: IRequireNotificationPermissionsUseCase,
    private readonly auth: IAuthCoordinatorService,
    private readonly instructions: IInstructionsService,
  ) {
    coreCoordinatorService.setOnNavigateToDeepLink((link) => this.navigateToDeepLink(link));
  }

  /** What the start asks of customers where the business has set nothing. */
  get defaultInstructions(): Instruction[] {
    return [{ action: 'welcome', data: { optional: !this.getIsRequireLogin.execute().value } }];
  }

  async init(): Promise<Observable<MenuOption[]>> {
    // Only customers who have something to do before the first menu see what lies behind the native splash screen.
    this.auth.executeWhenSignIsShowed(() => this.coordinator.hideNativeSplashscreen()).catch(reportError);
    await this.auth.navigateToSplash();
    await this.instructions.executeApplicationInstructions(this.defaultInstructions);
    return this.initOffline();
  }

  /** Nobody can sign in then: customers go on as who they are. */
  async initOffline(): Promise<Observable<MenuOption[]>> {
    await this.navigateToApp();
    await this.coordinator.hideNativeSplashscreen();
    return this.getMenuOptionsSync();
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

  showIntro(reset?: boolean): Promise<string> {
    return this.onboarding.showIntro(reset);
  }

  hideIntro(): Promise<string> {
    return this.onboarding.hideIntro();
  }

  showNotificationsPermissions(reset?: boolean): Promise<string> {
    return this.onboarding.showNotificationsPermissions(reset);
  }

  navigateToMenuOption(id: Id, reset?: boolean): Promise<string> {
    return this.linkService.openMenuOption(id, reset);
  }

  navigateToDeepLink(link: string): Promise<string> {
    return this.linkService.openDeepLink(link);
  }

  navigateToDeepLinkParams(params: DeepLinkParams): Promise<string> {
    return this.linkService.openDeepLinkParams(params);
  }

  getNotFoundError(screen: string): ScreenNotFoundError {
    return new ScreenNotFoundError(screen);
  }

  navigateToAccountDetails(option?: MenuOption): Promise<string> {
    return this.linkService.openScreen('account_details', option);
  }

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

  navigateToLicenseAgreement(): Promise<string> {
    return this.linkService.openScreen('terms_and_conditions');
  }

  navigateToPrivacyPolicy(): Promise<string> {
    return this.linkService.openScreen('privacy_policy');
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

  openLink(address: string): Promise<string> {
    return this.linkService.openOutside(address);
  }

  dismiss(): string {
    return this.coordinator.dismiss();
  }
}
