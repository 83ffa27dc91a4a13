import type { Id } from '#/Book/types';
import { createDate } from '#/Core/Frame/Dates/createDate';
import { createDuration, createTime, DAY } from './timeLists';
import {
  NotRepeatRecurringOptionID,
  RepeatRecurringOptionID,
  type BookAppointment,
  type CalendarEvent,
  type IAppointmentOptions,
  type TimeOption,
} from './types';

// An appointment is a form here and an event on the server. An event's times are those of the studio's clock. They never
// become a moment on this device, whose own clock may pass over an hour that the studio has.

type Times = Pick<BookAppointment, 'from' | 'to' | 'duration'>;

export function readCalendarEvent(event: CalendarEvent, options: IAppointmentOptions): BookAppointment {
  const { id, service, price, type, client, comment, unit } = event;
  const start = readTime(event.time_from);
  const midnight = Math.floor(start / DAY) * DAY;
  const from = start - midnight;
  const end = readTime(event.time_to) - midnight;
  const duration = event.duration ? event.duration / 60 : end - from;
  return {
    id,
    service,
    price,
    type,
    date: Number.isNaN(start) ? undefined : createDate(midnight * 60, { format: 'server-time' }),
    ...findTimes(options, from, Number.isNaN(end) ? from + duration : end, duration, true),
    client,
    comment,
    unit,
  };
}

/**
 * In minutes, `to` counted from the same midnight as `from`. With `isSaved` those that are on no list become options of their
 * own, such as ten past nine: the form would lose them, and its next save would move the appointment.
 */
export function findTimes(
  options: IAppointmentOptions,
  from: number,
  to: number,
  duration: number,
  isSaved: boolean,
): Times {
  const find = (list: readonly TimeOption[], value: number, create: (id: number) => TimeOption) =>
    list.find(({ id }) => id === value) ?? (isSaved && !Number.isNaN(value) ? create(value) : undefined);
  return {
    from: find(options.getFromTimeOptions().value, from, createTime),
    to: find(options.getToTimeOptions().value, to, createTime),
    duration: duration > 0 ? find(options.getDurationOptions().value, duration, createDuration) : undefined,
  };
}

/**
 * As the server takes it. What the form holds beside an event's fields travels along, and so do the `params`. `known` is
 * what the server may hold of the appointment by now.
 */
export function writeCalendarEvent(
  form: BookAppointment,
  known: readonly BookAppointment[],
  params: Record<string, unknown> = {},
): Record<string, unknown> {
  const { id, type, duration } = form;
  const fields = writeFields(form);
  const before = known.map(writeFields);
  const isKnown = (name: string) => before.some((record) => record[name] !== undefined);
  const emptied = Object.keys(fields).filter((name) => fields[name] === undefined && isKnown(name));
  return {
    ...getOthers(form),
    ...getOthers(params),
    // Empty fields are left out, and so are those that the host has not told: only the first are to go.
    ...(emptied.length > 0 && { emptied }),
    id,
    type: type || 1,
    duration: duration?.id ? duration.id * 60 : undefined,
    ...writeTimes(form),
    ...fields,
  };
}

/** What the staff can empty. */
const writeFields = (form: BookAppointment): Record<string, unknown> => ({
  price: (form.price ?? '') === '' ? undefined : form.price,
  comment: form.comment || undefined,
  recurring_option: isPeriod(form.recurring_option?.id) ? refer(form.recurring_option) : undefined,
  service: refer(form.service),
  client: refer(form.client),
  unit: refer(form.unit),
});

const refer = (record?: { id?: Id }): object | undefined => (record?.id ? { id: record.id } : undefined);

function writeTimes({ id, date, from, to, duration }: BookAppointment): object {
  // The server keeps what the host has not told of an appointment's times.
  const isSaved = id !== undefined;
  if (!date || (isSaved && !from)) return {};
  const start = from?.id ?? 0;
  const end = to?.id ?? start + (duration?.id ?? 0);
  return {
    time_from: writeTime(date, start),
    time_to: isSaved && end === start ? undefined : writeTime(date, end),
  };
}

/** The server takes a day and a time together: one alone would be lost, and the appointment stay where it is. */
export const isMovedByHalf = (form: BookAppointment, known: BookAppointment): boolean =>
  form.id !== undefined &&
  !(form.date && form.from) &&
  (['date', 'from', 'to'] as const).some((name) => form[name] !== known[name]);

const isPeriod = (id?: string): boolean =>
  id !== undefined && id !== NotRepeatRecurringOptionID && id !== RepeatRecurringOptionID;

/** The form and the event have these in common. */
const sharedFields = new Set('id type service price client comment unit recurring_option'.split(' '));
const eventFields = new Set([...sharedFields, 'duration', 'time_from', 'time_to']);

const filterFields = (record: Record<string, unknown>, isWanted: (key: string) => boolean): Record<string, unknown> =>
  Object.fromEntries(Object.entries(record).filter(([key]) => isWanted(key)));

const getOthers = (record: Record<string, unknown>) => filterFields(record, (key) => !eventFields.has(key));

/** What the form takes over of a record that is meant for the server. */
export const pickFields = (record: Record<string, unknown>): Partial<BookAppointment> =>
  filterFields(record, (key) => sharedFields.has(key));

/** Minutes since 1970 on the studio's clock. */
function readTime(time: string): number {
  const [year = NaN, month = NaN, day, hour = 0, minute = 0] = (time?.match(/\d+/g) ?? []).map(Number);
  return Date.UTC(year, month - 1, day, hour, minute) / 60_000;
}

function writeTime(day: Date, minute: number): string {
  const time = new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate(), 0, minute));
  return time.toISOString().slice(0, 16).replace('T', ' ');
}
