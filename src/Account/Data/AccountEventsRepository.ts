import { injectable } from '#/Core/Frame/Container/injectable';
import { IEventsDataSourceType, type IEventsDataSource, type ModuleEvent } from '#/Core/Frame/Contracts/events';
import { AccountConfig } from '../AccountConfig';
import { AccountConfiguration } from '../AccountConfiguration';
import type { IAccountEventsRepository } from './types';

const { account, changePasswordScreen } = AccountConfiguration.ComponentNames;

@injectable({ type: 'singleton', dependencies: [IEventsDataSourceType] })
export class AccountEventsRepository implements IAccountEventsRepository {
  constructor(private readonly events: IEventsDataSource) {}

  sendChangePasswordEvent(): ModuleEvent {
    return this.send(changePasswordScreen, 'did_change_password');
  }

  sendAccountDetailsChangePasswordEvent(): ModuleEvent {
    return this.send(account, 'did_change_password');
  }

  sendLogoutEvent(): ModuleEvent {
    return this.send(account, 'did_logout');
  }

  private send(module: string, event: string): ModuleEvent {
    return this.events.sendEvent(AccountConfig.moduleName, { module, event, data: {} });
  }
}
