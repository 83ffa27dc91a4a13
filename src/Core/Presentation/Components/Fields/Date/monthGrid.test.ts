/** @jest-environment ./scripts/jest/timeZone.js */
import { getMonthGrid, moveMonth } from './monthGrid';

declare const setTimeZone: (name: string) => void;

const days = (shown: string) => getMonthGrid(Date.create(shown)).flat();

test.each<[shown: string, weeks: number, before: string[], after: string[]]>([
  ['2027-02-14', 4, [], []],
  // A month that begins with a Sunday.
  ['2027-08-01', 6, ['26', '27', '28', '29', '30', '31'], ['1', '2', '3', '4', '5']],
  ['2024-03-31', 5, ['26', '27', '28', '29'], []],
  ['2026-12-31', 5, ['30'], ['1', '2', '3']],
])('the sheet of %s has %i weeks, with the days around the month', (shown, weeks, before, after) => {
  const cells = days(shown);
  const first = cells.findIndex(({ isCurrentMonth }) => isCurrentMonth);
  const end = cells.findLastIndex(({ isCurrentMonth }) => isCurrentMonth) + 1;
  const texts = cells.map(({ text }) => text);
  expect(cells).toHaveLength(weeks * 7);
  expect([texts.slice(0, first), texts.slice(end)]).toEqual([before, after]);
  expect(texts.slice(first, end)).toEqual(Array.from({ length: end - first }, (_, day) => String(day + 1)));
  expect(end - first).toBe(Date.create(shown).getDaysInMonth());
});

// In Berlin there is no half past two on 31 March, in Nuuk no half past eleven at night on the 30th.
test.each([
  ['Europe/Berlin', '2024-03-05 02:30', '2024-03-31 03:30'],
  ['America/Nuuk', '2024-03-05 23:30', '2024-03-30 22:30'],
])('in %s each day is there once, also when the clocks change', (zone, shown, changed) => {
  setTimeZone(zone);
  const cells = days(shown).filter(({ isCurrentMonth }) => isCurrentMonth);
  const keys = Array.from({ length: 31 }, (_, day) => `2024-03-${String(day + 1).padStart(2, '0')}`);
  expect(cells.map(({ date }) => date)).toEqual(keys);
  const values = cells.map(({ value }) => value.toDefaultString());
  expect(values).toEqual(keys.map((key) => (changed.startsWith(key) ? changed : `${key} ${shown.slice(11)}`)));
});

test.each([
  ['2027-01-31 10:15', 1, 'February 2027, 10:15'],
  ['2027-03-31 10:15', -1, 'February 2027, 10:15'],
  ['2026-12-31 10:15', 1, 'January 2027, 10:15'],
  ['2027-01-01 10:15', -1, 'December 2026, 10:15'],
] as const)('from %s by %i it goes to %s', (from, months, to) => {
  expect(moveMonth(Date.create(from), months).format('MMMM YYYY, HH:mm')).toBe(to);
});
