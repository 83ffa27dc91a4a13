import { injectable } from '#/Core/Frame/Container/injectable';
import { IPreferencesRepositoryType, type IPreferencesRepository } from '../Data/types';
import type { IDisablePushNotificationsUseCase, IEnablePushNotificationsUseCase } from '../types';

@injectable({ dependencies: [IPreferencesRepositoryType] })
export class EnablePushNotificationsUseCase implements IEnablePushNotificationsUseCase {
  constructor(private readonly repository: IPreferencesRepository) {}

  execute(): Promise<boolean> {
    return this.repository.updatePushNotifications(true);
  }
}

@injectable({ dependencies: [IPreferencesRepositoryType] })
export class DisablePushNotificationsUseCase implements IDisablePushNotificationsUseCase {
  constructor(private readonly repository: IPreferencesRepository) {}

  execute(): Promise<boolean> {
    return this.repository.updatePushNotifications(false);
  }
}
