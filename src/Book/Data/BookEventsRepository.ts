/*
 * Sends the events of the booking module and tells observers within the app about them. The public
 * senders go through `send`, which passes the event to the data source and then publishes what
 * came back on one shared observable.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { IEventsDataSourceType, type IEventsDataSource, type ModuleEvent } from '#/Core/Frame/Contracts/events';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { BookConfig } from '../BookConfig';
import type { IBookEventsRepository } from './types';

const { moduleName } = BookConfig;

@injectable({ type: 'singleton', dependencies: [IEventsDataSourceType] })
export class BookEventsRepository implements IBookEventsRepository {
  /**
   * Undefined until the first event; afterwards it holds the latest one.
   */
  private readonly events = new Observable<ModuleEvent | undefined>();

  constructor(private readonly dataSource: IEventsDataSource) {}

  sendSearchServicesEvent(data: Record<string, unknown>): ModuleEvent {
    return this.send('search_services', data);
  }

  sendDidUpdateAppointmentEvent(bookAppointment: object): ModuleEvent {
    return this.send('did_update_appointment', { isSuccessful: true, bookAppointment });
  }

  sendDidUpdateClientEvent(client: object): ModuleEvent {
    return this.send('did_update_client', { isSuccessful: true, client });
  }

  getEvents(): Observable<ModuleEvent | undefined> {
    return this.events;
  }

  private send(event: string, data: Record<string, unknown>): ModuleEvent {
    const sent = this.dataSource.sendEvent(moduleName, { module: moduleName, event, data });
    // Comes after the data source, so if sendEvent throws, observers hear nothing of that event.
    this.events.next(sent);
    return sent;
  }
}
