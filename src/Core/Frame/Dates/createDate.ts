import { dayjs } from './dateLibrary';
import type { DateOptions, DateValue } from './types';

/** Without a value the current time. What cannot be read, null too, gives an invalid date. */
export function createDate(value?: DateValue, options: DateOptions = {}): Date {
  const { format, timezone } = options;
  // A wall-clock time is the same in every zone.
  if (format === 'server-time') return showUtcFields(new Date(toNumber(value) * 1000));
  const date = parse(value, format);
  return timezone ? showTimezone(date, timezone) : date;
}

function parse(value?: DateValue, format?: string): Date {
  if (!format) return dayjs(value).toDate();
  if (format === 'timestamp') return new Date(toNumber(value));
  if (format === 'unix') return new Date(toNumber(value) * 1000);
  return dayjs(value, format).toDate();
}

/** Not simply `Number`, for which a missing value is 0: it would become a date in 1970. */
const toNumber = (value?: DateValue): number => (value === null || value === '' ? Number.NaN : Number(value));

/** The date whose fields on this device are the UTC fields of `date`. */
function showUtcFields(date: Date): Date {
  return new Date(
    date.getUTCFullYear(),
    date.getUTCMonth(),
    date.getUTCDate(),
    date.getUTCHours(),
    date.getUTCMinutes(),
    date.getUTCSeconds(),
    date.getUTCMilliseconds(),
  );
}

function showTimezone(date: Date, timezone: string): Date {
  return showUtcFields(new Date(date.getTime() - getTimezoneOffset(timezone, date) * 60_000));
}

/**
 * Minutes between UTC and the zone at that time, negative east of Greenwich, as the device's own offset counts.
 * Put together from the formatter's single fields: the phone's engine cannot read back a date text it has written,
 * on which the conversion of the date library relies.
 */
export function getTimezoneOffset(timeZone: string, date = new Date()): number {
  const time = date.getTime();
  if (Number.isNaN(time)) return Number.NaN;
  const parts = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hour12: false,
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  }).formatToParts(date);
  const field = (type: Intl.DateTimeFormatPartTypes) => Number(parts.find((part) => part.type === type)?.value);
  const wallClock = Date.UTC(
    field('year'),
    field('month') - 1,
    field('day'),
    // Some engines write midnight as 24.
    field('hour') % 24,
    field('minute'),
    field('second'),
  );
  return (Math.floor(time / 1000) * 1000 - wallClock) / 60_000;
}
