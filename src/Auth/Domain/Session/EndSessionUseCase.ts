import type { SID } from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IPushNotificationsServiceType,
  type IPushNotificationsService,
} from '#/Core/Frame/Contracts/pushNotifications';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import type { IEndSessionUseCase } from '../types';

@injectable({ dependencies: [IAuthRepositoryType, IPushNotificationsServiceType] })
export class EndSessionUseCase implements IEndSessionUseCase {
  constructor(
    private readonly session: IAuthRepository,
    private readonly pushNotifications: IPushNotificationsService,
  ) {}

  execute(): SID {
    // The notifications end first: without the session the server could not tell whose they are.
    this.pushNotifications.endWithSession();
    return this.session.setSID('');
  }
}
