import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Account/types';
import {
  IAppConfigurationRepositoryType,
  IMenuRepositoryType,
  type IAppConfigurationRepository,
  type IMenuRepository,
} from '#/App/Data/types';
import { IAuthCoordinatorServiceType, type IAuthCoordinatorService } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IInstructionsServiceType, type IInstructionsService } from '#/Core/Frame/Contracts/instructions';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import {
  IPushNotificationsServiceType,
  type IPushNotificationsService,
} from '#/Core/Frame/Contracts/pushNotifications';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { IMembershipCoordinatorServiceType, type IMembershipCoordinatorService } from '#/Membership/types';
import { isSignedIn } from '../isSignedIn';
import { IMenuServiceType, type IMenuService } from '../Menu/types';
import {
  IRequireNotificationPermissionsUseCaseType,
  type IRequireNotificationPermissionsUseCase,
} from '../Routing/types';
import { ICoordinatorType, type ICoordinator } from '../types';
import type { IOnboardingService, OnboardingStep } from './types';

/** In milliseconds: the sign screen still draws its picture or film. */
const SIGN_SCREEN_DELAY = 250;

/** In milliseconds: a screen that has replaced all others is still coming in. */
const OPENING = 750;

/** In milliseconds: the intro is still going out. */
const INTRO_DELAY = 100;

/** In milliseconds: the first page comes before what the customer may have missed. */
const NOTIFICATIONS_DELAY = 1000;

@injectable({
  dependencies: [
    ICoreCoordinatorServiceType,
    ICoordinatorType,
    IAuthCoordinatorServiceType,
    IMembershipCoordinatorServiceType,
    IMenuServiceType,
    IMenuRepositoryType,
    IAppConfigurationRepositoryType,
    IGetUserUseCaseType,
    IRequireNotificationPermissionsUseCaseType,
    IPushNotificationsServiceType,
    IInstructionsServiceType,
    IAuthRepositoryType,
  ],
})
export class OnboardingService implements IOnboardingService {
  // A handler that fails would leave a sign screen that leads nowhere.
  readonly signHandlers: IOnboardingService['signHandlers'] = [
    () => this.introduceApp().catch((error: unknown) => this.recover(error)),
    () => this.introduceApp(true).catch((error: unknown) => this.recover(error)),
  ];

  constructor(
    private readonly coreCoordinatorService: ICoreCoordinatorService,
    private readonly coordinator: ICoordinator,
    private readonly auth: IAuthCoordinatorService,
    private readonly membership: IMembershipCoordinatorService,
    private readonly menus: IMenuService,
    private readonly menuRepository: IMenuRepository,
    private readonly repository: IAppConfigurationRepository,
    private readonly getUser: IGetUserUseCase,
    private readonly notificationPermissions: IRequireNotificationPermissionsUseCase,
    private readonly pushNotifications: IPushNotificationsService,
    private readonly instructions: IInstructionsService,
    private readonly session: IAuthRepository,
  ) {}

  async followInstructions(): Promise<void> {
    const isLoginRequired = this.repository.getIsLoginRequired().value;
    const welcome = { action: 'welcome', data: { optional: !isLoginRequired } };
    await this.instructions.executeApplicationInstructions([welcome]);
    // Guests can book before they sign in, and a step that can't be done has given new visitors no session. The welcome
    // passes over customers who are signed in.
    if (isLoginRequired || !this.session.getSID().value) await this.instructions.executeInstructions([welcome]);
  }

  async introduceApp(force?: boolean): Promise<string> {
    const { value: user } = await this.getUser.execute(force);
    // The server may have been in trouble when the application asked who this is. Without a session it is not asked.
    if (!user && !force) await this.getUser.execute(true).catch(reportError);
    return this.navigateToNextStep();
  }

  async navigateToNextStep(done?: OnboardingStep): Promise<string> {
    if (!done && (await this.isIntroDue())) {
      this.repository.setIsPlayedIntro().catch(reportError);
      await this.repository.downloadIntroVideo();
      return this.showIntro(true);
    }
    const isBeforePermissions = !done || done === 'intro';
    if (isBeforePermissions && !(await this.repository.getIsCheckedPermissions())) {
      this.repository.setIsCheckedPermissions().catch(reportError);
      return this.showNotificationsPermissions(true);
    }
    if (done !== 'membership' && (await this.isMembershipDue())) return this.offerMembership();
    return this.openApp();
  }

  navigateToWelcome(): Promise<string> {
    this.revealSign();
    return this.auth.navigateToWelcome(...this.signHandlers, true);
  }

  showIntro(reset?: boolean): Promise<string> {
    return this.coordinator.showIntro(reset);
  }

  async hideIntro(): Promise<string> {
    this.coordinator.hideIntro();
    await waitTimeout(INTRO_DELAY);
    return this.showNotificationsPermissions();
  }

  showNotificationsPermissions(reset?: boolean): Promise<string> {
    return this.notificationPermissions.execute(() => this.navigateToNextStep('permissions'), reset);
  }

  async recover(failure: unknown): Promise<void> {
    try {
      const user = await this.getUser.execute().catch(() => undefined);
      if (isSignedIn(user?.value)) await this.menus.navigateToApp();
      else await this.navigateToWelcome();
    } catch (error) {
      reportError(error);
    }
    await waitTimeout(OPENING);
    await this.coordinator.hideNativeSplashscreen().catch(reportError);
    const { message } = failure as Error;
    await this.coreCoordinatorService.showError({ description: message }).catch(reportError);
  }

  /** The native splash screen goes as soon as the sign screen is to be seen. */
  private revealSign(): void {
    const hideSplash = async () => {
      await waitTimeout(SIGN_SCREEN_DELAY);
      await this.coordinator.hideNativeSplashscreen();
    };
    this.auth.executeWhenSignIsShowed(hideSplash).catch(reportError);
  }

  private async isIntroDue(): Promise<boolean> {
    return this.repository.hasIntro() && !(await this.repository.getIsPlayedIntro());
  }

  /** For those who are no members yet, where the business has a membership. */
  private async isMembershipDue(): Promise<boolean> {
    if (await this.repository.getIsShowedMembership()) return false;
    const [menus, user] = await Promise.all([this.menuRepository.getMenuOptions(), this.getUser.execute()]);
    return menus.value.some(({ type }) => type === 'membership') && !user.value?.membership;
  }

  private async offerMembership(): Promise<string> {
    this.coordinator.hideNativeSplashscreen().catch(reportError);
    // An offer that can't be made keeps nobody out, and is made another time.
    const stop = this.coordinator.onLeave(() => {
      stop();
      this.repository.setIsShowedMembership().catch(reportError);
    });
    let isReplaced = false;
    try {
      await this.membership.showMembership(true);
      isReplaced = !this.membership.getIsShowedMembership();
    } catch (error) {
      reportError(error);
    }
    stop();
    // What a link has opened in place of the offer stays.
    if (isReplaced) return this.coordinator.getCurrentRoute();
    try {
      await this.coreCoordinatorService.showLoading();
      return await this.openApp();
    } catch (error) {
      // The application has not opened, which would have ended the loading. No screen is left that could tell.
      this.coreCoordinatorService.hideLoading();
      await this.recover(error);
      return this.coordinator.getCurrentRoute();
    }
  }

  private async openApp(): Promise<string> {
    const route = await this.menus.navigateToApp();
    void waitTimeout(NOTIFICATIONS_DELAY)
      .then(() => this.pushNotifications.reloadNotifications())
      .catch(reportError);
    return route;
  }
}
