import type { AvailabilityDate, AvailabilityTimeslot, ChoiceItem } from '#/Book/types';
import { asRecord } from '../api/asRecord';
import { formatPrice } from './money';

/**
 * A minute on the studio's wall clock, where summer time moves nothing: the day, counted from 2020, times 10000, and the
 * minute of that day.
 */
export type Minute = number;

/** What the customer has put together. Amounts are in pence. */
export interface Visit {
  minutes: number;
  price: number;
  member_price: number;
  /** The professional, where customers choose one. */
  unit?: number;
}

/** A time of which somebody is busy. */
export interface Period {
  start: Minute;
  minutes: number;
  /** The professional, or the service that is for several. Nobody is named where the whole studio is closed. */
  who?: number;
}

const MS_OF_DAY = 24 * 60 * 60 * 1000;
const FIRST_DAY = Date.UTC(2020, 0, 1) / MS_OF_DAY;
const [OPENS, CLOSES] = [9 * 60, 18 * 60];

export const minuteOf = (time: number): Minute => {
  const date = new Date(time);
  const day = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / MS_OF_DAY - FIRST_DAY;
  return day * 10_000 + date.getHours() * 60 + date.getMinutes();
};

/** From "2027-01-31" and "10:00". */
export function readMinute(day: unknown, time = '00:00'): Minute {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return (Date.parse(`${String(day)}T00:00Z`) / MS_OF_DAY - FIRST_DAY) * 10_000 + hours * 60 + minutes;
}

/** A date whose UTC fields are those of the wall clock. */
const dateOf = (minute: Minute): Date =>
  new Date((Math.trunc(minute / 10_000) + FIRST_DAY) * MS_OF_DAY + (minute % 10_000) * 60_000);

/** As "2027-01-31 09:10". */
export const writeMinute = (minute: Minute): string => dateOf(minute).toISOString().slice(0, 16).replace('T', ' ');

export const formatMinute = (minute: Minute, locale: string): string =>
  dateOf(minute).toLocaleString(locale, { dateStyle: 'full', timeStyle: 'short', timeZone: 'UTC' });

/** The same time on the first open day that lies at least so many days later, or earlier. */
export function openDay(minute: Minute, days: number, time: string): Minute {
  const day = Math.trunc(minute / 10_000) + days;
  const start = day * 10_000 + readMinute('2020-01-01', time);
  return isClosed(start) ? openDay(minute, days + Math.sign(days), time) : start;
}

const isClosed = (minute: Minute): boolean => dateOf(minute).getUTCDay() === 0;

/** When a visit of this length can begin on the day of this minute. */
function startsOn(minute: Minute, length: number): Minute[] {
  const midnight = minute - (minute % 10_000);
  const starts: Minute[] = [];
  if (!isClosed(midnight)) for (let at = OPENS; at + length <= CLOSES; at += 60) starts.push(midnight + at);
  return starts;
}

/** The hours that those who book elsewhere have taken: never the first two of a day, nor the last two. */
const takenElsewhere = (day: number, who: number): Period[] =>
  [11, 12, 13, 14, 15]
    .filter((hour) => (day + hour + who) % 3 === 0)
    .map((hour) => ({ start: day * 10_000 + hour * 60, minutes: 60 }));

export interface Plan {
  visit: Visit;
  /** Whose time the visit takes. */
  who: number;
  /** Has its last hour of the day for members alone. */
  members_hour?: boolean;
  now: Minute;
  busy: readonly Period[];
}

/** Whether the visit can begin then. */
function isFree({ visit: { minutes }, who, now, busy }: Plan, start: Minute): boolean {
  const isBusy = [...busy, ...takenElsewhere(Math.trunc(start / 10_000), who)].some(
    (one) => [undefined, who].includes(one.who) && one.start < start + minutes && start < one.start + one.minutes,
  );
  return start > now && startsOn(start, minutes).includes(start) && !isBusy;
}

/** Whether the customer can have it: nobody pays the price for all in the hour of the members. */
export const canTake = (plan: Plan, slot: number): boolean =>
  isFree(plan, startOf(slot)) && (isMemberPrice(slot) || !isMembersHour(plan, startOf(slot)));

/** All days from one to the other that still have times, whether these are free or not. */
export function listSlots(plan: Plan, from: Minute, to: Minute): AvailabilityDate[] {
  const dates: AvailabilityDate[] = [];
  for (let day = from; day <= to; day += 10_000) {
    const starts = startsOn(day, plan.visit.minutes).filter((start) => start > plan.now);
    const date = dateOf(day).toISOString().slice(0, 10);
    if (starts.length) dates.push({ date, timeslots: starts.map((start) => describe(plan, start)) });
  }
  return dates;
}

function describe(plan: Plan, start: Minute): AvailabilityTimeslot {
  const isForMembers = isMembersHour(plan, start);
  const { price, member_price } = plan.visit;
  // What costs all the same has one price.
  const columns = price === member_price ? [1] : [1, 2];
  return {
    time: dateOf(start).toISOString().slice(11, 16),
    available: isFree(plan, start),
    tags: isForMembers ? ['members_only'] : [],
    choices: [{ choice_items: columns.map((column) => priceItem(plan, start * 10 + column)) }],
  };
}

/** Everybody may have it once the hour before it has begun: the first free time of a day is never for members alone. */
function isMembersHour({ members_hour, now, visit }: Plan, start: Minute): boolean {
  return !!members_hour && start === startsOn(start, visit.minutes).at(-1) && start - 60 > now;
}

/** The id of a slot is its minute and the column of its price: 1 for all, 2 for members. */
export const startOf = (slot: number): Minute => Math.trunc(slot / 10);
export const isMemberPrice = (slot: number): boolean => slot % 10 === 2;

export function priceItem(plan: Plan, slot: number): ChoiceItem {
  const { price, member_price } = plan.visit;
  const amount = isMemberPrice(slot) ? member_price : price;
  const others = isMembersHour(plan, startOf(slot)) ? ['regular_price', 'members_only'] : ['regular_price'];
  return {
    id: slot,
    type: 'radio',
    display_price: amount ? formatPrice(amount) : 'Free',
    tags: isMemberPrice(slot) ? ['member_price'] : others,
  };
}

/** The id of the slot that a choice of the type "timeslot" holds. */
export function readSlot(value: unknown): number | undefined {
  const [choice] = Array.isArray(value) ? value : [];
  const items = asRecord(choice).choice_items;
  const slot = Number(asRecord(Array.isArray(items) ? items[0] : undefined).id);
  return Number.isInteger(slot) && [1, 2].includes(slot % 10) ? slot : undefined;
}
