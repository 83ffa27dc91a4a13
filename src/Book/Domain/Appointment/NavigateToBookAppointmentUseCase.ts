import { findTimes } from '#/Book/Data/Appointment/calendarEvents';
import { DAY } from '#/Book/Data/Appointment/timeLists';
import {
  IBookRepositoryType,
  IUnitsRepositoryType,
  type BookAppointment,
  type IBookRepository,
  type IUnitsRepository,
  type Unit,
} from '#/Book/Data/Appointment/types';
import {
  IBookConfigurationRepositoryType,
  IBookPayloadRepositoryType,
  IServicesRepositoryType,
  type IBookConfigurationRepository,
  type IBookPayloadRepository,
  type IServicesRepository,
} from '#/Book/Data/types';
import type { BookableService } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import type { BookAppointmentParams, INavigateToBookAppointmentUseCase } from './types';

@injectable({
  dependencies: [
    IBookPayloadRepositoryType,
    IBookConfigurationRepositoryType,
    IServicesRepositoryType,
    IUnitsRepositoryType,
    IBookRepositoryType,
    ICoordinatorServiceType,
  ],
})
export class NavigateToBookAppointmentUseCase implements INavigateToBookAppointmentUseCase {
  constructor(
    private readonly payload: Pick<IBookPayloadRepository, 'getService'>,
    private readonly options: IBookConfigurationRepository,
    private readonly services: Pick<IServicesRepository, 'getServices'>,
    private readonly units: IUnitsRepository,
    private readonly appointments: Pick<IBookRepository, 'createOpeningCheck'>,
    private readonly coordinatorService: Pick<ICoordinatorService, 'navigateToBookAppointment'>,
  ) {}

  async execute(params: BookAppointmentParams = {}): Promise<unknown> {
    const isLast = this.appointments.createOpeningCheck();
    // What is saved already is never guessed: the next save would change it.
    const [service, unit] = params.id
      ? [params.service, params.unit]
      : await Promise.all([this.getService(params), this.getUnit(params)]);
    if (!isLast()) return undefined;
    this.options.beginAppointment({ ...params, service });
    const { id, type, date, comment, contractor, disabled_reschedule, plan_id, recurring_title } = params;
    return this.coordinatorService.navigateToBookAppointment({
      id,
      type,
      date,
      ...this.getTimes(params),
      service,
      unit,
      comment,
      contractor,
      disabled_reschedule,
      recurring_option: plan_id
        ? this.options.getRepeatRecurringOption(recurring_title)
        : this.options.getNotRepeatRecurringOption(),
      duration_message: this.options.getDurationMessage(),
    });
  }

  private getTimes({ id, from: begin, to }: BookAppointmentParams): Partial<BookAppointment> {
    // A saved one whose start is not told has some start, and need not be at midnight.
    if ((!begin && !to) || (id && begin === undefined)) return {};
    const from = begin ?? 0;
    const start = from / 60;
    // For a new appointment 0 means that the host knows no end, and for a saved one it is midnight.
    const end = to || (id && to === 0) ? to / 60 + (to < from ? DAY : 0) : NaN;
    return findTimes(this.options, start, end, end - start, !!id);
  }

  private async getService({ service }: BookAppointmentParams): Promise<BookableService | undefined> {
    const known = service ?? this.payload.getService().value;
    if (known) return known;
    try {
      const { values } = await this.services.getServices('', 1);
      return values.length === 1 ? values[0] : undefined;
    } catch (error) {
      // The staff can still look for one.
      console.warn('The services could not be loaded', error);
      return undefined;
    }
  }

  private async getUnit({ unit, contractor }: BookAppointmentParams): Promise<Unit | undefined> {
    if (unit) return unit;
    const { values } = await this.units.getUnits('', 0, contractor);
    return values.length === 1 ? values[0] : undefined;
  }
}
