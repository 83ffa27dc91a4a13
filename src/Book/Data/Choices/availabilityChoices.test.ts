/*
 * Checks how a picked price, or the first free time, becomes the answer to the question for the
 * time. The days come from `onSecondDay`, whose first day has a free price but isn't selected.
 */
import type { AvailabilityConfig, AvailabilityTimeslot, ChoiceItem } from '#/Book/types';
import { findDefaultAvailabilityChoice, findTimeslotChoice } from './availabilityChoices';

/**
 * Prices start with the value 0, so a 1 in a result was set by the code under test.
 */
const price = (id: number, more?: Partial<ChoiceItem>): ChoiceItem => ({ id, type: 'radio', value: 0, ...more });
const time = (...choice_items: ChoiceItem[]): AvailabilityTimeslot => ({
  time: '10:00',
  available: true,
  choices: [{ choice_items }],
});
const onSecondDay = (...timeslots: AvailabilityTimeslot[]): AvailabilityConfig => ({
  availabilities: [
    { date: '2027-01-30', timeslots: [time(price(1, { value: 1 }))] },
    { date: '2027-01-31', selected: true, timeslots },
  ],
});

test('a picked price leaves the others of its time behind', () => {
  const availability = onSecondDay({ time: '9:00', available: false }, time(price(2), price(3)));
  // The first timeslot has no `choices` at all and must not break the search.
  expect(findTimeslotChoice(availability, price(3))).toEqual([{ choice_items: [price(3, { value: 1 })] }]);
  expect(findTimeslotChoice(availability, price(4))).toBeUndefined();
});

test.each([
  ['a member', true, 4],
  ['a guest, who has to accept the offer first', false, 5],
])('the first free time is picked for %s', (_, isMember, id) => {
  // Prices 2 and 3 are out for both. A member gets 4, the next in order; a guest passes over its
  // `member_price` tag and gets 5.
  const availability = onSecondDay(
    time(price(2, { disabled: true }), price(3, { inactive: true })),
    time(price(4, { tags: ['member_price'] })),
    time(price(5, { tags: ['regular_price'] })),
  );
  const choice = findDefaultAvailabilityChoice(availability, isMember);
  expect(choice).toMatchObject([{ choice_items: [{ id, value: 1 }] }]);
});

test('a day without a free time has none to pick', () => {
  // Price 1 of the day before is free, but the search must not move to another day.
  expect(findDefaultAvailabilityChoice(onSecondDay(time(price(2, { disabled: true }))), true)).toBeUndefined();
});
