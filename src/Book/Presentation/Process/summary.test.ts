import type { ChoiceItem } from '#/Book/types';
import { getServiceDetails, isNextDisabled, isPriceOutdated } from './summary';

const option = (id: number, value: number): ChoiceItem => ({
  id,
  type: 'checkbox',
  title: `Option ${id}`,
  value,
  is_in_summary: true,
});
const group = (id: number, visible: boolean, ...choice_items: ChoiceItem[]): ChoiceItem => ({
  id,
  type: 'default',
  value: 1,
  visible,
  required: true,
  choice_items,
});
const time = (value?: unknown): ChoiceItem => ({ id: 3, type: 'timeslot', visible: true, required: true, value });

test.each<[what: string, ChoiceItem[], isDisabled: boolean]>([
  ['nothing is asked', [], false],
  ['nothing is chosen', [group(1, true, option(11, 0))], true],
  ['one option is chosen', [group(1, true, option(11, 0), option(12, 1))], false],
  ['the question is not on screen', [group(1, false, option(11, 0))], false],
  ['one of two questions is open', [group(1, true, option(11, 1)), group(2, true, option(21, 0))], true],
  ['no time is picked', [time([])], true],
  ['a time is picked', [time([{ choice_items: [] }])], false],
])('"Next" waits for an answer: %s', (_, choice_items, isDisabled) => {
  const state = {
    process_step: 'booking',
    privacy_policy_agree: false,
    can_pay: false,
    is_next_held: false,
    choice_items,
  } as const;
  expect(isNextDisabled(state)).toBe(isDisabled);
});

const priced = (id: number, value: number, display_price = '£60.00') => ({ ...option(id, value), display_price });
const timeAt = (id: number, display_price: string) => time([{ choice_items: [{ id, value: 1, display_price }] }]);

test.each<[what: string, saved: ChoiceItem, shown: ChoiceItem, isOutdated: boolean]>([
  ['nothing', group(1, true, priced(11, 1)), group(1, true, priced(11, 1)), false],
  ['an extra less', group(1, true, priced(11, 1)), group(1, true, priced(11, 0)), true],
  ['one more of the same', group(1, true, priced(11, 1)), group(1, true, priced(11, 2)), true],
  ['an answer without a price', group(1, true, option(11, 1)), group(1, true, option(11, 0)), false],
  [
    'another answer at the same price',
    group(1, true, priced(11, 1), priced(12, 0)),
    group(1, true, priced(11, 0), priced(12, 1)),
    false,
  ],
  ['a time at the same price', timeAt(900, '£18.00'), timeAt(1000, '£18.00'), false],
  ['a time at another price', timeAt(900, '£18.00'), timeAt(1000, '£12.00'), true],
])('the price is that of the saved answers; %s has changed since', (_, saved, shown, isOutdated) => {
  const booking_transaction = { id: 1, service: { id: 1, choices: [group(9, false, priced(91, 1)), saved] } };
  expect(isPriceOutdated({ booking_transaction, choice_items: [shown] })).toBe(isOutdated);
  // The checkout has no questions.
  expect(isPriceOutdated({ booking_transaction, choice_items: [] })).toBe(false);
});

test('the details go as far as the question on screen, whose answers are the present ones', () => {
  const choices = [group(1, false, option(11, 1)), group(2, false, option(21, 0)), group(3, false, option(31, 1))];
  const shown = [group(2, true, option(21, 1))];
  expect(getServiceDetails(choices, shown).map(({ id, can_edit }) => [id, can_edit])).toEqual([
    [11, true],
    [21, false],
  ]);
  expect(getServiceDetails(choices, []).map(({ id }) => id)).toEqual([11, 31]);
  expect(getServiceDetails(choices, [group(9, true)])).toEqual([]);
});

test('the summary lists all answers, in the order of the questions', () => {
  const address: ChoiceItem = { ...group(1, true, option(11, 1)), positions: ['init', 'on_summary'] };
  const wish: ChoiceItem = { ...group(2, false, option(21, 1)), positions: ['before_summary'] };
  const length: ChoiceItem = { ...group(3, false, option(31, 1)), positions: ['configurator'] };
  expect(getServiceDetails([address, wish, length], [address], true).map(({ id }) => id)).toEqual([11, 31, 21]);
  expect(getServiceDetails([wish, length], [{ ...wish, visible: true }]).map(({ id }) => id)).toEqual([31, 21]);
});
