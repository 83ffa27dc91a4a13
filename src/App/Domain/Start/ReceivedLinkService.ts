import { IGetUserUseCaseType, type IGetUserUseCase, type User } from '#/Account/types';
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import { IAuthCoordinatorServiceType, type AuthUrlParams, type IAuthCoordinatorService } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { endWith, type Handle } from '#/Core/Frame/Observables/ownership';
import { IPaymentsServiceType, type IPaymentsService } from '#/Payment/types';
import { links } from '#/Platform/links';
import { isSignedIn } from '../isSignedIn';
import { ILinkServiceType, IOpenSignInUseCaseType, type ILinkService, type IOpenSignInUseCase } from '../Routing/types';
import { ICoordinatorType, IMenuServiceType, type ICoordinator, type IMenuService } from '../types';
import {
  IOnboardingServiceType,
  IReadAddressUseCaseType,
  ISignInFromLinkUseCaseType,
  type IncomingAddress,
  type IOnboardingService,
  type IReadAddressUseCase,
  type IReceivedLinkService,
  type ISignInFromLinkUseCase,
} from './types';

@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    ICoreCoordinatorServiceType,
    IPaymentsServiceType,
    IReadAddressUseCaseType,
    ISignInFromLinkUseCaseType,
    IAuthCoordinatorServiceType,
    IOpenSignInUseCaseType,
    IGetUserUseCaseType,
    IAppConfigurationRepositoryType,
    IMenuServiceType,
    IOnboardingServiceType,
    ILinkServiceType,
  ],
})
export class ReceivedLinkService implements IReceivedLinkService {
  private subscription: Handle | undefined;
  private received = 0;
  /** The latest of them that is a link. Whatever came before it opens nothing any more. */
  private followed = 0;

  constructor(
    private readonly coordinator: ICoordinator,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
    private readonly payments: IPaymentsService,
    private readonly readAddress: IReadAddressUseCase,
    private readonly signInFromLink: ISignInFromLinkUseCase,
    private readonly auth: IAuthCoordinatorService,
    private readonly openSignIn: IOpenSignInUseCase,
    private readonly getUser: IGetUserUseCase,
    private readonly repository: IAppConfigurationRepository,
    private readonly menus: IMenuService,
    private readonly onboarding: IOnboardingService,
    private readonly linkService: ILinkService,
  ) {}

  listen(): void {
    // Android can close the window of a living process, and the next one starts anew.
    this.subscription?.unsubscribe();
    const subscription = links.onUrl((address) => void this.onReceiveShareLink(address));
    this.subscription = endWith(this, () => subscription.remove());
  }

  async onReceiveShareLink(address: string): Promise<string> {
    void this.follow(address);
    return this.coordinator.getCurrentRoute();
  }

  private async follow(address: string): Promise<void> {
    const turn = ++this.received;
    const isLatest = () => turn === this.followed;
    try {
      if (!address || (await this.payments.handlePaymentLink(address))) return;
      const link = await this.readAddress.execute(address);
      // Sign-ins and payments that come back to the application are no links.
      if (turn < this.followed || !(link.url || link.error)) return;
      this.followed = turn;
      if (link.error) throw link.error;
      // What the start opens would take its place.
      await this.coordinator.whenCoordinatorIsReady(() => this.coordinator.waitToHideSplash());
      await this.open(link, isLatest);
    } catch (error) {
      const { message } = error as Error;
      if (isLatest()) this.coreCoordinatorService.showError({ description: message }).catch(reportError);
    }
  }

  private async open(link: IncomingAddress, isLatest: () => boolean): Promise<unknown> {
    const isCustomer = isSignedIn(await this.identify(link.signIn));
    if (!isLatest()) return undefined;
    const { shared, screen } = link;
    if (shared && 'referralCode' in shared) return this.openSignUp(shared.referralCode);
    if (this.coordinator.canNavigateToPublicPage(link.link)) return this.coordinator.navigateToPublicPage(link.link);

    const isSignLink = await this.auth.canNavigateToDynamicLink(link.link, false);
    if (isSignLink && !isCustomer) return this.openSignLink(link.link);

    const isLoginRequired = this.repository.getIsLoginRequired().value;
    if (!isCustomer && (isLoginRequired || (screen && !shared))) await this.passSign();
    else if (!shared || !this.coordinator.getIsShowedApp()) await this.comeToMenus();
    // Customers who are signed in need no sign screen.
    if (!isLatest() || isSignLink) return undefined;
    return shared ? this.linkService.openElement('media', shared.mediaId) : this.linkService.openNamed(link);
  }

  private async identify(signIn?: AuthUrlParams): Promise<User | null> {
    const user = await this.signInFromLink.execute();
    if (!signIn || isSignedIn(user)) return user;
    await this.coreCoordinatorService.showLoading();
    const customer = await this.signInFromLink.execute(signIn);
    this.coreCoordinatorService.hideLoading();
    if (isSignedIn(customer) && this.auth.getIsShowedSign()) {
      // As if they had filled in the form that is open.
      await this.auth.navigateToFinish();
      await this.whenSignIsLeft();
    }
    return customer;
  }

  private openSignUp(referral_code: string): Promise<string> {
    if (this.auth.getIsShowedSign()) return this.auth.navigateToSignUp(undefined, undefined, { referral_code });
    return this.openSignIn.execute(undefined, undefined, referral_code);
  }

  private openSignLink(link: string): Promise<string> {
    if (!this.auth.getIsShowedSign()) this.auth.setAuthHandlers(this.leaveSign, this.leaveSign);
    return this.auth.navigateToDynamicLink(link, false);
  }

  /** Lets guests sign in, and completes when they have done so, or not, and are at the menus. */
  private async passSign(): Promise<void> {
    if (!this.auth.getIsShowedSign()) await this.auth.navigateToWelcome(this.leaveSign, this.leaveSign, true);
    await this.whenSignIsLeft();
  }

  private async comeToMenus(): Promise<void> {
    if (this.coordinator.getIsShowedApp() || !this.auth.getIsShowedSign()) return this.openMenus();
    await this.auth.dismissAuth();
    return this.whenSignIsLeft();
  }

  private whenSignIsLeft(): Promise<void> {
    const isLeft = () => !this.auth.getIsShowedSign() && this.coordinator.getIsShowedApp();
    return new Promise((resolve) => {
      if (isLeft()) return resolve();
      const stop = this.coordinator.onRouteChange(() => {
        if (!isLeft()) return;
        stop();
        resolve();
      });
      return undefined;
    });
  }

  /**
   * For the sign screens that open here. One that is open already keeps its own way on: the start of the application or a
   * booking waits for it.
   */
  private readonly leaveSign = async (): Promise<void> => {
    try {
      await this.getUser.execute(true);
      await this.openMenus();
    } catch (error) {
      await this.onboarding.recover(error);
    }
  };

  private async openMenus(): Promise<void> {
    await this.menus.reloadMenuOptions();
    await this.menus.navigateToApp();
  }
}
