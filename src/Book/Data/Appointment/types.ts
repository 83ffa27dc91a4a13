import type { SearchPage } from '#/Book/Data/types';
import type { BookableService, Id } from '#/Book/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import type { APIResponse } from '#/Core/Frame/Contracts/server';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// What the staff chooses from for an appointment. Times are minutes after midnight, durations are minutes.

export interface TimeOption {
  id: number;
  title: string;
}

export type DurationOption = TimeOption;

/** A limit of 0 is none. */
export interface DurationScale {
  min?: number;
  max?: number;
}

export interface RecurringOption {
  id: string;
  title: string;
}

/** What limits an appointment, and how often it can be repeated. */
export interface AppointmentLimits {
  /** Some have a shortest and a longest duration. */
  service?: BookableService;
  /** The only minutes of the day at which it may begin. */
  available_timeslots?: readonly number[];
  recurring_options?: readonly RecurringOption[];
}

/** A single appointment. */
export const NotRepeatRecurringOptionID = 'not_repeat_recurring_option';
/** The option of an appointment whose plan exists already. */
export const RepeatRecurringOptionID = 'repeat_recurring_option';

export type AppointmentTexts = LocalizationTexts & { warning: string; warning_error: string };

/** The lists of the appointment editor. Their `Observable`s go on to change. */
export interface IAppointmentOptions {
  /** Makes all lists anew for an appointment that opens. Of the last one only the step stays, which the host sets. */
  beginAppointment(limits?: AppointmentLimits): void;
  /** Minutes that divide a day: all times and durations are multiples of them. */
  setDurationStep(minutes: number): void;
  /** Holds from the next change of the lists on. */
  setDurationsScale(scale: DurationScale): DurationScale;
  /** Makes the lists anew, for the whole day. */
  refreshOptions(): void;
  /** Leaves the times at which an appointment may begin, and the end of the last one; without them the whole day. */
  setAvailableTimeslots(times?: readonly number[]): Observable<TimeOption[]>;
  getTimeOptions(): Observable<TimeOption[]>;
  /** When an appointment may begin. */
  getFromTimeOptions(): Observable<TimeOption[]>;
  /** When one may end. */
  getToTimeOptions(): Observable<TimeOption[]>;
  getDurationOptions(): Observable<DurationOption[]>;
  getMinDuration(): number;
  getDefaultMinDuration(): number;
  getMaxDuration(): number;
  /** Tells which durations there are; empty when there is no limit. */
  getDurationMessage(): string;
  getRecurringOptions(): Observable<RecurringOption[]>;
  /** After the single appointment, which is always there. */
  setRecurringOptions(options?: readonly RecurringOption[]): Observable<RecurringOption[]>;
  getRepeatRecurringOption(title?: string): RecurringOption;
  getNotRepeatRecurringOption(): RecurringOption;
  getBookAppointmentLocalization(): AppointmentTexts;
  getCurrencyCode(): Observable<string | undefined>;
  getDialingCode(): Observable<string>;
}

/** A customer, as the staff sees and enters them. What else the server has sent travels along. */
export interface Client {
  /** Absent until the server knows them. */
  id?: Id;
  name?: string;
  first_name?: string;
  last_name?: string;
  /** The form writes it with its "+", the server without. */
  phone?: string;
  email?: string;
  address?: string;
  city?: string;
  postcode?: string;
  [key: string]: unknown;
}

/** A professional who performs services. */
export interface Unit {
  id: Id;
  name: string;
  title?: string;
  description?: string;
  keywords?: string[];
}

export interface Contractor {
  id: Id;
}

/** What the editor's form holds. */
export interface BookAppointment {
  /** Absent until the server has saved it. */
  id?: Id;
  /** The server's code for its kind. */
  type?: number;
  service?: BookableService;
  /** Empty without one; a number when the server or the host has given it. */
  price?: string | number;
  duration?: DurationOption;
  from?: TimeOption;
  to?: TimeOption;
  /** The day alone counts. */
  date?: Date;
  client?: Client;
  unit?: Unit;
  /** For the customer to read. */
  comment?: string;
  recurring_option?: RecurringOption;
  /** Whose units alone can be chosen. */
  contractor?: Contractor;
  /** Neither day nor time can be changed. */
  disabled_reschedule?: boolean;
  /** Tells which durations there are. */
  duration_message?: string;
  /** What a button of a server's warning adds to the next request. */
  [key: string]: unknown;
}

/** An appointment as the server sends it. */
export interface CalendarEvent {
  id: Id;
  type: number;
  service?: BookableService;
  price?: string | number;
  /** Local, as "2027-01-31 09:30". */
  time_from: string;
  time_to: string;
  /** In seconds. */
  duration?: number;
  client?: Client;
  comment?: string;
  unit?: Unit;
}

/** What the server wants the staff to decide, or to know, about a save. */
export interface CalendarEventWarning {
  message?: string;
  payload: {
    type: 'alert' | 'confirm';
    title?: string;
    buttons?: {
      /** "submit" saves again, "dismiss" gives up. */
      action: string;
      title: string;
      /** `params` go with the next request. */
      payload?: { params?: Record<string, unknown> };
    }[];
  };
  /** What has been saved all the same. */
  data?: Partial<CalendarEvent>;
}

/** The appointment that the staff edits, and what the server says of it. */
export interface IBookRepository {
  /** The open form itself: it stays the one that it is when another appointment is opened (`OpenForm`). */
  getForm(): Observable<BookAppointment>;
  /** What the open form holds, for views that follow one after the other. */
  getBookAppointment(): Observable<BookAppointment>;
  /** For an appointment that takes a while to open: tells whether no other one has been asked for since. */
  createOpeningCheck(): () => boolean;
  /** Opens another form, which is empty but for what it is given. */
  setNewBookAppointment(appointment?: BookAppointment): Observable<BookAppointment>;
  /** Changes the open form. */
  updateBookAppointment(patch: Partial<BookAppointment>): Observable<BookAppointment>;
  getCalendarEvent(jobId: Id): Promise<CalendarEvent>;
  /** Opens another form with what the event holds. */
  setCalendarEventAsBookAppointment(event: CalendarEvent): Promise<Observable<BookAppointment>>;
  /**
   * Saves the open form or the given one, which gets its id with the answer. `params` go with this request alone. Fails with
   * a `SaveWarning` when the staff has to decide something, and before the request when a new day lacks its time.
   */
  saveBookAppointment(
    form?: Observable<BookAppointment>,
    params?: Record<string, unknown>,
  ): Promise<Observable<BookAppointment>>;
  /** Sends the event as it is. The open form or the given one gets the id that the server answers. Fails as above. */
  saveCalendarEvent(
    event: Record<string, unknown>,
    form?: Observable<BookAppointment>,
  ): Promise<Observable<BookAppointment>>;
  /** Changes an appointment without a form. Fails as above. */
  updateCalendarEvent(id: Id, patch: Record<string, unknown>): Promise<Partial<CalendarEvent>>;
  /** What the staff has to decide or to know; other warnings only tell something. */
  getWarning(answer: APIResponse<Partial<CalendarEvent>>): CalendarEventWarning | undefined;
}

export const IBookRepositoryType: Token<IBookRepository> = { description: 'IBookRepository' };

/** Makes customers known to the server, and finds them. */
export interface IClientRepository {
  /** Opens an empty form. Its customer is for the appointment that `getAppointment` answers with, and else for the host. */
  setNewClientDetails(getAppointment?: () => Observable<BookAppointment>): Observable<Client>;
  /** Opens the form of a customer for the host. */
  setClientDetails(client: Client): Observable<Client>;
  /** The appointment that waits for the customer of the open form. */
  getAppointment(): Observable<BookAppointment> | undefined;
  updateClientDetails(patch: Partial<Client>): Observable<Client>;
  getClientDetails(): Observable<Client>;
  createClient(): Promise<Observable<Client>>;
  getClients(name: string, page: number): Promise<SearchPage<Client>>;
}

export const IClientRepositoryType: Token<IClientRepository> = { description: 'IClientRepository' };

export interface IUnitsRepository {
  getUnits(phrase: string, page: number, contractor?: Contractor): Promise<SearchPage<Unit>>;
}

export const IUnitsRepositoryType: Token<IUnitsRepository> = { description: 'IUnitsRepository' };
