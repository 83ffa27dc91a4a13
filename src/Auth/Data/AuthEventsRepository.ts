import { tellAnalytics } from '#/Core/Data/Analytics/tellAnalytics';
import { IAnalyticsDataSourceType, type IAnalyticsDataSource } from '#/Core/Data/Analytics/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { AuthConfig } from '../AuthConfig';
import type { IAuthEventsRepository, SignEvent } from './types';

@injectable({ type: 'singleton', dependencies: [IAnalyticsDataSourceType] })
export class AuthEventsRepository implements IAuthEventsRepository {
  constructor(private readonly analytics: IAnalyticsDataSource) {}

  sendLoginAnalyticEvent(event: SignEvent): Promise<void> {
    return this.send('login', event);
  }

  sendRegisterAnalyticEvent(event: SignEvent): Promise<void> {
    return this.send('sign_up', event);
  }

  sendAnonymousLoginAnalyticEvent(event?: Partial<SignEvent>): Promise<void> {
    return this.send('guest', event);
  }

  private send(name: string, event?: Partial<SignEvent>): Promise<void> {
    // Applications of every platform are known under this name.
    return tellAnalytics(this.analytics, AuthConfig.moduleName, name, { ...event, device: 'android' });
  }
}
