import { IBookRepositoryType, type CalendarEvent, type IBookRepository } from '#/Book/Data/Appointment/types';
import { IBookConfigurationRepositoryType, type IBookConfigurationRepository } from '#/Book/Data/types';
import type { Id } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { settleWarnings, type WarningTools } from './settleWarnings';
import type { IUpdateCalendarEventUseCase } from './types';

@injectable({
  dependencies: [IBookRepositoryType, IBookConfigurationRepositoryType, ICoordinatorServiceType, IAuthRepositoryType],
})
export class UpdateCalendarEventUseCase implements IUpdateCalendarEventUseCase {
  private readonly tools: WarningTools;

  constructor(
    private readonly repository: Pick<IBookRepository, 'updateCalendarEvent'>,
    texts: Pick<IBookConfigurationRepository, 'getBookAppointmentLocalization'>,
    coordinator: Pick<ICoordinatorService, 'showPopUp' | 'hidePopUp'>,
    session: Pick<IAuthRepository, 'createSessionCheck'>,
  ) {
    this.tools = { texts, coordinator, session };
  }

  execute(id: Id, patch: Record<string, unknown>): Promise<Partial<CalendarEvent>> {
    return settleWarnings(this.tools, {
      send: (params) => this.repository.updateCalendarEvent(id, { ...patch, ...params }),
      accept: ({ data }) => data ?? {},
    });
  }
}
