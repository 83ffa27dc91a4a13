import type {
  AppointmentLimits,
  BookAppointment,
  CalendarEvent,
  Client,
  Contractor,
  DurationOption,
  RecurringOption,
  TimeOption,
  Unit,
} from '#/Book/Data/Appointment/types';
import type { SearchPage } from '#/Book/Data/types';
import type { BookableService, Id } from '#/Book/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { ModuleEvent } from '#/Core/Frame/Contracts/events';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// What the staff's editor of appointments asks for. Customers never see it.

/** A field that is absent is not shown. */
export type BookAppointmentInputs = Partial<
  Record<
    'service' | 'price' | 'duration' | 'recurring_option' | 'date' | 'from' | 'to' | 'client' | 'comment' | 'unit',
    { disabled?: boolean }
  >
>;

export interface IGetBookAppointmentUseCase {
  execute(): Observable<BookAppointment>;
}

export const IGetBookAppointmentUseCaseType: Token<IGetBookAppointmentUseCase> = {
  description: 'IGetBookAppointmentUseCase',
};

export interface IUpdateBookAppointmentUseCase {
  /** Keeps start, end and duration consistent with one another. */
  execute(patch: Partial<BookAppointment>): Observable<BookAppointment>;
}

export const IUpdateBookAppointmentUseCaseType: Token<IUpdateBookAppointmentUseCase> = {
  description: 'IUpdateBookAppointmentUseCase',
};

export interface IGetBookAppointmentInputsUseCase {
  /**
   * Which fields the open appointment has, and which of them can be changed. They stay while it is edited and saved, and
   * are made anew when another one takes its place, such as that of a job, which comes after the editor has opened.
   */
  execute(): Observable<BookAppointmentInputs>;
}

export const IGetBookAppointmentInputsUseCaseType: Token<IGetBookAppointmentInputsUseCase> = {
  description: 'IGetBookAppointmentInputsUseCase',
};

export interface IGetDurationOptionsUseCase {
  execute(): Observable<DurationOption[]>;
}

export const IGetDurationOptionsUseCaseType: Token<IGetDurationOptionsUseCase> = {
  description: 'IGetDurationOptionsUseCase',
};

export interface IGetTimeOptionsUseCase {
  /** When an appointment may begin, or else when it may end. */
  execute(kind?: 'from' | 'to'): Observable<TimeOption[]>;
}

export const IGetTimeOptionsUseCaseType: Token<IGetTimeOptionsUseCase> = { description: 'IGetTimeOptionsUseCase' };

export interface IGetRecurringOptionsUseCase {
  execute(): Observable<RecurringOption[]>;
}

export const IGetRecurringOptionsUseCaseType: Token<IGetRecurringOptionsUseCase> = {
  description: 'IGetRecurringOptionsUseCase',
};

export interface IGetCurrencyCodeUseCase {
  execute(): Observable<string | undefined>;
}

export const IGetCurrencyCodeUseCaseType: Token<IGetCurrencyCodeUseCase> = { description: 'IGetCurrencyCodeUseCase' };

export interface IGetDialingCodeUseCase {
  /** A country such as "gb", empty without one. */
  execute(): Observable<string>;
}

export const IGetDialingCodeUseCaseType: Token<IGetDialingCodeUseCase> = { description: 'IGetDialingCodeUseCase' };

export interface ISetDurationStepUseCase {
  /** All times and durations are multiples of the step. */
  execute(seconds: number): void;
}

export const ISetDurationStepUseCaseType: Token<ISetDurationStepUseCase> = { description: 'ISetDurationStepUseCase' };

export interface ISaveBookAppointmentUseCase {
  /** Completes once the staff has answered what the server warns of. */
  execute(): Promise<Observable<BookAppointment>>;
}

export const ISaveBookAppointmentUseCaseType: Token<ISaveBookAppointmentUseCase> = {
  description: 'ISaveBookAppointmentUseCase',
};

export interface IUpdateCalendarEventUseCase {
  /** Changes an appointment that the editor does not show. */
  execute(id: Id, patch: Record<string, unknown>): Promise<Partial<CalendarEvent>>;
}

export const IUpdateCalendarEventUseCaseType: Token<IUpdateCalendarEventUseCase> = {
  description: 'IUpdateCalendarEventUseCase',
};

/** What a host knows of the appointment that it opens. All may be absent. */
export interface BookAppointmentParams extends AppointmentLimits {
  /** Absent for a new one. */
  id?: Id;
  /** The server's code for its kind. */
  type?: number;
  date?: Date;
  /** In seconds after midnight. An end before the start is one on the next day. */
  from?: number;
  to?: number;
  /** Present when it is repeated already, with what the staff reads of that. */
  plan_id?: unknown;
  recurring_title?: string;
  /** Of a new one, as its service, the only one that there is when absent. */
  unit?: Unit;
  contractor?: Contractor;
  comment?: string;
  disabled_reschedule?: boolean;
}

export interface INavigateToBookAppointmentUseCase {
  /** Opens the editor, in a navigator that has the module's screens. */
  execute(appointment?: BookAppointmentParams): Promise<unknown>;
}

export const INavigateToBookAppointmentUseCaseType: Token<INavigateToBookAppointmentUseCase> = {
  description: 'INavigateToBookAppointmentUseCase',
};

export interface INavigateToNewCustomerUseCase {
  /** The same for a customer whom the host waits for. */
  execute(): Promise<unknown>;
}

export const INavigateToNewCustomerUseCaseType: Token<INavigateToNewCustomerUseCase> = {
  description: 'INavigateToNewCustomerUseCase',
};

/** Tells the host what the staff has saved. */
export interface IEventsService {
  sendDidUpdateAppointmentEvent(appointment: BookAppointment): Promise<ModuleEvent>;
  sendDidUpdateClientEvent(client: Client): Promise<ModuleEvent>;
}

export const IEventsServiceType: Token<IEventsService> = { description: 'IEventsService' };

export interface IGetClientDetailsUseCase {
  execute(): Observable<Client>;
}

export const IGetClientDetailsUseCaseType: Token<IGetClientDetailsUseCase> = {
  description: 'IGetClientDetailsUseCase',
};

export interface IUpdateClientDetailsUseCase {
  execute(patch: Partial<Client>): Observable<Client>;
}

export const IUpdateClientDetailsUseCaseType: Token<IUpdateClientDetailsUseCase> = {
  description: 'IUpdateClientDetailsUseCase',
};

export interface ISaveClientUseCase {
  /** Gives the saved customer to the appointment, or to the host that has asked for one. */
  execute(): Promise<Observable<Client>>;
}

export const ISaveClientUseCaseType: Token<ISaveClientUseCase> = { description: 'ISaveClientUseCase' };

export interface IGetClientsUseCase {
  execute(name: string, page: number): Promise<SearchPage<Client>>;
}

export const IGetClientsUseCaseType: Token<IGetClientsUseCase> = { description: 'IGetClientsUseCase' };

export interface IGetUnitsUseCase {
  execute(phrase: string, page: number, contractor?: Contractor): Promise<SearchPage<Unit>>;
}

export const IGetUnitsUseCaseType: Token<IGetUnitsUseCase> = { description: 'IGetUnitsUseCase' };

export interface IGetServicesUseCase {
  execute(phrase: string, page: number): Promise<SearchPage<BookableService>>;
}

export const IGetServicesUseCaseType: Token<IGetServicesUseCase> = { description: 'IGetServicesUseCase' };
