import type { BookableService } from '#/Book/types';
import { Refusal } from '../api/refusal';
import { membershipOf } from '../customers/membership';
import type { BookingRecord, ChoiceRecord, ServiceRecord } from '../records';
import type { Studio } from '../studio';
import { applyAnswers, asSent, flatten, getVisit } from './choices';
import { type Price, priceOf } from './price';
import { canTake, isMemberPrice, minuteOf, type Plan } from './slots';

/** What a booking comes to, as the studio has its service today. */
export interface Order {
  service: ServiceRecord;
  /** With the answers. */
  choices: ChoiceRecord[];
  plan: Plan;
  /** Absent where the service has no times. */
  timeslot?: ChoiceRecord;
  /** The id of the chosen one. */
  slot?: number;
  /** Whether all of it has the price for members. */
  isForMembers: boolean;
  /** Whether the customer becomes a member with it. */
  joins: boolean;
}

export function orderOf(studio: Studio, booking: BookingRecord): Order {
  const service = studio.records.service.find(({ id }) => id === booking.service);
  if (!service) throw new Refusal(404, 'The studio no longer offers this.');
  const choices = applyAnswers(service.choices, booking.answers);
  const timeslot = flatten(choices).find(({ type }) => type === 'timeslot');
  const visit = getVisit(service, choices);
  const others = studio.records.booking.filter((one) => one !== booking).flatMap(({ bought }) => bought?.visit ?? []);
  const plan: Plan = {
    visit,
    who: visit.unit ?? service.id,
    members_hour: service.terms.members_hour,
    now: minuteOf(studio.clock.now()),
    busy: [...others, ...studio.sold],
  };
  const user = studio.records.user.find(({ id }) => id === booking.user);
  const isMember = !!user && !!membershipOf(studio, user);
  const slot = timeslot?.value as number | undefined;
  // The picked time holds the price that the customer has read. Before there is one, members see what they will pay.
  const isForMembers = slot ? isMemberPrice(slot) : isMember;
  return { service, choices, plan, timeslot, slot, isForMembers, joins: isForMembers && !isMember };
}

/** Not checked out, or open once more for another time. */
export const isOpen = ({ bought, reopened }: BookingRecord): boolean => !bought || !!reopened;

/** Refuses what cannot take place. The time is given up with it: the customer chooses anew. */
export function expectSlot(studio: Studio, booking: BookingRecord): void {
  const { plan, timeslot, slot } = orderOf(studio, booking);
  if (!timeslot || (slot && canTake(plan, slot))) return;
  booking.answers = { ...booking.answers, [timeslot.id]: undefined };
  throw new Refusal(6500, 'This time has just been taken. Please choose another one.');
}

export function getPrice(studio: Studio, booking: BookingRecord): Price {
  const discount = studio.records.voucher.find(({ code }) => code === booking.voucher)?.percent ?? 0;
  return priceOf({ ...orderOf(studio, booking), discount });
}

/** In pence. Another time costs nothing more. */
export const getAmountDue = (studio: Studio, booking: BookingRecord): number =>
  booking.bought ? 0 : getPrice(studio, booking).total;

/** As the customer sees it, without what the studio alone knows. Nothing is answered yet unless the choices say so. */
export function describeService(
  record: ServiceRecord,
  choices = applyAnswers(record.choices, {}),
  isForMembers = false,
) {
  const { terms: _, ...service } = record;
  return { ...service, choices: asSent(choices, isForMembers) } satisfies BookableService;
}
