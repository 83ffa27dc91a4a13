export type DateValue = string | number | Date | null;

export interface DateOptions {
  /**
   * "timestamp" (milliseconds since 1970), "unix" (seconds since 1970), "server-time" (seconds of a wall-clock time
   * written as if it were UTC) or a pattern such as "YYYY-MM-DD", read in the device's time zone.
   */
  format?: string;
  /** Such as "Europe/London": the date's local fields show the wall clock there. An unknown name is a RangeError. */
  timezone?: string;
}

type NameStyle = 'long' | 'short' | 'narrow';

export interface DateTypeOperations {
  /** Without a value the current time; `options` is a format (see `DateOptions`) or a record with one. */
  create(value?: DateValue, options?: string | DateOptions): Date;
  /** 0 to 11 for an English month name, short or long; otherwise -1. */
  getMonthByName(name: string): number;
  /** `month` counts from 0 and may run over into the neighbouring years; without a year the current one. */
  getDaysInMonth(month?: number, year?: number): number;
}

export interface DateOperations {
  /** Whole seconds since 1970. */
  getUnix(): number;
  /** Such as "2024-01-05 09:30". */
  toDefaultString(): string;
  clone(): Date;
  isValid(): boolean;
  getDaysInMonth(): number;
  /** In the device's language. */
  getMonthName(style?: NameStyle): string;
  /** In the device's language. */
  getDayName(style?: NameStyle): string;
  /** Date text as `Date.locale` writes it; the options go over the defaults field by field. */
  getFormatedDate(options?: Intl.DateTimeFormatOptions): string;
  /** Time of day as `Date.locale` writes it. */
  getFormatedTime(options?: Intl.DateTimeFormatOptions): string;
  /** Date and time of day as `Date.locale` writes them. */
  getFormatedValue(options?: Intl.DateTimeFormatOptions): string;
  /** By a pattern of the date library, such as "dddd, MMM DD". Names are English whatever the locale. */
  format(pattern: string): string;

  // These change the date itself and return it: work on a `clone` to keep the date. They count on the device's
  // calendar and clock, so midnight plus 600 minutes is 10:00 on every day, and 31 January plus a month is 3 March.
  addYears(count: number): Date;
  addMonths(count: number): Date;
  addDays(count: number): Date;
  addHours(count: number): Date;
  addMinutes(count: number): Date;
  removeYears(count: number): Date;
  removeMonths(count: number): Date;
  removeDays(count: number): Date;
  removeHours(count: number): Date;
  removeMinutes(count: number): Date;
}

declare global {
  interface DateConstructor extends DateTypeOperations {
    /** Locale of the date and time texts, in the form "en-GB"; without one the device's. */
    locale?: string;
  }
  interface Date extends DateOperations {}
}
