import { createDate } from './createDate';
import { dayjs } from './dateLibrary';
import { isEngineBehind } from './timeZone';
import type { DateOperations, DateTypeOperations } from './types';

const MONTHS = 'January February March April May June July August September October November December'.split(' ');

const dateTypeOperations: DateTypeOperations = {
  create: (value, options) => createDate(value, typeof options === 'string' ? { format: options } : options),
  getMonthByName: (name) => MONTHS.findIndex((month) => name === month || name === month.slice(0, 3)),
  // The day before the first of the next month.
  getDaysInMonth: (month = 0, year) => new Date(year || new Date().getFullYear(), month + 1, 0).getDate(),
};

const dateOperations: DateOperations & ThisType<Date> = {
  getUnix() {
    return Math.trunc(this.getTime() / 1000);
  },
  toDefaultString() {
    return this.format('YYYY-MM-DD HH:mm');
  },
  clone() {
    return new Date(this);
  },
  isValid() {
    return !Number.isNaN(this.getTime());
  },
  getDaysInMonth() {
    return dateTypeOperations.getDaysInMonth(this.getMonth(), this.getFullYear());
  },
  getMonthName(style = 'long') {
    return writeText(this, undefined, { month: style });
  },
  getDayName(style = 'long') {
    return writeText(this, undefined, { weekday: style });
  },
  getFormatedDate(options) {
    return writeInLocale(this, { day: 'numeric', month: 'short', year: 'numeric', ...options });
  },
  getFormatedTime(options) {
    return writeInLocale(this, { hour: 'numeric', minute: 'numeric', ...options });
  },
  getFormatedValue(options) {
    return this.getFormatedDate({ hour: 'numeric', minute: 'numeric', ...options });
  },
  format(pattern) {
    return dayjs(this).format(pattern);
  },

  addYears(count) {
    this.setFullYear(this.getFullYear() + count);
    return this;
  },
  addMonths(count) {
    this.setMonth(this.getMonth() + count);
    return this;
  },
  addDays(count) {
    this.setDate(this.getDate() + count);
    return this;
  },
  addHours(count) {
    this.setHours(this.getHours() + count);
    return this;
  },
  addMinutes(count) {
    this.setMinutes(this.getMinutes() + count);
    return this;
  },
  removeYears(count) {
    return this.addYears(-count);
  },
  removeMonths(count) {
    return this.addMonths(-count);
  },
  removeDays(count) {
    return this.addDays(-count);
  },
  removeHours(count) {
    return this.addHours(-count);
  },
  removeMinutes(count) {
    return this.addMinutes(-count);
  },
};

function writeInLocale(date: Date, options: Intl.DateTimeFormatOptions): string {
  if (Date.locale) {
    try {
      return writeText(date, Date.locale, options);
    } catch (error) {
      // The locale comes from the business's server.
      console.error(error);
    }
  }
  return writeText(date, undefined, options);
}

function writeText(date: Date, locale: string | undefined, options: Intl.DateTimeFormatOptions): string {
  if (!isEngineBehind()) return date.toLocaleString(locale, options);
  // The engine would write midnight of a calendar's day as the evening before. In this date the fields are those of UTC.
  const fields = new Date(date.getTime() - date.getTimezoneOffset() * 60_000);
  return fields.toLocaleString(locale, { ...options, timeZone: 'UTC' });
}

/** Gives the system's `Date` the operations above. Called once, before anything else of the core runs. */
export function installDates(): void {
  Object.assign(Date, dateTypeOperations);
  // Unlike plain assignment this keeps them out of `for ... in` over a date.
  for (const [name, value] of Object.entries(dateOperations)) {
    Object.defineProperty(Date.prototype, name, { value, configurable: true, writable: true });
  }
}
