/*
 * Has the repository make the event for a changed appointment or client, then passes that event to
 * the host's use case if there is one. Both public methods end in tellHost, so the host is told in
 * the same way for either.
 */
import type { BookAppointment, Client } from '#/Book/Data/Appointment/types';
import { IBookEventsRepositoryType, type IBookEventsRepository } from '#/Book/Data/types';
import { IOnDidUpdateUseCaseType, type IOnDidUpdateUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ModuleEvent } from '#/Core/Frame/Contracts/events';
import { runOnBackground } from '#/Core/Frame/Timing/runOnBackground';
import type { IEventsService } from './types';

/** No singleton: each host that creates the module can name another one to be told. */
@injectable({ dependencies: [IBookEventsRepositoryType, IOnDidUpdateUseCaseType] })
export class EventsService implements IEventsService {
  constructor(
    private readonly repository: Pick<
      IBookEventsRepository,
      'sendDidUpdateAppointmentEvent' | 'sendDidUpdateClientEvent'
    >,
    private readonly onDidUpdate?: IOnDidUpdateUseCase,
  ) {}

  sendDidUpdateAppointmentEvent(appointment: BookAppointment): Promise<ModuleEvent> {
    return this.tellHost(this.repository.sendDidUpdateAppointmentEvent(appointment));
  }

  sendDidUpdateClientEvent(client: Client): Promise<ModuleEvent> {
    return this.tellHost(this.repository.sendDidUpdateClientEvent(client));
  }

  /**
   * Resolves with the event it was given, whether or not there is anyone to tell. With a host,
   * that comes after the wait for the background run.
   */
  private async tellHost(event: ModuleEvent): Promise<ModuleEvent> {
    // A local constant, because the check below would not hold for a property inside the callback.
    const { onDidUpdate } = this;
    if (onDidUpdate) await runOnBackground(() => onDidUpdate.execute(event));
    return event;
  }
}
