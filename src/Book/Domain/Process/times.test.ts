/*
 * Checks how free times are marked, picked and opened for guests and members. The cases build a
 * small list of two days, pass it through `prepareTimes` as the other functions expect, and
 * compare price ids or the days' `selected` flags. An id tells both day and price: 20 or 21 for
 * the day plus 100 for the regular price or 200 for the member's, so 221 is the member's price on
 * the second day.
 */
import type { ChoiceItem } from '#/Book/types';
import { chooseTime, getPickedTime, openDay, prepareTimes } from './times';

/**
 * The ids are round hundreds so that a day can be added to them without two prices getting the
 * same id.
 */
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

/**
 * Looks at the first time of the first day only. `inactive` is asked first, so a price that is out
 * of the list counts as hidden even at a taken time.
 */
const marks = (availability: ReturnType<typeof prepareTimes>) =>
  availability.availabilities![0]!.timeslots![0]!.choices![0]!.choice_items!.map(({ inactive, disabled }) =>
    inactive ? 'hidden' : disabled ? 'taken' : 'free',
  );

const regular = price(100, 'regular_price');
const forMembers = price(100, 'regular_price', 'members_only');
const member = price(200, 'member_price');

// A regular price gives way for a member only where an active member's price stands beside it.
// That is why the same price is free for them when it is the only one, even with `members_only`.
test.each([
  ['a guest', 'a free time', false, [regular, member], true, ['free', 'free']],
  ['a guest', 'a time that is taken', false, [regular, member], false, ['taken', 'taken']],
  ['a guest', 'a time for members', false, [forMembers, member], true, ['hidden', 'free']],
  ['a member', 'a free time', true, [regular, member], true, ['hidden', 'free']],
  ['a member', 'a time for members', true, [forMembers, member], true, ['hidden', 'free']],
  ['a member', 'a time that is taken', true, [regular, member], false, ['hidden', 'taken']],
  ['a member', 'a time that costs all the same', true, [regular], true, ['free']],
  ['a member', 'a time for members that costs all the same', true, [forMembers], true, ['free']],
  ['anybody', 'a price that the server has taken out', false, [{ ...regular, inactive: true }], true, ['hidden']],
])('the prices that %s can pick at %s', (_, __, isMember, prices, isFree, expected) => {
  expect(marks(prepareTimes(times(prices, isFree), isMember))).toEqual(expected);
});

/**
 * Without `held` the value is undefined, which stands for a question that has no time yet.
 */
const timeslot = (held?: number): ChoiceItem => ({
  id: 1,
  type: 'timeslot',
  value: held && [{ choice_items: [{ ...regular, id: held }] }],
});

// The last two columns are the id picked on the way forward and on the way back. In the second row
// 121 is hidden for the member, so the first price still offered at that time, 221, takes its
// place. The id 999 belongs to no time, so there is nothing to pick from; on the way back the
// question's own value stays.
test.each([
  ['the held time stays', false, 121, true, 121, 121],
  ['a member gets the held time at the price of members', true, 121, true, 221, 221],
  ['one that is taken leaves the choice to the customer', false, 121, false, undefined, 121],
  ['so does one that is not in the list', true, 999, true, undefined, 999],
  ['without any a guest gets the first at the price for all', false, undefined, true, 120, undefined],
  ['without any a member gets the first at the price of members', true, undefined, true, 220, undefined],
])('%s; who comes back finds what they have chosen', (_, isMember, held, isFree, first, again) => {
  const availability = prepareTimes(times([regular, member], isFree), isMember);
  const choose = (isReturn: boolean) =>
    getPickedTime({ value: chooseTime(availability, timeslot(held), isMember, isReturn) });
  expect([choose(false), choose(true)]).toEqual([first, again]);
});

// For 999 and for no id `openDay` finds no day and hands back the list as it came, with the first
// day opened by `prepareTimes`.
test('the day of the picked time is open, and the first one where it is not in the list', () => {
  const availability = prepareTimes(times([regular]), false);
  const openDays = (picked?: number) => openDay(availability, picked).availabilities!.map(({ selected }) => selected);
  expect([openDays(121), openDays(999), openDays()]).toEqual([
    [false, true],
    [true, false],
    [true, false],
  ]);
});

// Only the first day's prices vary; the second keeps its regular one. In the second case the
// member's price on the first day is not disabled, yet that day stays closed: a guest can't have
// it.
test('the first day with a time that the customer can have is open, and the first of all where none has any', () => {
  const openDays = (isMember: boolean, first: ChoiceItem[], isFree = true) => {
    const [, last] = times([regular], isFree).availabilities;
    const slot = { time: '10:00', available: isFree, choices: [{ choice_items: first }] };
    const availabilities = [{ date: '2027-01-20', timeslots: [slot] }, last!];
    return prepareTimes({ availabilities }, isMember).availabilities!.map(({ selected }) => selected);
  };
  expect(openDays(false, [])).toEqual([false, true]);
  expect(openDays(false, [forMembers, member])).toEqual([false, true]);
  expect(openDays(true, [forMembers, member])).toEqual([true, false]);
  expect(openDays(false, [], false)).toEqual([true, false]);
});

// Each inner list is one row of arguments, so `[[]]` passes an empty list as the value.
test.each([[undefined], [null], [[]], [''], [[{ choice_items: [] }]]])('no time is picked by %j', (value) => {
  expect(getPickedTime({ value })).toBeUndefined();
});
