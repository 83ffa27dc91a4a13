import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Account/types';
import {
  IAppConfigurationRepositoryType,
  IMenuRepositoryType,
  type IAppConfigurationRepository,
  type IMenuRepository,
  type MenuOption,
} from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IPaymentsServiceType, type IPaymentsService } from '#/Payment/types';
import { isSignedIn } from '../isSignedIn';
import { ICoordinatorType, type ICoordinator } from '../types';
import { nowhere } from './nowhere';
import {
  IFollowSessionUseCaseType,
  IOnboardingServiceType,
  IOpenFirstScreenUseCaseType,
  IReactionsServiceType,
  IReadAddressUseCaseType,
  IReceivedLinkServiceType,
  ISignInFromLinkUseCaseType,
  type IFollowSessionUseCase,
  type IncomingAddress,
  type IOnboardingService,
  type IOpenFirstScreenUseCase,
  type IReactionsService,
  type IReadAddressUseCase,
  type IReceivedLinkService,
  type ISignInFromLinkUseCase,
  type IStartService,
} from './types';

/** In milliseconds: what a shared link opens comes after the screen that it lies on. */
const LINK_DELAY = 100;

@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    IAppConfigurationRepositoryType,
    IMenuRepositoryType,
    IFollowSessionUseCaseType,
    IReadAddressUseCaseType,
    ISignInFromLinkUseCaseType,
    IGetUserUseCaseType,
    IPaymentsServiceType,
    IOpenFirstScreenUseCaseType,
    IOnboardingServiceType,
    IReactionsServiceType,
    IReceivedLinkServiceType,
  ],
})
export class StartService implements IStartService {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly repository: IAppConfigurationRepository,
    private readonly menuRepository: IMenuRepository,
    private readonly followSession: IFollowSessionUseCase,
    private readonly readAddress: IReadAddressUseCase,
    private readonly signInFromLink: ISignInFromLinkUseCase,
    private readonly getUser: IGetUserUseCase,
    private readonly payments: IPaymentsService,
    private readonly openFirstScreen: IOpenFirstScreenUseCase,
    private readonly onboarding: IOnboardingService,
    private readonly reactions: IReactionsService,
    private readonly receivedLinks: IReceivedLinkService,
  ) {}

  init(): Promise<Observable<MenuOption[]>> {
    void this.initMobile().then(this.followSession.execute());
    // The menus have just been loaded, with their first page.
    return this.menuRepository.getMenuOptions();
  }

  async initMobile(delay = LINK_DELAY): Promise<void> {
    this.repository.increaseAppOpenCount().catch(reportError);
    try {
      await this.coordinator.whenCoordinatorIsReady(() => undefined);
      const address = await this.readLaunchAddress();
      const { isCustomer, hasDeclined } = await this.signInFromLink.execute(address.signIn);
      await this.openFirstScreen.execute(
        hasDeclined ? nowhere : address,
        // A session whose user could not be loaded gets a second chance. Without one the server is not asked.
        isCustomer ?? isSignedIn((await this.getUser.execute(true)).value),
        delay,
      );
      this.reactions.attach();
    } catch (error) {
      await this.onboarding.recover(error);
      // The customer may be at the welcome now, for as long as they like.
      void this.coordinator
        .whenAppIsShowed()
        .then(() => this.reactions.attach())
        .catch(reportError);
    }
  }

  /** Most starts have no address, and wait for nothing here. */
  private async readLaunchAddress(): Promise<IncomingAddress> {
    const address = await this.receivedLinks.getInitialURL();
    // A payment that comes back is taken care of beside the start.
    if (address) this.payments.handlePaymentLink(address).catch(reportError);
    return this.readAddress.execute(address);
  }
}
