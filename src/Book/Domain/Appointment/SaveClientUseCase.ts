import { IClientRepositoryType, type Client, type IClientRepository } from '#/Book/Data/Appointment/types';
import { IBookConfigurationRepositoryType, type IBookConfigurationRepository } from '#/Book/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import { tellWithoutForm } from './settleWarnings';
import { IEventsServiceType, type IEventsService, type ISaveClientUseCase } from './types';

@injectable({
  dependencies: [
    IClientRepositoryType,
    IEventsServiceType,
    ICoordinatorServiceType,
    IBookConfigurationRepositoryType,
    ICoreCoordinatorServiceType,
  ],
})
export class SaveClientUseCase implements ISaveClientUseCase {
  /** Whether the staff still looks at the customer's form, for which the use case was made. */
  private isFormOpen = true;

  constructor(
    private readonly clients: Pick<IClientRepository, 'createClient' | 'getAppointment'>,
    private readonly events: Pick<IEventsService, 'sendDidUpdateClientEvent'>,
    private readonly coordinator: Pick<ICoordinatorService, 'navigateToBookAppointmentWithoutReset'>,
    private readonly texts: Pick<IBookConfigurationRepository, 'getBookAppointmentLocalization'>,
    private readonly popUps: Pick<ICoreCoordinatorService, 'showPopUp' | 'hidePopUp'>,
  ) {}

  onDestroy(): void {
    this.isFormOpen = false;
  }

  execute(): Promise<Observable<Client>> {
    return tellWithoutForm(
      { texts: this.texts, coordinator: this.popUps },
      () => this.isFormOpen,
      () => this.save(),
    );
  }

  private async save(): Promise<Observable<Client>> {
    // Another form may be open by the time of the answer.
    const appointment = this.clients.getAppointment();
    const before = appointment?.value.client;
    const client = await this.clients.createClient();
    if (!appointment) {
      await this.events.sendDidUpdateClientEvent(client.value);
      return client;
    }
    // Who has left the form may have chosen another customer since.
    if (this.isFormOpen || appointment.value.client === before) appointment.update({ client: client.value });
    if (this.isFormOpen) this.coordinator.navigateToBookAppointmentWithoutReset().catch(reportError);
    return client;
  }
}
