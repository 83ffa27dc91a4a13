import type { Id } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAPIHTTPDataSourceType, type APIResponse, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IBookConfigurationRepositoryType } from '../types';
import { isMovedByHalf, readCalendarEvent, writeCalendarEvent } from './calendarEvents';
import { identify, OpenForm } from './OpenForm';
import { SaveWarning } from './SaveWarning';
import type {
  BookAppointment,
  CalendarEvent,
  CalendarEventWarning,
  IAppointmentOptions,
  IBookRepository,
} from './types';

const EMPTY: BookAppointment = { price: '', comment: '' };

@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, IBookConfigurationRepositoryType, IAuthRepositoryType],
})
export class BookRepository implements IBookRepository {
  private readonly appointment = new OpenForm<BookAppointment>(EMPTY);
  /**
   * What the server may hold of each form: as it was opened or saved last, and as it has been sent since. An answer that gets
   * lost does not tell.
   */
  private readonly known = new WeakMap<object, readonly [BookAppointment, ...BookAppointment[]]>();
  private latestOpening = {};

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly options: IAppointmentOptions,
    session: IAuthRepository,
  ) {
    // Who signs in only now goes on with what they have typed.
    session.onSessionChange(this, (hasEnded) => {
      if (hasEnded) this.setNewBookAppointment();
    });
  }

  getForm(): Observable<BookAppointment> {
    return this.appointment.form;
  }

  getBookAppointment(): Observable<BookAppointment> {
    return this.appointment.shown;
  }

  createOpeningCheck(): () => boolean {
    const opening = (this.latestOpening = {});
    return () => opening === this.latestOpening;
  }

  setNewBookAppointment(appointment?: BookAppointment): Observable<BookAppointment> {
    this.latestOpening = {};
    // The lists of one that a host describes have begun before: its times are taken from them.
    if (!appointment) this.options.beginAppointment();
    return this.open({ ...EMPTY, ...appointment });
  }

  updateBookAppointment(patch: Partial<BookAppointment>): Observable<BookAppointment> {
    this.appointment.form.update(patch);
    return this.appointment.shown;
  }

  async getCalendarEvent(jobId: Id): Promise<CalendarEvent> {
    const { data } = await this.api.get<CalendarEvent>({
      path: serverPath`jobs/${jobId}/calendar_event`,
      params: { expand: ['all.all.all.all'], return: 'object' },
    });
    if (!data) throw new Error('Calendar event is not found!');
    return data;
  }

  async setCalendarEventAsBookAppointment(event: CalendarEvent): Promise<Observable<BookAppointment>> {
    this.options.beginAppointment({ service: event.service });
    return this.open(readCalendarEvent(event, this.options));
  }

  async saveBookAppointment(
    form = this.getForm(),
    params?: Record<string, unknown>,
  ): Promise<Observable<BookAppointment>> {
    const { value } = form;
    const known = this.known.get(form) ?? [EMPTY];
    if (isMovedByHalf(value, known[0])) {
      const { choose_time } = this.options.getBookAppointmentLocalization();
      throw new Error(choose_time || 'Please choose both the day and the time.');
    }
    this.known.set(form, [...known, value]);
    return this.saveCalendarEvent(writeCalendarEvent(value, known, { ...params, ...identify(form) }), form);
  }

  async saveCalendarEvent(event: Record<string, unknown>, form = this.getForm()): Promise<Observable<BookAppointment>> {
    const { value } = form;
    const answer = await this.send(event);
    // Without an id the server has saved nothing: the form stays that of the appointment that it was.
    if (answer.data?.id) {
      this.known.set(form, [value]);
      form.update({ id: answer.data.id });
    }
    this.expectNoWarning(answer);
    return form;
  }

  async updateCalendarEvent(id: Id, patch: Record<string, unknown>): Promise<Partial<CalendarEvent>> {
    const event = { id, ...patch };
    const answer = await this.send(event);
    this.expectNoWarning(answer);
    return answer.data ?? event;
  }

  getWarning({ warning, data }: APIResponse<Partial<CalendarEvent>>): CalendarEventWarning | undefined {
    const [first] = warning ?? [];
    const type = first?.payload?.type;
    return type === 'alert' || type === 'confirm' ? ({ ...first, data } as CalendarEventWarning) : undefined;
  }

  private open(appointment: BookAppointment): Observable<BookAppointment> {
    const shown = this.appointment.open(appointment);
    this.known.set(this.getForm(), [appointment]);
    return shown;
  }

  private send(data: Record<string, unknown>): Promise<APIResponse<Partial<CalendarEvent>>> {
    return this.api.post({ path: 'save_calendar_event', data });
  }

  private expectNoWarning(answer: APIResponse<Partial<CalendarEvent>>): void {
    const warning = this.getWarning(answer);
    if (warning) throw new SaveWarning(warning);
  }
}
