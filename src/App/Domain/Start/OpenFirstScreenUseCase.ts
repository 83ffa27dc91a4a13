import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import { IAuthCoordinatorServiceType, type IAuthCoordinatorService } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { IMenuServiceType, type IMenuService } from '../Menu/types';
import { ICoordinatorType, type ICoordinator } from '../types';
import { nowhere } from './nowhere';
import {
  IConfirmLinkUseCaseType,
  IOnboardingServiceType,
  IOpenLinkedScreenUseCaseType,
  type IConfirmLinkUseCase,
  type IncomingAddress,
  type IOnboardingService,
  type IOpenFirstScreenUseCase,
  type IOpenLinkedScreenUseCase,
} from './types';

/** In milliseconds: the sign screen still draws its picture or film. */
const SIGN_SCREEN_DELAY = 250;

/** In milliseconds: the first screen of an instruction is still coming in. */
const OPENING = 500;

/** In milliseconds: customers wait longer for the screen of a link at the menus than behind the native splash screen. */
const LINKED_SCREEN_LIMIT = 1000;

@injectable({
  dependencies: [
    IAuthCoordinatorServiceType,
    ICoordinatorType,
    IMenuServiceType,
    IOnboardingServiceType,
    IAppConfigurationRepositoryType,
    IOpenLinkedScreenUseCaseType,
    IConfirmLinkUseCaseType,
  ],
})
export class OpenFirstScreenUseCase implements IOpenFirstScreenUseCase {
  constructor(
    private readonly auth: IAuthCoordinatorService,
    private readonly coordinator: ICoordinator,
    private readonly menus: IMenuService,
    private readonly onboarding: IOnboardingService,
    private readonly repository: IAppConfigurationRepository,
    private readonly openLinkedScreen: IOpenLinkedScreenUseCase,
    private readonly confirm: IConfirmLinkUseCase,
  ) {}

  async execute(address: IncomingAddress, isSignedIn: boolean, delay: number): Promise<void> {
    const { link, shared } = address;
    const isSignLink = await this.auth.canNavigateToDynamicLink(link, isSignedIn);
    // Customers who are signed in have an account, and the sign-up would end their session.
    const isInvitation = isSignLink ? !this.auth.getRecoverPasswordLink(link) : shared && 'referralCode' in shared;
    if (isSignedIn && isInvitation && !(await this.confirm.execute('invitation'))) return this.openApp(nowhere);
    if (isSignLink) await this.openSignLink(link, isSignedIn);
    else if (this.coordinator.canNavigateToPublicPage(link)) await this.openPublicPage(link, isSignedIn);
    else if (shared && (isSignedIn || this.isOpenToGuests(shared))) await this.openShared(address, delay);
    else await this.openApp(address);
  }

  /** Where customers must sign in, a shared recording waits until they have. */
  private isOpenToGuests(shared: NonNullable<IncomingAddress['shared']>): boolean {
    return 'referralCode' in shared || !this.repository.getIsLoginRequired().value;
  }

  /** Completes when the customer has left the sign-in, whichever way, and what follows is open. */
  private openSignLink(link: string, isSignedIn: boolean): Promise<void> {
    return new Promise((resolve, reject) => {
      const goOn = (force?: boolean) => () => this.onboarding.introduceApp(force).then(() => resolve(), reject);
      this.auth.setAuthHandlers(goOn(), goOn(true));
      this.auth
        .navigateToDynamicLink(link, isSignedIn)
        .then(() => waitTimeout(SIGN_SCREEN_DELAY))
        .then(() => this.coordinator.hideNativeSplashscreen())
        .catch(reject);
    });
  }

  private async openPublicPage(link: string, isSignedIn: boolean): Promise<void> {
    await (isSignedIn ? this.menus.navigateToApp() : this.onboarding.navigateToWelcome());
    await this.coordinator.navigateToPublicPage(link);
    await this.coordinator.hideNativeSplashscreen();
  }

  private async openShared(address: IncomingAddress, delay: number): Promise<void> {
    await this.auth.navigateToSplash();
    this.auth.executeWhenSplashIsShowed(() => this.coordinator.hideNativeSplashscreen()).catch(reportError);
    await waitTimeout(delay);
    const { shared } = address;
    if (shared && 'referralCode' in shared) {
      const [onDismiss, onFinish] = this.onboarding.signHandlers;
      await this.auth.navigateToSignUp(onDismiss, onFinish, { referral_code: shared.referralCode });
    } else {
      await this.menus.navigateToApp();
      await this.openLinkedScreen.execute(address);
    }
  }

  private async openApp(address: IncomingAddress): Promise<void> {
    await this.auth.navigateToSplash();
    // A link may open the menus before the customer has done what the business asks of them.
    await Promise.race([this.followInstructions(), this.coordinator.whenAppIsShowed()]);
    if (this.coordinator.getIsShowedApp()) return;
    await this.onboarding.introduceApp();
    const linked = this.openLinkedScreen.execute(address);
    // Before the menus are open, the linked screen waits for the customer's first steps, and nothing waits for it here.
    if (this.coordinator.getIsShowedApp()) await Promise.race([linked, waitTimeout(LINKED_SCREEN_LIMIT)]);
    await this.coordinator.hideNativeSplashscreen();
  }

  /** Only customers who have something to do before the first menu see what lies behind the native splash screen. */
  private async followInstructions(): Promise<void> {
    const stop = this.coordinator.onLeave(() => {
      stop();
      void waitTimeout(OPENING)
        .then(() => this.coordinator.hideNativeSplashscreen())
        .catch(reportError);
    });
    await this.onboarding.followInstructions().finally(stop);
  }
}
