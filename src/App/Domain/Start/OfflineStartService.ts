import { IAccountRepositoryType, type IAccountRepository } from '#/Account/types';
import {
  IAppConfigurationRepositoryType,
  IMenuRepositoryType,
  type IAppConfigurationRepository,
  type IMenuRepository,
  type MenuOption,
} from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
  type PopUpParams,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { isSignedIn } from '../isSignedIn';
import { IMenuServiceType, type IMenuService } from '../Menu/types';
import { ILinkServiceType, type ILinkService } from '../Routing/types';
import { ICoordinatorType, type ICoordinator } from '../types';
import {
  IFollowSessionUseCaseType,
  ILaunchLinkServiceType,
  IOnboardingServiceType,
  IReactionsServiceType,
  IReceivedLinkServiceType,
  type IFollowSessionUseCase,
  type ILaunchLinkService,
  type IOfflineStartService,
  type IOnboardingService,
  type IReactionsService,
  type IReceivedLinkService,
} from './types';

/** In milliseconds: the screen is still coming in behind the native splash screen. */
const OPENING = 120;

@injectable({
  dependencies: [
    IAppConfigurationRepositoryType,
    IMenuRepositoryType,
    IAccountRepositoryType,
    ICoordinatorType,
    ICoreCoordinatorServiceType,
    IMenuServiceType,
    ILinkServiceType,
    IFollowSessionUseCaseType,
    ILaunchLinkServiceType,
    IOnboardingServiceType,
    IReactionsServiceType,
    IReceivedLinkServiceType,
  ],
})
export class OfflineStartService implements IOfflineStartService {
  constructor(
    private readonly repository: IAppConfigurationRepository,
    private readonly menuRepository: IMenuRepository,
    private readonly account: IAccountRepository,
    private readonly coordinator: ICoordinator,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
    private readonly menus: IMenuService,
    private readonly linkService: ILinkService,
    private readonly followSession: IFollowSessionUseCase,
    private readonly launchLinks: ILaunchLinkService,
    private readonly onboarding: IOnboardingService,
    private readonly reactions: IReactionsService,
    private readonly receivedLinks: IReceivedLinkService,
  ) {}

  async initOffline(delay = 0): Promise<Observable<MenuOption[]>> {
    this.repository.increaseAppOpenCount().catch(reportError);
    const endStart = this.followSession.execute();
    void this.openFirstScreen(delay, this.repository.getOfflineAlertLocalization()).then(() => {
      endStart();
      // The server may be back sooner than the next start.
      this.reactions.attach();
    });
    return this.menuRepository.getMenuOptions();
  }

  /** Never fails. */
  private async openFirstScreen(delay: number, offline: PopUpParams): Promise<void> {
    try {
      await this.coordinator.whenCoordinatorIsReady(() => undefined);
      const address = await this.receivedLinks.getInitialURL();
      const remembered = this.account.getCachedUser().value;
      const { success } = await this.launchLinks.onInitReceiveShareLink(address, delay, remembered);
      if (success) return;
      // The link may have signed the customer in.
      const isCustomer = isSignedIn(this.account.user.value);
      if (isCustomer || !this.repository.getIsLoginRequired().value) await this.openApp();
      else await this.onboarding.navigateToWelcome();
      await this.coreCoordinatorService.showPopUp({ ...offline });
    } catch (error) {
      await this.onboarding.recover(error);
    }
  }

  private async openApp(): Promise<void> {
    await this.menus.navigateToApp();
    if (this.menuRepository.getMenuOptionsSync().value.some(({ type }) => type === 'downloads')) {
      await this.linkService.openScreen('downloads').catch((error: unknown) => {
        console.warn('The downloads could not be opened', error);
      });
    }
    await waitTimeout(OPENING);
    await this.coordinator.hideNativeSplashscreen();
  }
}
