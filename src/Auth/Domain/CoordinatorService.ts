import { IAuthConfigurationRepositoryType, type IAuthConfigurationRepository } from '#/Auth/Data/types';
import {
  IGetInvalidAuthorizationUseCaseType,
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
  type AuthHandler,
  type AuthorizeOptions,
  type AuthUrlParams,
  type IGetInvalidAuthorizationUseCase,
  type INavigateToLegalPageUseCase,
  type RecoverPasswordLink,
} from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { runOnBackground } from '#/Core/Frame/Timing/runOnBackground';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import {
  IAnonymousLoginUseCaseType,
  ICoordinatorType,
  IEndSessionUseCaseType,
  type IAnonymousLoginUseCase,
  type ICoordinator,
  type ICoordinatorService,
  type IEndSessionUseCase,
  type ScreenType,
  type SignUpParams,
} from './types';

/** In milliseconds: a screen that has just opened is still coming in. */
const OPENING = 500;

/** In milliseconds: what follows at once keeps the loading overlay, which would flicker otherwise. */
const LOADING_GAP = 200;

/** What one sign-in is opened with, and forgotten with. */
interface SignIn extends AuthorizeOptions {
  onDismiss?: AuthHandler;
  onFinish?: AuthHandler;
}

@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    ICoreCoordinatorServiceType,
    IAnonymousLoginUseCaseType,
    IEndSessionUseCaseType,
    IAuthRepositoryType,
    IAuthConfigurationRepositoryType,
    IGetInvalidAuthorizationUseCaseType,
    INavigateToLicenseAgreementsUseCaseType,
    INavigateToPrivacyPolicyUseCaseType,
  ],
})
export class CoordinatorService implements ICoordinatorService {
  private loading = 0;
  /** Where the customer was when the loading began. */
  private coveredPath = '';
  private signIn: SignIn = {};
  readonly isRequired = new Observable(false);

  constructor(
    private readonly coordinator: ICoordinator,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
    private readonly anonymousLogin: IAnonymousLoginUseCase,
    private readonly endSessionUseCase: IEndSessionUseCase,
    private readonly authRepository: IAuthRepository,
    private readonly configurationRepository: IAuthConfigurationRepository,
    private readonly getInvalidAuth: IGetInvalidAuthorizationUseCase,
    private readonly navigateToLicenseAgreementsUseCase: INavigateToLegalPageUseCase | undefined,
    private readonly navigateToPrivacyPolicyUseCase: INavigateToLegalPageUseCase | undefined,
  ) {
    configurationRepository.getApplicationRequireLogin().observe(this, () => this.keep(this.signIn));
  }

  get hasWayBack(): boolean {
    return !!this.signIn.onBack;
  }

  setAuthHandlers(onDismiss?: AuthHandler, onFinish?: AuthHandler, wanted?: AuthorizeOptions): void {
    this.setHandlers(this.getIsShowedSign(), onDismiss, onFinish, wanted);
  }

  navigateToWelcome(onDismiss?: AuthHandler, onFinish?: AuthHandler, asRoot?: boolean): Promise<string> {
    this.setAuthHandlers(onDismiss, onFinish);
    return this.coordinator.navigateToWelcome(asRoot, this.getScreenType());
  }

  navigateToSignIn(
    onDismiss?: AuthHandler,
    onFinish?: AuthHandler,
    keepHandlers?: boolean,
    screenType?: ScreenType,
  ): Promise<string> {
    const isShowed = this.getIsShowedSign();
    this.setHandlers(keepHandlers || isShowed, onDismiss, onFinish);
    const type = screenType ?? this.getScreenType();
    return this.coordinator.navigateToSignIn(!!type && !isShowed, type);
  }

  navigateToSignUp(onDismiss?: AuthHandler, onFinish?: AuthHandler, params?: SignUpParams): Promise<string> {
    this.setAuthHandlers(onDismiss, onFinish);
    return this.coordinator.navigateToSignUp(params, this.getScreenType());
  }

  async navigateToFinish(): Promise<string> {
    const { onFinish } = this.signIn;
    if (!onFinish) throw new Error('No handler on login!');
    await runOnBackground(onFinish);
    // The handler may have opened the sign-in anew, with another handler.
    if (this.signIn.onFinish === onFinish) this.keep({});
    return this.coordinator.getCurrentRoute();
  }

  async dismissAuth(isBack?: boolean): Promise<string> {
    const isHandled = await this.leave(isBack);
    if (!isHandled && this.coordinator.canDismiss()) return this.coordinator.dismiss();
    return this.coordinator.getCurrentRoute();
  }

  async dismissSign(): Promise<string> {
    const isHandled = await this.leave();
    return isHandled ? this.coordinator.getCurrentRoute() : this.coordinator.navigateToWelcome();
  }

  async anonymousAuthorize(): Promise<void> {
    const isAccepted = this.authRepository.getSID().value && !this.getInvalidAuth.execute().value;
    if (!isAccepted) await this.anonymousLogin.execute();
  }

  dismiss(): string {
    return this.coordinator.dismiss();
  }

  showLoading(): Promise<string> {
    this.loading = this.getLoading() + 1;
    this.coveredPath = this.coordinator.getCurrentRouteParams().path;
    return this.coreCoordinatorService.showLoading();
  }

  hideLoading(): void {
    this.loading = this.getLoading();
    // What is left of the count belongs to other callers.
    if (!this.loading) return;
    this.loading--;
    const hide = () => void this.coreCoordinatorService.hideLoading();
    // The customer has come to a screen that is ready.
    if (this.coordinator.getCurrentRouteParams().path !== this.coveredPath) hide();
    else void waitTimeout(LOADING_GAP).then(hide);
  }

  getIsShowedSign(): boolean {
    return this.coordinator.getIsShowedSign();
  }

  getIsSignRoute(link?: string): boolean {
    return this.coordinator.getIsSignRoute(link);
  }

  executeWhenSignIsShowed<T>(run: () => T | Promise<T>): Promise<T> {
    return this.executeWhen(() => this.coordinator.getIsShowedSign(), run);
  }

  executeWhenSplashIsShowed<T>(run: () => T | Promise<T>): Promise<T> {
    return this.executeWhen(() => this.coordinator.getIsShowedSplash(), run);
  }

  navigateToSplash(): Promise<string> {
    return this.coordinator.navigateToSplash();
  }

  getAuthUrlParams(link?: string): Promise<AuthUrlParams | null> {
    return this.coordinator.getAuthUrlParams(link);
  }

  getRecoverPasswordLink(link: string): RecoverPasswordLink | undefined {
    return this.coordinator.getRecoverPasswordLink(link);
  }

  async canNavigateToDynamicLink(link: string, isSignedIn: boolean): Promise<boolean> {
    if (this.getRecoverPasswordLink(link)) return true;
    if (isSignedIn && this.coordinator.getIsSignInLink(link)) return false;
    return this.coordinator.getIsDynamicLink(link);
  }

  async navigateToDynamicLink(link: string, isSignedIn: boolean): Promise<string> {
    const recovery = this.getRecoverPasswordLink(link);
    if (recovery) return this.navigateToRecoverPassword(recovery.token, isSignedIn);
    if (!this.coordinator.getIsDynamicLink(link)) throw new Error('Unable to navigate to link!');
    this.endSession(isSignedIn);
    return this.coordinator.navigateToDynamicLink(link);
  }

  async navigateToRecoverPassword(token: string, isSignedIn: boolean): Promise<string> {
    this.endSession(isSignedIn);
    return this.coordinator.navigateToRecoverPassword(token);
  }

  navigateToResetPassword(): Promise<string> {
    return this.coordinator.navigateToResetPassword();
  }

  navigateToRequestAutoLoginToken(): Promise<string> {
    return this.coordinator.navigateToRequestAutoLoginToken();
  }

  navigateToClaimAccount(): Promise<string> {
    return this.coordinator.navigateToClaimAccount();
  }

  navigateToClaimAccountInfo(): Promise<string> {
    return this.coordinator.navigateToClaimAccountInfo();
  }

  async navigateToPrivacyPolicy(): Promise<string> {
    if (!this.navigateToPrivacyPolicyUseCase) throw new Error('No privacy policy handler!');
    await this.navigateToPrivacyPolicyUseCase.execute();
    return this.coordinator.getCurrentRoute();
  }

  async navigateToLicenseAgreements(): Promise<string> {
    if (!this.navigateToLicenseAgreementsUseCase) throw new Error('No license agreements handler!');
    await this.navigateToLicenseAgreementsUseCase.execute();
    return this.coordinator.getCurrentRoute();
  }

  /** What is kept stays where nothing else is given. Only what waits for the sign-in says how customers may leave it. */
  private setHandlers(
    isKept: boolean,
    onDismiss?: AuthHandler,
    onFinish?: AuthHandler,
    wanted?: AuthorizeOptions,
  ): void {
    const kept = isKept ? this.signIn : {};
    this.keep({ ...(onDismiss ? { ...wanted, onDismiss } : kept), onFinish: onFinish ?? kept.onFinish });
  }

  private keep(signIn: SignIn): void {
    this.signIn = signIn;
    this.isRequired.next(signIn.required ?? this.configurationRepository.getApplicationRequireLogin().value);
  }

  private getScreenType(): ScreenType | undefined {
    return this.isRequired.value ? 'screen' : undefined;
  }

  /**
   * Answers whether there was a handler to tell where the customer goes. When it is called, there is a session that the
   * server accepts.
   */
  private async leave(isBack?: boolean): Promise<boolean> {
    const { onFinish } = this.signIn;
    await this.anonymousAuthorize();
    // A link may have signed the customer in meanwhile, and they are elsewhere.
    if (onFinish !== this.signIn.onFinish) return true;
    const { onDismiss, onBack } = this.signIn;
    this.keep({ onFinish });
    if (isBack) onBack?.();
    await onDismiss?.();
    return !!onDismiss;
  }

  /** The session of a guest goes on: their bookings and addresses come into the account. */
  private endSession(isSignedIn: boolean): void {
    if (isSignedIn) this.endSessionUseCase.execute();
  }

  /** A navigation that starts over ends the loading of all, and tells none of them. */
  private getLoading(): number {
    return this.coordinator.getIsShowedLoading() ? this.loading : 0;
  }

  private async executeWhen<T>(isShowed: () => boolean, run: () => T | Promise<T>): Promise<T> {
    if (!isShowed()) await this.whenRoutesMeet(isShowed);
    await waitTimeout(OPENING);
    return run();
  }

  private whenRoutesMeet(condition: () => boolean): Promise<void> {
    return new Promise((resolve) => {
      const stop = this.coordinator.onRouteChange(() => {
        if (!condition()) return;
        stop();
        resolve();
      });
    });
  }
}
