import { formatPrice } from '../booking/money';
import { minuteOf, openDay } from '../booking/slots';
import type { Clock } from '../clock';
import type { BookingRecord, VoucherRecord } from '../records';

const MASSAGE = { id: 101, timeslot: 1013, mia: 10121, jonas: 10122 };

/** The column of a time's price: Anna has joined the club since she bought the first two. */
const FOR_ALL = 1;
const FOR_MEMBERS = 2;

/** All of them are Anna's, and move with the time. */
export const bookings = (clock: Clock): BookingRecord[] => [
  bought(9001, () => openDay(minuteOf(clock.now()), 1, '10:00')),
  { ...bought(9002, () => openDay(minuteOf(clock.now()), -7, '10:00')), tipped: true, can_add_tip: true },
  // She has chosen everything and only has to pay.
  massage(9003, MASSAGE.jonas, FOR_MEMBERS, () => openDay(minuteOf(clock.now()), 1, '16:00')),
  // Here she is still asked who shall look after her.
  {
    ...massage(9004, MASSAGE.mia, FOR_MEMBERS, () => openDay(minuteOf(clock.now()), 2, '16:00')),
    position: 'before_availability',
  },
];

function massage(id: number, professional: number, column: 1 | 2, start: () => number): BookingRecord {
  return {
    id,
    user: 1,
    service: MASSAGE.id,
    position: 'on_summary',
    first_name: 'Anna',
    last_name: 'Reed',
    email: 'anna@lumet.test',
    phones: [{ id: 11, value: '+447700900123', default: true }],
    source: {},
    answers: {
      [professional]: 1,
      get [MASSAGE.timeslot]() {
        return start() * 10 + column;
      },
    },
    voucher: null,
    payment_method_title: '',
    reference_number: null,
  };
}

function bought(id: number, start: () => number): BookingRecord {
  const price = [
    { type: 'item', name: 'Deep tissue massage', value: formatPrice(6000) },
    { type: 'total', name: 'Total', value: formatPrice(6000) },
  ];
  return {
    ...massage(id, MASSAGE.mia, FOR_ALL, start),
    payment_method_title: 'Pay at the studio',
    reference_number: `LUMET-${id}`,
    bought: {
      price,
      get visit() {
        return { start: start(), minutes: 60, who: 1 };
      },
    },
  };
}

export const vouchers = (): VoucherRecord[] => [
  { code: 'WELCOME10', percent: 10 },
  { code: 'FREE100', percent: 100 },
  { code: 'EXPIRED', percent: 20, expired: true },
];
