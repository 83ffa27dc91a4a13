import { IAccountRepositoryType, type IAccountRepository, type User } from '#/Account/types';
import {
  IAuthCoordinatorServiceType,
  IGetInvalidAuthorizationUseCaseType,
  type IAuthCoordinatorService,
  type IGetInvalidAuthorizationUseCase,
} from '#/Auth/types';
import { CHECKOUT_NOTES, IResumeCheckoutsUseCaseType, type IResumeCheckoutsUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import {
  IPushNotificationsServiceType,
  type IPushNotificationsService,
} from '#/Core/Frame/Contracts/pushNotifications';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { IStorageDataSourceType, type IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { endWith, type Handle } from '#/Core/Frame/Observables/ownership';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { appState } from '#/Platform/Device/appState';
import type { ApplicationState } from '#/Platform/Device/types';
import { IMenuServiceType, type IMenuService } from '../Menu/types';
import { IOnboardingServiceType, type IOnboardingService, type IReactionsService } from './types';

/** In milliseconds: a link that carried a session which is refused puts the former one back meanwhile. */
const SIGN_UP_DELAY = 200;

/** In seconds: how long the application was away when it loads anew, where the business says nothing. */
const REFRESH_TIME = 900;

const getUnixTime = (): number => new Date().getUnix();

@injectable({
  type: 'singleton',
  dependencies: [
    IAccountRepositoryType,
    IPushNotificationsServiceType,
    IGetInvalidAuthorizationUseCaseType,
    IAuthCoordinatorServiceType,
    IOnboardingServiceType,
    IConfigurationRepositoryType,
    IMenuServiceType,
    IAuthRepositoryType,
    IDebugRepositoryType,
    IStorageDataSourceType,
    IResumeCheckoutsUseCaseType,
    ICoreCoordinatorServiceType,
  ],
})
export class ReactionsService implements IReactionsService {
  /** For whom push was last started or stopped. */
  private pushedUserId: User['id'] | undefined;
  private isPushWanted = false;
  private isSignUpDue = false;
  // Android can close the window of a living process, and the next start attaches these three listeners anew.
  private pushWatch: Handle | undefined;
  private sessionWatch: Handle | undefined;
  private appStateListener: Handle | undefined;
  private isReloading = false;
  /** Unix time. */
  private leftAt = 0;

  constructor(
    private readonly account: IAccountRepository,
    private readonly pushNotifications: IPushNotificationsService,
    private readonly getInvalidAuthorization: IGetInvalidAuthorizationUseCase,
    private readonly auth: IAuthCoordinatorService,
    private readonly onboarding: IOnboardingService,
    private readonly configuration: IConfigurationRepository,
    private readonly menus: IMenuService,
    private readonly session: IAuthRepository,
    private readonly debug: IDebugRepository,
    private readonly storage: IStorageDataSource,
    private readonly checkouts: IResumeCheckoutsUseCase,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
  ) {}

  attach(): void {
    this.autoReloadOnAppModeChange();
    this.initPushNotifications();
    this.coreCoordinatorService.init().catch(reportError);
    this.attachInvalidAuthorizationListener();
    this.resumeCheckouts();
  }

  initPushNotifications(): void {
    this.pushWatch?.unsubscribe();
    this.pushWatch = this.account.user.observe(this, (user) => {
      if (!user && this.session.getSID().value) {
        // A new session, whose customer is still loading: the server is told once it is known who that is.
        this.pushedUserId = undefined;
        this.isPushWanted = false;
        return;
      }
      // Guests have no preferences.
      const isWanted = !!(user?.isAnonymous || user?.preferences?.allow_mk_push_notification);
      if (user?.id === this.pushedUserId && isWanted === this.isPushWanted) return;
      this.pushedUserId = user?.id;
      this.isPushWanted = isWanted;
      const { pushNotifications } = this;
      const change = isWanted ? pushNotifications.startPushNotifications() : pushNotifications.stopPushNotifications();
      change.catch((error: unknown) => this.debug.send({ type: 'start_push_notifications_error', data: { error } }));
    });
  }

  attachInvalidAuthorizationListener(): void {
    this.sessionWatch?.unsubscribe();
    this.sessionWatch = this.getInvalidAuthorization.execute().observe(this, (refusal) => {
      if (refusal) this.openSignUp().catch(reportError);
    });
  }

  autoReloadOnAppModeChange(): void {
    this.appStateListener?.unsubscribe();
    const listener = appState.onChange((state) => void this.onAppStateChange(state));
    this.appStateListener = endWith(this, () => listener.remove());
  }

  resumeCheckouts(): void {
    this.storage
      .get(CHECKOUT_NOTES)
      // Most devices have none, and load nothing of the booking here.
      .then((notes) => (notes ? this.checkouts.execute() : undefined))
      .catch(reportError);
  }

  /** Each request of the session is refused, and there may be several at once. */
  private async openSignUp(): Promise<void> {
    if (this.isSignUpDue) return;
    this.isSignUpDue = true;
    await waitTimeout(SIGN_UP_DELAY);
    this.isSignUpDue = false;
    // Customers who are at a sign screen already get another session there.
    if (!this.getInvalidAuthorization.execute().value || this.auth.getIsShowedSign()) return;
    await this.auth.navigateToSignUp(...this.onboarding.signHandlers);
  }

  private async onAppStateChange(state: ApplicationState): Promise<void> {
    if (this.isReloading) return;
    if (state !== 'active') {
      this.leftAt = getUnixTime();
      return;
    }
    const setting = this.configuration.getSetting<unknown>('refresh_time');
    const refreshTime = typeof setting === 'number' ? setting : REFRESH_TIME;
    if (this.leftAt + refreshTime > getUnixTime()) return;
    this.isReloading = true;
    try {
      if (await isOnline()) await this.reload();
    } catch (error) {
      this.debug.send({ type: 'reload_menu_options_error', data: { error } });
    }
    this.isReloading = false;
  }

  private async reload(): Promise<void> {
    await Promise.all([
      this.configuration.loadConfiguration(),
      this.account.getUser(true),
      this.menus.reloadMenuOptions(true),
    ]);
    // Customers who have left meanwhile and come back soon have all that is new.
    this.leftAt = getUnixTime();
  }
}
