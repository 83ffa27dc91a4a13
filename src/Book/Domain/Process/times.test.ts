import type { ChoiceItem } from '#/Book/types';
import { getPickedTime, markTime, prepareTimes } from './times';

const price = (id: number, ...tags: string[]): ChoiceItem => ({ id, type: 'radio', tags });

/** Two days, each with one time that has these prices. */
const times = (prices: ChoiceItem[], available = true) => ({
  availabilities: [20, 21].map((day) => ({
    date: `2027-01-${day}`,
    timeslots: [
      {
        time: '10:00',
        available,
        choices: [{ choice_items: prices.map((item) => ({ ...item, id: day + Number(item.id) })) }],
      },
    ],
  })),
});

const marks = (availability: ReturnType<typeof prepareTimes>) =>
  availability.availabilities![0]!.timeslots![0]!.choices![0]!.choice_items!.map(({ inactive, disabled }) =>
    inactive ? 'hidden' : disabled ? 'taken' : 'free',
  );

const regular = price(100, 'regular_price');
const forMembers = price(100, 'regular_price', 'members_only');
const member = price(200, 'member_price');

test.each([
  ['a guest', 'a free time', false, [regular, member], true, ['free', 'free']],
  ['a guest', 'a time that is taken', false, [regular, member], false, ['taken', 'taken']],
  ['a guest', 'a time for members', false, [forMembers, member], true, ['hidden', 'free']],
  ['a member', 'a free time', true, [regular, member], true, ['hidden', 'free']],
  ['a member', 'a time for members', true, [forMembers, member], true, ['hidden', 'free']],
  ['a member', 'a time that is taken', true, [regular, member], false, ['hidden', 'taken']],
  ['anybody', 'a price that the server has taken out', false, [{ ...regular, inactive: true }], true, ['hidden']],
])('the prices that %s can pick at %s', (_, __, isMember, prices, isFree, expected) => {
  expect(marks(prepareTimes(times(prices, isFree), isMember))).toEqual(expected);
});

const picked = ({ availabilities }: ReturnType<typeof prepareTimes>) =>
  availabilities!.map(({ selected, timeslots }) => [
    selected,
    ...timeslots![0]!.choices![0]!.choice_items!.map(({ value }) => value),
  ]);

test.each([
  ['the held one', false, 121, true, [false, 0, 0], [true, 1, 0]],
  ['at the price of a member what was held before', true, 121, true, [false, 0, 0], [true, 0, 1]],
  ['nothing when it is taken', false, 121, false, [true, 0, 0], [false, 0, 0]],
  ['nothing when it is not in the list', true, 999, true, [true, 0, 0], [false, 0, 0]],
  ['nothing when there is none', true, undefined, true, [true, 0, 0], [false, 0, 0]],
])('of all times it marks %s', (_, isMember, held, isFree, ...expected) => {
  const availability = prepareTimes(times([regular, member], isFree), isMember);
  markTime(availability, isMember, held);
  expect(picked(availability)).toEqual(expected);
});

test.each([[undefined], [null], [[]], [''], [[{ choice_items: [] }]]])('no time is picked by %j', (value) => {
  expect(getPickedTime({ value })).toBeUndefined();
});
