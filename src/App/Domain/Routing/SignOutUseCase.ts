import { IGetUserUseCaseType, type IGetUserUseCase, type User } from '#/Account/types';
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import { ILogoutUseCaseType, type ILogoutUseCase } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IPushNotificationsServiceType,
  type IPushNotificationsService,
} from '#/Core/Frame/Contracts/pushNotifications';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import {
  ICoordinatorServiceType as IMediaLibraryCoordinatorServiceType,
  type ICoordinatorService as IMediaLibraryCoordinatorService,
} from '#/MediaLibrary/types';
import { ICoordinatorType, type ICoordinator } from '../types';
import {
  IRequireNotificationPermissionsUseCaseType,
  type IRequireNotificationPermissionsUseCase,
  type ISignOutUseCase,
} from './types';

/** Ends the session, and takes away what belonged to its customer. */
@injectable({
  dependencies: [
    IAppConfigurationRepositoryType,
    ILogoutUseCaseType,
    IMediaLibraryCoordinatorServiceType,
    IGetUserUseCaseType,
    IPushNotificationsServiceType,
    IRequireNotificationPermissionsUseCaseType,
    ICoordinatorType,
  ],
})
export class SignOutUseCase implements ISignOutUseCase {
  constructor(
    private readonly repository: IAppConfigurationRepository,
    private readonly logout: ILogoutUseCase,
    private readonly mediaLibrary: IMediaLibraryCoordinatorService,
    private readonly getUser: IGetUserUseCase,
    private readonly pushNotifications: IPushNotificationsService,
    private readonly requireNotificationPermissions: IRequireNotificationPermissionsUseCase,
    private readonly coordinator: ICoordinator,
  ) {}

  async execute(): Promise<string> {
    await this.repository.clearIsCheckedPermissions();
    await this.logout.execute();
    // Where customers must sign in, the player has closed with the session, and a link may have opened it for the next
    // customer.
    if (!this.repository.getIsLoginRequired().value) await this.mediaLibrary.dismissMediaPlayer();
    // Another customer may have signed in already.
    const { value: user } = await this.getUser.execute(true);
    this.repository.setIsCheckedPermissions().catch(reportError);
    this.checkNotifications(user).catch(reportError);
    return this.coordinator.getCurrentRoute();
  }

  /** The device may never have been asked for a customer who wants notifications. */
  private async checkNotifications(user: User | null): Promise<void> {
    if (user?.isAnonymous) return;
    const isWanted = user?.preferences?.allow_mk_push_notification;
    if (isWanted && (await this.pushNotifications.getHasNotificationPermissions())) return;
    await this.requireNotificationPermissions.execute();
  }
}
