import type { ChoiceItem } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { asRecord } from '../api/asRecord';
import type { Answers, ChoiceRecord, ServiceRecord, Terms } from '../records';
import { formatPrice } from './money';
import { readSlot, type Visit } from './slots';

/** These hold what the studio has put there, whatever the device sends back. */
const NO_ANSWERS = new Set([
  'default',
  'cross_sell',
  'pick_unit',
  'image',
  'multiselect',
  'availability',
  'authorization',
  'video',
  'audio',
  'tip',
]);

/** An item before those within it. */
export const flatten = <T extends { choice_items?: T[] }>(items: readonly T[]): T[] =>
  items.flatMap((item) => [item, ...flatten(item.choice_items ?? [])]);

/** The answers, with what the request says of each choice that it names: without a value that one has none any more. */
export function readAnswers(choices: readonly ChoiceRecord[], answers: Answers, named: unknown): Answers {
  const known = flatten(choices);
  const read = (entries: unknown): Array<[number, unknown]> =>
    (Array.isArray(entries) ? entries : []).map(asRecord).flatMap(({ id, value, choice_items }) => {
      const item = known.find((one) => isSameId(one.id, id as ChoiceItem['id']));
      const isAnswer = item && !NO_ANSWERS.has(item.type);
      const own: Array<[number, unknown]> = isAnswer
        ? [[item.id, item.type === 'timeslot' ? readSlot(value) : value]]
        : [];
      return [...own, ...read(choice_items)];
    });
  return { ...answers, ...Object.fromEntries(read(named)) };
}

/** What the customer is asked, with the answers: some questions only follow from others. */
export function applyAnswers(choices: readonly ChoiceRecord[], answers: Answers): ChoiceRecord[] {
  const fill = (item: ChoiceRecord): ChoiceRecord => ({
    ...item,
    ...(item.id in answers && { value: answers[item.id] }),
    ...(item.choice_items && { choice_items: item.choice_items.map(fill) }),
  });
  const filled = choices.map(fill);
  const chosen = new Set(findChosen(filled).map(({ id }) => id));
  return filled.filter(({ terms }) => terms?.follows === undefined || chosen.has(terms.follows));
}

/** Whatever has an answer. What is asked within an option counts only while that is chosen. */
export const findChosen = (items: readonly ChoiceRecord[]): ChoiceRecord[] =>
  items.filter(({ value }) => value).flatMap((item) => [item, ...findChosen(item.choice_items ?? [])]);

/** An option may tell how long the visit takes; the price beside it is then that of the visit. */
export function getVisit(service: ServiceRecord, choices: readonly ChoiceRecord[]): Visit {
  const chosen = findChosen(choices);
  const length = chosen.find(isLength);
  const terms = length?.terms ?? service.terms;
  const count = length ? countOf(length) : 1;
  return {
    minutes: (terms.minutes ?? 0) * count,
    price: amountOf(terms, false) * count,
    member_price: amountOf(terms, true) * count,
    unit: chosen.find(({ terms }) => terms?.unit)?.terms?.unit,
  };
}

/** In pence. What has no price of its own for members costs them the same. */
export const amountOf = ({ price = 0, member_price = price }: Terms, isForMembers: boolean): number =>
  isForMembers ? member_price : price;

export const isLength = ({ terms }: ChoiceRecord): boolean => !!(terms?.minutes || terms?.months);

/** Of steppers: nobody gets less or more than the studio offers, whatever the request says. */
export function countOf({ type, value, min_value = 1, max_value = 1 }: ChoiceRecord): number {
  if (type !== 'stepper' && type !== 'hours') return 1;
  return Math.min(Math.max(Math.round(Number(value)) || min_value, min_value), max_value);
}

/** As the customer sees them. */
export const asSent = (items: readonly ChoiceRecord[], isForMembers: boolean): ChoiceItem[] =>
  items.map(({ terms, choice_items, ...item }) => ({
    ...(terms?.price && { display_price: formatPrice(amountOf(terms, isForMembers) * countOf(item)) }),
    // The summary counts the others by itself.
    ...(item.type === 'hours' && { summary_title: `${countOf(item)} h` }),
    ...item,
    ...(choice_items && { choice_items: asSent(choice_items, isForMembers) }),
  }));
