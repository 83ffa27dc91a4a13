import { minuteOf, openDay, writeMinute } from '../booking/slots';
import type { Clock } from '../clock';
import type { AppointmentRecord, ClientRecord, UnitRecord } from '../records';
import { teachers, type Teacher } from './story/offers';

/** Both are on the next open day, and move with the time. */
export const appointments = (clock: Clock): AppointmentRecord[] => {
  const next = (start: string, minutes = 0) => writeMinute(openDay(minuteOf(clock.now()), 1, start) + minutes);
  return [
    {
      id: 9101,
      type: 1,
      service: 101,
      client: 1,
      unit: 1,
      price: '48.00',
      comment: 'Please come ten minutes early.',
      get time_from() {
        return next('09:10');
      },
      get time_to() {
        return next('09:10', 50);
      },
    },
    {
      id: 9102,
      type: 1,
      service: 102,
      client: 2,
      unit: 2,
      price: '50.00',
      get time_from() {
        return next('23:00');
      },
      get time_to() {
        return next('23:00', 60);
      },
    },
  ];
};

export const clients = (): ClientRecord[] => [
  client(1, 'Anna', 'Reed', '447700900123', '14 Lamb Street', 'E1 6AN'),
  client(2, 'Ben', 'Cole', '447700900134', '90 Tanner Street', 'SE1 7PB'),
  client(3, 'Hanna', 'Lowe', '447700900145', '3 Dock Row', 'E1 6AN'),
];

/** Two of them come from the contractor 31. */
export const units = (): UnitRecord[] => [
  unit(1, teachers.mia, 31),
  unit(2, teachers.jonas, 31),
  unit(3, teachers.priya),
];

function client(
  id: number,
  first_name: string,
  last_name: string,
  phone: string,
  address: string,
  postcode: string,
): ClientRecord {
  const email = `${first_name.toLowerCase()}@lumet.test`;
  return { id, first_name, last_name, phone, email, address, city: 'London', postcode };
}

/** The application looks for the title and shows the name. */
const unit = (id: number, { name, role }: Teacher, contractor?: number): UnitRecord => ({
  id,
  name,
  title: name,
  description: role,
  contractor,
});
