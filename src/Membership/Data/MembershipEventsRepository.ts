import { injectable } from '#/Core/Frame/Container/injectable';
import { IEventsDataSourceType, type IEventsDataSource, type ModuleEvent } from '#/Core/Frame/Contracts/events';
import { MembershipConfig } from '../MembershipConfig';
import type { IMembershipEventsRepository } from './types';

const module = MembershipConfig.moduleName;

/** Tells hosts of the membership. The application itself has nothing to tell. */
@injectable({ type: 'singleton', dependencies: [IEventsDataSourceType] })
export class MembershipEventsRepository implements IMembershipEventsRepository {
  constructor(private readonly events: IEventsDataSource) {}

  sendDidUpdateMembership(data: ModuleEvent['data']): ModuleEvent {
    return this.events.sendEvent(module, { module, event: 'did_update_membership', data });
  }

  sendDidDismissMembership(): ModuleEvent {
    return this.events.sendEvent(module, { module, event: 'did_dismiss', data: {} });
  }
}
