import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Account/types';
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import { IAuthCoordinatorServiceType, type IAuthCoordinatorService } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { enterApplication } from '#/Core/Frame/Navigation/navigationContainer';
import { endWith, type Handle } from '#/Core/Frame/Observables/ownership';
import { IPaymentsServiceType, type IPaymentsService } from '#/Payment/types';
import { links } from '#/Platform/Links/links';
import { IMenuServiceType, type IMenuService } from '../Menu/types';
import { ILinkServiceType, IOpenSignInUseCaseType, type ILinkService, type IOpenSignInUseCase } from '../Routing/types';
import { ICoordinatorType, type ICoordinator } from '../types';
import {
  IConfirmLinkUseCaseType,
  IOnboardingServiceType,
  IReadAddressUseCaseType,
  ISignInFromLinkUseCaseType,
  type IConfirmLinkUseCase,
  type IncomingAddress,
  type IOnboardingService,
  type IReadAddressUseCase,
  type IReceivedLinkService,
  type ISignInFromLinkUseCase,
  type LinkQuestion,
} from './types';

@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    ICoreCoordinatorServiceType,
    IPaymentsServiceType,
    IReadAddressUseCaseType,
    ISignInFromLinkUseCaseType,
    IConfirmLinkUseCaseType,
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
  /** The number of the latest address that is a link. What came before it opens nothing any more. */
  private followed = 0;
  private readonly underWay = new Set<string>();
  /** The link about which the customer is asked just now. */
  private asked?: string;

  constructor(
    private readonly coordinator: ICoordinator,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
    private readonly payments: IPaymentsService,
    private readonly readAddress: IReadAddressUseCase,
    private readonly signInFromLink: ISignInFromLinkUseCase,
    private readonly confirm: IConfirmLinkUseCase,
    private readonly auth: IAuthCoordinatorService,
    private readonly openSignIn: IOpenSignInUseCase,
    private readonly getUser: IGetUserUseCase,
    private readonly repository: IAppConfigurationRepository,
    private readonly menus: IMenuService,
    private readonly onboarding: IOnboardingService,
    private readonly linkService: ILinkService,
  ) {}

  listenToLinks(): void {
    // Android can close the window of a living process, and the next one starts anew.
    this.subscription?.unsubscribe();
    const subscription = links.onUrl((address) => void this.onReceiveShareLink(address));
    this.subscription = endWith(this, () => subscription.remove());
  }

  async getInitialURL(): Promise<string | null> {
    const address = await links.getLaunchUrl().catch(() => '');
    // Android names the latest link of its window: one that has come during the start is followed already.
    return address && this.underWay.has(address) ? null : address;
  }

  async onReceiveShareLink(address: string): Promise<string> {
    void this.follow(address);
    return this.coordinator.getCurrentRoute();
  }

  private async follow(address: string): Promise<void> {
    const turn = ++this.received;
    const isLatest = () => turn === this.followed;
    this.underWay.add(address);
    try {
      if (!address) return;
      // The screens that the start opens would take the place of the link's.
      await this.coordinator.whenCoordinatorIsReady(() => this.coordinator.waitToHideSplash());
      await this.coordinator.whenIntroduced();
      if (await this.payments.handlePaymentLink(address)) return;
      const link = await this.readAddress.execute(address);
      // Sign-ins and payments that come back to the application are no links.
      if (turn < this.followed || !(link.url || link.error)) return;
      // Tapped again while its question is open.
      if (link.url && link.url === this.asked) return;
      this.followed = turn;
      if (link.error) throw link.error;
      await this.open(link, isLatest);
    } catch (error) {
      const { message } = error as Error;
      if (isLatest()) this.coreCoordinatorService.showError({ description: message }).catch(reportError);
    } finally {
      this.underWay.delete(address);
    }
  }

  private async open(link: IncomingAddress, isLatest: () => boolean): Promise<unknown> {
    enterApplication();
    const { isCustomer, hasSignedIn, hasDeclined } = await this.signInFromLink.execute(link.signIn);
    const isSignOpen = this.auth.getIsShowedSign();
    if (hasSignedIn && isSignOpen) await this.finishSign();
    if (!isLatest() || hasDeclined) return undefined;

    const { shared } = link;
    if (shared && 'referralCode' in shared) {
      const isWanted = !isCustomer || (await this.ask('invitation', link));
      // What a later link has opened meanwhile stays.
      return isWanted && isLatest() ? this.openSignUp(shared.referralCode, isCustomer) : undefined;
    }
    if (this.coordinator.canNavigateToPublicPage(link.link)) return this.coordinator.navigateToPublicPage(link.link);
    const isSignLink = await this.auth.canNavigateToDynamicLink(link.link, false);
    if (isSignLink && !isCustomer) return this.openSignLink(link.link);
    const isSignOut = link.screen === 'logout';
    if (isSignOut && isCustomer) return this.signOut(link, isLatest);

    // Customers who are signed in need no sign screen, and guests would lose with their session what they have saved.
    const screen = isSignLink || isSignOut ? undefined : link.screen;
    // What waits for the sign-in goes on by itself. Where the link can't sign in, the form is still there.
    const isAwaited = isSignOpen && (isCustomer || this.coordinator.getIsShowedApp());
    if (link.signIn && isAwaited && !shared && !screen) return undefined;

    const isLoginRequired = this.repository.getIsLoginRequired().value;
    // Below the form, or any other screen, a recording would be heard and nobody could stop it.
    if (!isCustomer && (isLoginRequired || (shared ? isAwaited : screen))) await this.passSign();
    else if (!shared || !this.coordinator.getIsAppInSight()) await this.comeToMenus();
    if (!isLatest()) return undefined;
    return shared
      ? this.linkService.openElement('media', shared.mediaId)
      : this.linkService.openNamed({ ...link, screen });
  }

  /** As if the customer had filled in the form that is open. */
  private async finishSign(): Promise<void> {
    await this.auth.navigateToFinish();
    await this.whenSignIsLeft();
  }

  private async ask(question: LinkQuestion, { url }: IncomingAddress): Promise<boolean> {
    this.asked = url;
    try {
      return await this.confirm.execute(question);
    } finally {
      // A later link may ask by now.
      if (this.asked === url) this.asked = undefined;
    }
  }

  private async signOut(link: IncomingAddress, isLatest: () => boolean): Promise<unknown> {
    if (!(await this.ask('sign_out', link))) return undefined;
    // What a later link has opened meanwhile stays.
    if (isLatest()) await this.comeToMenus();
    return this.linkService.openScreen('logout');
  }

  private async openSignUp(referral_code: string, isCustomer?: boolean): Promise<string> {
    if (this.auth.getIsShowedSign()) return this.auth.navigateToSignUp(undefined, undefined, { referral_code });
    const route = await this.openSignIn.execute(undefined, undefined, referral_code);
    // The customer becomes another one, who can't go on with a booking of the former.
    if (isCustomer) this.auth.setAuthHandlers(undefined, this.leaveSign);
    return route;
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
