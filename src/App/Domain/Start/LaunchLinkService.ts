import type { User } from '#/Account/types';
import { IAuthCoordinatorServiceType, type IAuthCoordinatorService } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { IPaymentsServiceType, type IPaymentsService } from '#/Payment/types';
import { isSignedIn } from '../isSignedIn';
import { IMenuServiceType, type IMenuService } from '../Menu/types';
import { ILinkServiceType, type ILinkService } from '../Routing/types';
import { ICoordinatorType, type ICoordinator } from '../types';
import {
  IOnboardingServiceType,
  IOpenFirstScreenUseCaseType,
  IOpenLinkedScreenUseCaseType,
  IReadAddressUseCaseType,
  ISignInFromLinkUseCaseType,
  type ILaunchLinkService,
  type IncomingAddress,
  type IOnboardingService,
  type IOpenFirstScreenUseCase,
  type IOpenLinkedScreenUseCase,
  type IReadAddressUseCase,
  type ISignInFromLinkUseCase,
  type LaunchLinkResult,
} from './types';

/** In milliseconds: what the link names is still coming in over the menus. */
const OPENING = 100;

@injectable({
  dependencies: [
    IPaymentsServiceType,
    IReadAddressUseCaseType,
    ISignInFromLinkUseCaseType,
    IAuthCoordinatorServiceType,
    ICoordinatorType,
    IMenuServiceType,
    ILinkServiceType,
    IOnboardingServiceType,
    IOpenFirstScreenUseCaseType,
    IOpenLinkedScreenUseCaseType,
  ],
})
export class LaunchLinkService implements ILaunchLinkService {
  constructor(
    private readonly payments: IPaymentsService,
    private readonly readAddress: IReadAddressUseCase,
    private readonly signInFromLink: ISignInFromLinkUseCase,
    private readonly auth: IAuthCoordinatorService,
    private readonly coordinator: ICoordinator,
    private readonly menus: IMenuService,
    private readonly linkService: ILinkService,
    private readonly onboarding: IOnboardingService,
    private readonly openFirstScreen: IOpenFirstScreenUseCase,
    private readonly openLinkedScreen: IOpenLinkedScreenUseCase,
  ) {}

  async onInitReceiveShareLink(
    address: string | null,
    delay: number,
    remembered: User | null,
  ): Promise<LaunchLinkResult> {
    try {
      if (!address || (await this.payments.handlePaymentLink(address))) return { success: false };
      const link = await this.readAddress.execute(address);
      // Sign-ins and payments that come back to the application are no links.
      if (!link.url && !link.error) return { success: false };
      // Where the address can't be reached nobody can sign in, and the attempt would forget who the guest is.
      const reader = link.error ? {} : await this.signInFromLink.execute(link.signIn);
      if (reader.hasDeclined) return { success: false };
      return { success: await this.open(link, reader.isCustomer ?? isSignedIn(remembered), delay) };
    } catch (error) {
      return { success: false, error: error as Error };
    }
  }

  private async open(address: IncomingAddress, isCustomer: boolean, delay: number): Promise<boolean> {
    const { link, shared, screen } = address;
    const isWhole = shared || this.coordinator.canNavigateToPublicPage(link);
    if (isWhole || (await this.auth.canNavigateToDynamicLink(link, isCustomer))) {
      await this.openFirstScreen.execute(address, isCustomer, delay);
      return true;
    }
    if (!isCustomer) {
      await this.onboarding.navigateToWelcome();
      void this.openLinkedScreen.execute(address);
      return true;
    }
    if (!screen || screen === 'login' || screen === 'logout') return false;
    await this.menus.navigateToApp();
    await this.linkService.openNamed(address);
    await waitTimeout(delay + OPENING);
    await this.coordinator.hideNativeSplashscreen();
    return true;
  }
}
