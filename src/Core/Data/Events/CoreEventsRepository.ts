import { injectable } from '#/Core/Frame/Container/injectable';
import { IEventsDataSourceType, type IEventsDataSource, type ModuleEvent } from '#/Core/Frame/Contracts/events';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import type { ICoreEventsRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IEventsDataSourceType] })
export class CoreEventsRepository implements ICoreEventsRepository {
  private readonly updatePayloadEvent = new Observable<ModuleEvent>();

  constructor(private readonly events: IEventsDataSource) {
    events.getExternalEvent().observe(this, (event) => {
      if (event?.event === 'update_payload') this.updatePayloadEvent.next(event);
    });
  }

  getUpdatePayloadEvent(): Observable<ModuleEvent | undefined> {
    return this.updatePayloadEvent;
  }

  getDidUpdateSid(): Observable<ModuleEvent | undefined> {
    return this.events.getEvent(CoreConfig.moduleName, 'did_update_sid');
  }

  sendDidDismiss(moduleName: string = CoreConfig.moduleName, data?: Record<string, unknown>): ModuleEvent {
    return this.events.sendEvent(moduleName, {
      module: moduleName,
      event: 'did_dismiss',
      data: { isSuccessful: true, ...data },
    });
  }
}
