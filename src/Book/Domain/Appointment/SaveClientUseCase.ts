import {
  IBookRepositoryType,
  IClientRepositoryType,
  type Client,
  type IBookRepository,
  type IClientRepository,
} from '#/Book/Data/Appointment/types';
import { IBookPayloadRepositoryType, type IBookPayloadRepository } from '#/Book/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import { IEventsServiceType, type IEventsService, type ISaveClientUseCase } from './types';

@injectable({
  dependencies: [
    IClientRepositoryType,
    IBookPayloadRepositoryType,
    IEventsServiceType,
    ICoordinatorServiceType,
    IBookRepositoryType,
  ],
})
export class SaveClientUseCase implements ISaveClientUseCase {
  /** Whether the staff still looks at the customer's form, for which the use case was made. */
  private isFormOpen = true;

  constructor(
    private readonly clients: Pick<IClientRepository, 'createClient'>,
    private readonly payload: Pick<IBookPayloadRepository, 'getType'>,
    private readonly events: Pick<IEventsService, 'sendDidUpdateClientEvent'>,
    private readonly coordinator: Pick<ICoordinatorService, 'navigateToBookAppointmentWithoutReset'>,
    private readonly appointments: Pick<IBookRepository, 'getForm'>,
  ) {}

  onDestroy(): void {
    this.isFormOpen = false;
  }

  async execute(): Promise<Observable<Client>> {
    // Both may be others by the time of the answer.
    const type = this.payload.getType().value;
    const appointment = this.appointments.getForm();
    const client = await this.clients.createClient();
    if (type === 'customer' || type === 'new_customer') {
      await this.events.sendDidUpdateClientEvent(client.value);
      return client;
    }
    appointment.update({ client: client.value });
    if (this.isFormOpen) this.coordinator.navigateToBookAppointmentWithoutReset().catch(reportError);
    return client;
  }
}
