import { injectable } from '#/Core/Frame/Container/injectable';
import { IEventsDataSourceType, type IEventsDataSource, type ModuleEvent } from '#/Core/Frame/Contracts/events';
import { AccountConfig } from '../AccountConfig';
import type { IAccountEventsRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IEventsDataSourceType] })
export class AccountEventsRepository implements IAccountEventsRepository {
  constructor(private readonly events: IEventsDataSource) {}

  sendChangePasswordEvent(): ModuleEvent {
    return this.send('change_password', 'did_change_password');
  }

  sendAccountDetailsChangePasswordEvent(): ModuleEvent {
    return this.send('account', 'did_change_password');
  }

  sendLogoutEvent(): ModuleEvent {
    return this.send('account', 'did_logout');
  }

  private send(module: string, event: string): ModuleEvent {
    return this.events.sendEvent(AccountConfig.moduleName, { module, event, data: {} });
  }
}
