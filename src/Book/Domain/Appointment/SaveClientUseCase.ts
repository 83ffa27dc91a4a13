import { IClientRepositoryType, type Client, type IClientRepository } from '#/Book/Data/Appointment/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import { IEventsServiceType, type IEventsService, type ISaveClientUseCase } from './types';

@injectable({ dependencies: [IClientRepositoryType, IEventsServiceType, ICoordinatorServiceType] })
export class SaveClientUseCase implements ISaveClientUseCase {
  /** Whether the staff still looks at the customer's form, for which the use case was made. */
  private isFormOpen = true;

  constructor(
    private readonly clients: Pick<IClientRepository, 'createClient' | 'getAppointment'>,
    private readonly events: Pick<IEventsService, 'sendDidUpdateClientEvent'>,
    private readonly coordinator: Pick<ICoordinatorService, 'navigateToBookAppointmentWithoutReset'>,
  ) {}

  onDestroy(): void {
    this.isFormOpen = false;
  }

  async execute(): Promise<Observable<Client>> {
    // Another form may be open by the time of the answer.
    const appointment = this.clients.getAppointment();
    const client = await this.clients.createClient();
    if (!appointment) {
      await this.events.sendDidUpdateClientEvent(client.value);
      return client;
    }
    appointment.update({ client: client.value });
    if (this.isFormOpen) this.coordinator.navigateToBookAppointmentWithoutReset().catch(reportError);
    return client;
  }
}
