import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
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

/** A single appointment. */
export const NotRepeatRecurringOptionID = 'not_repeat_recurring_option';
/** One of a plan that exists already. */
export const RepeatRecurringOptionID = 'repeat_recurring_option';

export type AppointmentTexts = LocalizationTexts & { warning: string; warning_error: string };

/** The lists of the appointment editor. Their `Observable`s go on to change. */
export interface IAppointmentOptions {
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
