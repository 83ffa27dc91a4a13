import { IAccountRepositoryType, type IAccountRepository } from '#/Account/types';
import { IGetInvalidAuthorizationUseCaseType, type IGetInvalidAuthorizationUseCase } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { InitParams } from '#/Core/Frame/Contracts/application';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import {
  IInitApplicationUseCaseType as IStartCoreUseCaseType,
  type IInitApplicationUseCase as IStartCoreUseCase,
} from '#/Core/Frame/Contracts/startUp';
import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { noLongerThan } from '#/Core/Frame/Timing/noLongerThan';
import { waitForImages } from '#/Core/Frame/Timing/waitForImages';
import { showAlert } from '#/Platform/Display/alert';
import {
  IAppConfigurationRepositoryType,
  IMenuRepositoryType,
  type IAppConfigurationRepository,
  type IMenuRepository,
} from '../Data/types';
import { isSignedIn } from './isSignedIn';
import { ICoordinatorServiceType, type ICoordinatorService, type IInitApplicationUseCase } from './types';

/** In seconds, after the menus have come: the server was asked for both at once. */
const USER_LIMIT = 1;

/** Brings the core into service, then hands over to the coordinator service, which opens the first screen. */
@injectable({
  dependencies: [
    IStartCoreUseCaseType,
    ICoordinatorServiceType,
    IAccountRepositoryType,
    IGetInvalidAuthorizationUseCaseType,
    IAppConfigurationRepositoryType,
    IConfigurationRepositoryType,
    IMenuRepositoryType,
  ],
})
export class InitApplicationUseCase implements IInitApplicationUseCase {
  constructor(
    private readonly startCore: IStartCoreUseCase,
    private readonly coordinatorService: ICoordinatorService,
    private readonly accountRepository: IAccountRepository,
    private readonly getInvalidAuthorization: IGetInvalidAuthorizationUseCase,
    private readonly appConfiguration: IAppConfigurationRepository,
    private readonly configurationRepository: IConfigurationRepository,
    private readonly menuRepository: IMenuRepository,
  ) {}

  async execute(params: InitParams = {}): Promise<unknown> {
    // The system hands over a link once, also while the application loads or waits for a press.
    this.coordinatorService.listenToLinks();
    const isConnected = await isOnline();
    // Neither the menus nor the user need the pictures and fonts that the core fetches after the configuration.
    let underWay: [app: Promise<void>, user: Promise<void>] | undefined;
    const load = () => (underWay ??= [this.coordinatorService.preloadApp(), this.loadUser()]);
    // The core configures itself once, unless it is forced to.
    let isConfigured = this.startCore.getIsInitialed() && !params.force;
    const onConfigured = () => {
      isConfigured = true;
      if (isConnected) void load();
    };
    await this.startCore.execute({ ...params, analytics: true, onConfigured });
    if (isConnected && isConfigured && this.startCore.getIsInitialed()) {
      const [app, user] = load();
      const images = this.preloadImages();
      await app;
      // Where the server keeps the menus from a session that it has ended, they come after the sign-in.
      if (this.menuRepository.hasLoadedMenus || this.getInvalidAuthorization.execute().value) {
        await Promise.all([images, this.waitForUser(user)]);
        return this.coordinatorService.init();
      }
    }
    // The network may be there while the server is not.
    return isConfigured && this.canStartOffline() ? this.coordinatorService.initOffline() : this.askForNetwork(params);
  }

  private canStartOffline(): boolean {
    const { isLoadedConfiguration } = this.configurationRepository;
    if (!isLoadedConfiguration.value && !this.configurationRepository.getCachedConfiguration()) return false;
    // Asked for also where no sign-in is required: with it the user that the device remembers becomes the current one.
    const user = this.accountRepository.getCachedUser().value;
    if (this.appConfiguration.getIsLoginRequired().value && !isSignedIn(user)) return false;
    return this.coordinatorService.hasCachedMenus();
  }

  /** Completes when the start that follows the press has come to its end. */
  private askForNetwork(params: InitParams): Promise<unknown> {
    return new Promise((resolve) => {
      showAlert({
        title: 'Error',
        message: 'Please connect to network and try again!',
        buttons: [{ text: 'Try again', onPress: () => resolve(this.execute({ ...params, force: true })) }],
      });
    });
  }

  private preloadImages(): Promise<unknown[]> {
    const { timeout } = this.appConfiguration.getImagePreloadParams();
    return waitForImages(this.appConfiguration.preloadDefaultImages(), timeout);
  }

  private async loadUser(): Promise<void> {
    // Published before the server answers.
    this.accountRepository.getCachedUser();
    // A failure says nothing about who the customer is: a session ends with the server's own refusal alone, and its id is
    // kept even then, until there is another. `IGetInvalidAuthorizationUseCase` tells of it.
    await this.accountRepository.getUser(true).catch(() => undefined);
  }

  /** The start goes on with the customer whom the device remembers. */
  private async waitForUser(load: Promise<void>): Promise<void> {
    if (!this.accountRepository.user.value) await load;
    // The studio may have ended the session, and then its customer must not see the menus.
    else if (this.appConfiguration.getIsLoginRequired().value) await noLongerThan(USER_LIMIT, load);
  }
}
