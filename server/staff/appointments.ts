import type { CalendarEvent } from '#/Book/Data/Appointment/types';
import type { APIResponse } from '#/Core/Frame/Contracts/server';
import { asRecord } from '../api/asRecord';
import { expectEntry } from '../api/expectEntry';
import type { Call } from '../api/paths';
import { Refusal } from '../api/refusal';
import { describeService } from '../booking/order';
import { nextId } from '../nextId';
import type { AppointmentRecord } from '../records';
import type { Studio } from '../studio';
import { findSaved } from './findSaved';

const [OPENS, CLOSES] = ['08:00', '20:00'];

/** The appointment with all that it is about. */
export function describeAppointment({ records }: Studio, appointment: AppointmentRecord): CalendarEvent {
  const { time_from, time_to } = appointment;
  const service = expectEntry(records.service, appointment.service);
  return {
    ...appointment,
    service: describeService(service),
    client: records.client.find(({ id }) => id === appointment.client),
    unit: records.unit.find(({ id }) => id === appointment.unit),
    duration: readTime(time_to) - readTime(time_from),
  };
}

/**
 * Makes an appointment, or changes the one that the request names: what the request leaves out stays. Warnings ask
 * whether to save it all the same, or tell what may be a mistake in one that is saved.
 */
export function saveAppointment({ studio, data }: Call): APIResponse<{ id: number }> {
  const { appointment: appointments } = studio.records;
  const saved = findSaved(appointments, data);
  const appointment = readAppointment(studio, data, saved);
  if (data.force !== true && appointments.some((one) => isInTheWay(one, appointment))) return { warning: [overlap] };

  appointments.splice(saved ? appointments.indexOf(saved) : appointments.length, 1, appointment);
  return { data: { id: appointment.id }, ...(isOutOfHours(appointment) && { warning: [outOfHours] }) };
}

function readAppointment(
  { records }: Studio,
  data: Record<string, unknown>,
  saved: AppointmentRecord | undefined,
): AppointmentRecord {
  // The editor sends no empty fields, and names those that the staff has emptied.
  const emptied = Object.fromEntries([data.emptied ?? []].flat().map((name) => [name, undefined]));
  const kept: Partial<AppointmentRecord> = { ...saved, ...emptied };
  const { price, comment }: Pick<AppointmentRecord, 'price' | 'comment'> = { ...kept, ...data };
  const idOf = (name: 'service' | 'client' | 'unit') =>
    name in data ? expectEntry<{ id: number }>(records[name], asRecord(data[name]).id).id : kept[name];
  const service = idOf('service');
  if (!service) throw new Refusal(400, 'Please choose a service.');
  return {
    id: saved?.id ?? nextId(records.appointment),
    guid: saved?.guid ?? data.guid,
    // Settled when it is made: the editor sends 1 where the host has not told it.
    type: saved?.type ?? Number(data.type ?? 1),
    service,
    client: idOf('client'),
    unit: idOf('unit'),
    price,
    comment,
    ...readTimes(data, saved),
  };
}

/** Who changes the beginning alone moves the appointment, which stays as long as it is. */
function readTimes(
  { time_from, time_to, duration }: Record<string, unknown>,
  saved: AppointmentRecord | undefined,
): Pick<AppointmentRecord, 'time_from' | 'time_to'> {
  const length = duration ?? (saved && readTime(saved.time_to) - readTime(saved.time_from));
  const start = readTime(time_from ?? saved?.time_from);
  const end = time_to === undefined ? start + Number(length) : readTime(time_to);
  if (!(start < end)) throw new Refusal(400, 'Please choose a day, and when the appointment begins and ends.');
  return { time_from: writeTime(start), time_to: writeTime(end) };
}

/** Seconds on the wall clock, where summer time moves nothing. */
const readTime = (time: unknown): number => Date.parse(`${String(time).replace(' ', 'T')}Z`) / 1000;

const writeTime = (seconds: number): string => new Date(seconds * 1000).toISOString().slice(0, 16).replace('T', ' ');

const isInTheWay = (one: AppointmentRecord, { id, unit, time_from, time_to }: AppointmentRecord): boolean =>
  one.id !== id && !!unit && one.unit === unit && one.time_from < time_to && time_from < one.time_to;

const isOutOfHours = ({ time_from, time_to }: AppointmentRecord): boolean => {
  const [day, start = ''] = time_from.split(' ');
  return start < OPENS! || time_to > `${day} ${CLOSES}`;
};

type Warning = NonNullable<APIResponse['warning']>[number];

const overlap: Warning = {
  message: 'This professional has another appointment at that time.',
  payload: {
    type: 'confirm',
    title: 'Book it all the same?',
    buttons: [
      { action: 'dismiss', title: 'Choose another time' },
      { action: 'submit', title: 'Book it', payload: { params: { force: true } } },
    ],
  },
};

const outOfHours: Warning = {
  message: 'The appointment is saved. The studio is open from 08:00 to 20:00 only.',
  payload: { type: 'alert', title: 'Nobody may be there' },
};
