import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import { IAuthCoordinatorServiceType, type IAuthCoordinatorService } from '#/Auth/types';
import { ICheckoutUseCaseType, type ICheckoutUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import {
  ICoordinatorServiceType as IMediaLibraryCoordinatorServiceType,
  type ICoordinatorService as IMediaLibraryCoordinatorService,
} from '#/MediaLibrary/types';
import {
  IGetPaymentUrlParamsUseCaseType,
  IPaymentsServiceType,
  type IGetPaymentUrlParamsUseCase,
  type IPaymentsService,
} from '#/Payment/types';
import { links } from '#/Platform/Links/links';
import { ICoordinatorType, type ICoordinator } from '../types';
import { nowhere } from './nowhere';
import {
  IConfirmLinkUseCaseType,
  IOnboardingServiceType,
  IOpenLinkedScreenUseCaseType,
  IReactionsServiceType,
  IReadAddressUseCaseType,
  ISignInFromLinkUseCaseType,
  type IConfirmLinkUseCase,
  type IOnboardingService,
  type IOpenLinkedScreenUseCase,
  type IReactionsService,
  type IReadAddressUseCase,
  type ISignInFromLinkUseCase,
  type IStartWebUseCase,
} from './types';

/** A page that has been opened at the address of one of its screens. */
@injectable({
  dependencies: [
    ICoordinatorType,
    ICoreCoordinatorServiceType,
    IAppConfigurationRepositoryType,
    IReadAddressUseCaseType,
    ISignInFromLinkUseCaseType,
    IConfirmLinkUseCaseType,
    IAuthCoordinatorServiceType,
    IOnboardingServiceType,
    IPaymentsServiceType,
    IGetPaymentUrlParamsUseCaseType,
    ICheckoutUseCaseType,
    IMediaLibraryCoordinatorServiceType,
    IOpenLinkedScreenUseCaseType,
    IReactionsServiceType,
  ],
})
export class StartWebUseCase implements IStartWebUseCase {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
    private readonly repository: IAppConfigurationRepository,
    private readonly readAddress: IReadAddressUseCase,
    private readonly signInFromLink: ISignInFromLinkUseCase,
    private readonly confirm: IConfirmLinkUseCase,
    private readonly auth: IAuthCoordinatorService,
    private readonly onboarding: IOnboardingService,
    private readonly payments: IPaymentsService,
    private readonly getPaymentUrlParams: IGetPaymentUrlParamsUseCase,
    private readonly checkout: ICheckoutUseCase,
    private readonly mediaLibrary: IMediaLibraryCoordinatorService,
    private readonly openLinkedScreen: IOpenLinkedScreenUseCase,
    private readonly reactions: IReactionsService,
  ) {}

  async execute(): Promise<string> {
    this.repository.increaseAppOpenCount().catch(reportError);
    const { route, params } = this.coordinator.getCurrentRouteParams();
    // Pages of recordings are named like the links that customers share.
    const mediaId = route === this.mediaLibrary.getShareLink() ? params.id : undefined;
    try {
      await this.coordinator.whenCoordinatorIsReady(() => undefined);
      const page = (await links.getLaunchUrl()) ?? '';
      const link = await this.readAddress.execute(page);
      const { isCustomer = false, hasDeclined } = await this.signInFromLink.execute(link.signIn);
      const address = hasDeclined ? nowhere : link;
      if (!(await this.openPage(page, isCustomer))) await this.onboarding.introduceApp();
      if (await this.payments.handlePaymentLink(page)) await this.pay(page);
      else void this.openLinkedScreen.execute(mediaId ? { ...address, shared: { mediaId: String(mediaId) } } : address);
      this.reactions.initPushNotifications();
      this.reactions.attachInvalidAuthorizationListener();
      this.reactions.resumeCheckouts();
      await this.resumePlayer();
    } catch (error) {
      await this.onboarding.recover(error);
    }
    return this.coordinator.getCurrentRoute();
  }

  /** Answers whether the address has a page of its own, so that nothing need come before it. */
  private async openPage(page: string, isCustomer: boolean): Promise<boolean> {
    const isSignLink =
      (await this.auth.canNavigateToDynamicLink(page, isCustomer)) &&
      // An invitation would end the session.
      (!isCustomer || !!this.auth.getRecoverPasswordLink(page) || (await this.confirm.execute('invitation')));
    const isPublicPage = !isSignLink && this.coordinator.canNavigateToPublicPage(page);
    const isOpen = isCustomer && !!this.coordinator.getCurrentRoute() && !this.auth.getIsSignRoute(page);
    if (isSignLink) this.auth.setAuthHandlers(...this.onboarding.signHandlers);
    await this.coordinator.hideNativeSplashscreen();
    if (isSignLink) await this.auth.navigateToDynamicLink(page, isCustomer);
    else if (isPublicPage) await this.coordinator.navigateToPublicPage(page);
    else if (!isOpen) await this.onboarding.followInstructions();
    return isSignLink || isPublicPage || isOpen;
  }

  private async pay(page: string): Promise<void> {
    try {
      const payment = await this.getPaymentUrlParams.execute(page);
      if (!payment.transaction_id) throw new Error('This payment belongs to no booking.');
      const { value } = await this.checkout.execute(payment.transaction_id, payment);
      const title = this.repository.getSuccessText();
      await this.coreCoordinatorService.showPopUp({ title, description: value.state?.title });
    } catch (error) {
      await this.coreCoordinatorService.showError({ description: (error as Error).message });
    }
  }

  /** With what was playing when the page was left. */
  private async resumePlayer(): Promise<void> {
    const media = await this.repository.getPlayedMedia();
    if (media?.id) await this.mediaLibrary.navigateToMediaPlayer(media.id, media);
  }
}
