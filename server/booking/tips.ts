import type { ChoiceItem } from '#/Book/types';
import type { Call } from '../api/paths';
import { Refusal } from '../api/refusal';
import type { Answers, BookingRecord, ChoiceRecord, ServiceRecord } from '../records';
import { applyAnswers, flatten, readAnswers } from './choices';
import { describeBooking } from './describe';
import { isOpen, type Order, orderOf } from './order';
import { getTip, type Tip } from './price';

export const tipsOf = ({ choices }: ServiceRecord): ChoiceRecord[] =>
  flatten(choices).filter(({ type }) => type === 'tip');

/** Before the checkout the tip is a part of the price. */
export function findTip(call: Call, booking: BookingRecord): ChoiceItem | null {
  const choices = isOpen(booking) ? [] : flatten(describeBooking(call, booking).service?.choices ?? []);
  return choices.find(({ type }) => type === 'tip') ?? null;
}

/** Takes the one option that the customer pays. */
export function payTip({ studio, data }: Call, booking: BookingRecord): void {
  if (isOpen(booking)) throw new Refusal(404, 'This booking can be tipped once it is confirmed.');
  const order = orderOf(studio, booking);
  const tips = tipsOf(order.service);
  const unchosen = tips.flatMap(({ choice_items = [] }) => choice_items.map(({ id }) => [id, 0] as const));
  const answers = readAnswers(tips, { ...booking.answers, ...Object.fromEntries(unchosen) }, data.choice_items);
  expectTip(booking, findAnswer(order, answers));
  Object.assign(booking, { answers, tipped: true });
}

/** Whether these answers hold another tip than the booking. */
export function hasNewTip(booking: BookingRecord, order: Order, answers: Answers): boolean {
  const [before, tip] = [booking.answers, answers].map((one) => findAnswer(order, one));
  if (!tip || (tip.option === before?.option && tip.amount === before.amount)) return false;
  expectTip(booking, tip);
  return true;
}

const findAnswer = (order: Order, answers: Answers): Tip | undefined =>
  getTip({ ...order, choices: applyAnswers(order.service.choices, answers) });

function expectTip({ tipped, can_add_tip }: BookingRecord, tip: Tip | undefined): void {
  if (!(tip && tip.amount >= 100 && tip.amount <= 10_000)) throw new Refusal(400, 'A tip is between £1 and £100.');
  if (tipped && !can_add_tip) throw new Refusal(409, 'You have given a tip already. Thank you!');
}
