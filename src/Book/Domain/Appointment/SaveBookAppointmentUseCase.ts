import { pickFields } from '#/Book/Data/Appointment/calendarEvents';
import { saveOnce } from '#/Book/Data/Appointment/saveOnce';
import { IBookRepositoryType, type BookAppointment, type IBookRepository } from '#/Book/Data/Appointment/types';
import { IBookConfigurationRepositoryType, type IBookConfigurationRepository } from '#/Book/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { settleWarnings, tellWithoutForm, type WarningTools } from './settleWarnings';
import { IEventsServiceType, type IEventsService, type ISaveBookAppointmentUseCase } from './types';

@injectable({
  dependencies: [
    IBookRepositoryType,
    IBookConfigurationRepositoryType,
    IEventsServiceType,
    ICoordinatorServiceType,
    IAuthRepositoryType,
  ],
})
export class SaveBookAppointmentUseCase implements ISaveBookAppointmentUseCase {
  private readonly tools: WarningTools;
  /** Whether the staff still looks at the editor, for which the use case was made. */
  private isEditorOpen = true;

  constructor(
    private readonly repository: Pick<IBookRepository, 'getForm' | 'saveBookAppointment'>,
    texts: Pick<IBookConfigurationRepository, 'getBookAppointmentLocalization'>,
    private readonly events: Pick<IEventsService, 'sendDidUpdateAppointmentEvent'>,
    coordinator: Pick<ICoordinatorService, 'showPopUp' | 'hidePopUp'>,
    session: Pick<IAuthRepository, 'createSessionCheck'>,
  ) {
    this.tools = { texts, coordinator, session };
  }

  onDestroy(): void {
    this.isEditorOpen = false;
  }

  execute(): Promise<Observable<BookAppointment>> {
    // Another appointment may be open by the time of an answer.
    const form = this.repository.getForm();
    const isFormOpen = () => this.isEditorOpen && form === this.repository.getForm();
    const tellHost = async () => {
      await this.events.sendDidUpdateAppointmentEvent(form.value);
      return form;
    };
    return saveOnce(form, () =>
      tellWithoutForm(this.tools, isFormOpen, () =>
        settleWarnings(this.tools, {
          send: async (params) => {
            await this.repository.saveBookAppointment(form, params);
            return tellHost();
          },
          onPress: (params) => void form.update(pickFields(params)),
          // The server has saved it all the same, or only asked.
          accept: ({ data }) => (data?.id ? tellHost() : form),
        }),
      ),
    );
  }
}
