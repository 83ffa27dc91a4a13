/** @jest-environment ./scripts/jest/timeZone.js */
import { createDate, getTimezoneOffset } from './createDate';

declare const setTimeZone: (name: string) => void;

afterEach(() => {
  Date.locale = undefined;
  jest.useRealTimers();
});

// West and east of Greenwich.
describe.each(['America/New_York', 'Europe/Berlin'])('on a device in %s', (deviceZone) => {
  beforeAll(() => setTimeZone(deviceZone));

  test('the zone is in force', () => {
    expect(Intl.DateTimeFormat().resolvedOptions().timeZone).toBe(deviceZone);
  });

  test.each([
    ['90', 'unix', '1970-01-01T00:01:30.000Z'],
    [90, 'timestamp', '1970-01-01T00:00:00.090Z'],
    ['2024-02-29T12:00:00Z', undefined, '2024-02-29T12:00:00.000Z'],
    ['2024-02-29T12:00:00+02:00', undefined, '2024-02-29T10:00:00.000Z'],
    [1709208000000, undefined, '2024-02-29T12:00:00.000Z'],
  ])('reads %p as %p', (value, format, instant) => {
    expect(Date.create(value, format).toISOString()).toBe(instant);
  });

  test.each([
    ['2024-02-29', 'YYYY-MM-DD', '2024-02-29 00:00'],
    ['2024-02-29', undefined, '2024-02-29 00:00'],
    ['29.02.2024 07:45', 'DD.MM.YYYY HH:mm', '2024-02-29 07:45'],
    [0, 'server-time', '1970-01-01 00:00'],
    // Both sides of the clock changes: the offset of the date counts, not today's.
    [Date.UTC(2024, 0, 15, 9, 30) / 1000, 'server-time', '2024-01-15 09:30'],
    [Date.UTC(2024, 6, 15, 9, 30) / 1000, 'server-time', '2024-07-15 09:30'],
  ])('shows %p, read as %p, on the local clock', (value, format, text) => {
    expect(Date.create(value, format).toDefaultString()).toBe(text);
  });

  test.each([
    ['2024-01-15T23:30:00Z', 'Europe/London', '2024-01-15 23:30'],
    ['2024-07-15T23:30:00Z', 'Europe/London', '2024-07-16 00:30'],
    ['2024-07-31T22:00:00Z', 'Asia/Kolkata', '2024-08-01 03:30'],
    ['2024-03-01T01:00:00Z', 'America/New_York', '2024-02-29 20:00'],
    ['2024-03-31T00:00:00Z', 'UTC', '2024-03-31 00:00'],
    // An hour before Berlin's clocks change.
    ['2024-03-31T00:00:00Z', 'Asia/Tokyo', '2024-03-31 09:00'],
  ])('shows the wall clock of %s in %s', (value, timezone, text) => {
    expect(Date.create(value, { timezone }).toDefaultString()).toBe(text);
  });

  test.each([
    ['UTC', '2024-07-01T00:00:00Z', 0],
    ['Asia/Kolkata', '2024-07-01T00:00:00Z', -330],
    ['Europe/Moscow', '2024-07-31T22:00:00Z', -180],
    ['America/Sao_Paulo', '2024-08-01T01:00:00Z', 180],
  ])('knows the offset of %s', (timezone, at, offset) => {
    expect(getTimezoneOffset(timezone, new Date(at))).toBe(offset);
  });

  test.each([
    ['2023-01-31 10:00', (date: Date) => date.addMonths(1), '2023-03-03 10:00'],
    ['2024-01-31 10:00', (date: Date) => date.addMonths(1), '2024-03-02 10:00'],
    ['2023-03-31 10:00', (date: Date) => date.removeMonths(1), '2023-03-03 10:00'],
    ['2024-02-29 10:00', (date: Date) => date.addYears(1), '2025-03-01 10:00'],
    ['2023-12-31 10:00', (date: Date) => date.addDays(1), '2024-01-01 10:00'],
    ['2023-01-31 23:00', (date: Date) => date.addMinutes(90), '2023-02-01 00:30'],
    ['2023-01-01 01:00', (date: Date) => date.removeHours(2), '2022-12-31 23:00'],
    // New York and Berlin change their clocks during these nights.
    ['2024-03-10 00:00', (date: Date) => date.addMinutes(600), '2024-03-10 10:00'],
    ['2024-10-27 00:00', (date: Date) => date.addHours(10), '2024-10-27 10:00'],
  ])('moves %s by %s', (from, move, to) => {
    const date = Date.create(from);
    expect(move(date)).toBe(date);
    expect(date.toDefaultString()).toBe(to);
  });
});

test('takes the current time without a value', () => {
  jest.useFakeTimers({ now: 1700000000999 });
  expect(Date.create().getTime()).toBe(1700000000999);
  expect(Date.create().getUnix()).toBe(1700000000);
});

test.each([
  ['soon', undefined],
  ['soon', 'unix'],
  ['', 'unix'],
  [null, 'unix'],
  [undefined, 'timestamp'],
  [null, 'server-time'],
  [null, undefined],
  [undefined, 'YYYY-MM-DD'],
  ['soon', 'YYYY-MM-DD'],
])('%p read as %p is an invalid date', (value, format) => {
  expect(Date.create(value, format).isValid()).toBe(false);
  expect(createDate(value, { format, timezone: 'Europe/London' }).isValid()).toBe(false);
});

test.each([
  [1, 2024, 29],
  [1, 2023, 28],
  [11, 2023, 31],
  [12, 2023, 31],
  [undefined, 2023, 31],
  [1, undefined, 29],
])('month %p of %p has %i days, also on the 31st', (month, year, days) => {
  jest.useFakeTimers({ now: new Date(2024, 4, 31) });
  expect(Date.getDaysInMonth(month, year)).toBe(days);
  expect(new Date(year ?? 2024, month ?? 0, 15).getDaysInMonth()).toBe(days);
});

test.each([
  ['Sep', 8],
  ['September', 8],
  ['May', 4],
  ['Sept', -1],
  ['jan', -1],
])('%s is month %i', (name, month) => expect(Date.getMonthByName(name)).toBe(month));

test.each([
  ['dd', 'Fr'],
  ['dddd, MMM DD', 'Friday, Jan 05'],
  ['MMMM YYYY', 'January 2024'],
  // The business may configure any token of the library.
  ['Do Q w W gggg GGGG k L [w]', '5th 1 1 1 2024 2024 9 01/05/2024 w'],
  ['zzz', expect.stringMatching(/\w+/)],
])('writes %s', (pattern, text) => {
  Date.locale = 'de-DE';
  expect(new Date(2024, 0, 5, 9, 5).format(pattern)).toEqual(text);
});

test('writes texts in the configured locale', () => {
  const date = new Date(2024, 0, 5, 21, 5);
  Date.locale = 'en-GB';
  expect(date.getFormatedDate()).toBe('5 Jan 2024');
  expect(date.getFormatedDate({ month: 'long', year: undefined })).toBe('5 January');
  expect(date.getFormatedTime()).toBe('21:05');
  expect(date.getFormatedValue()).toBe('5 Jan 2024, 21:05');
});

test("falls back to the device's locale and reports a rejected one", () => {
  const date = new Date(2024, 0, 5);
  const text = date.getFormatedDate();
  const report = jest.spyOn(console, 'error').mockImplementation();
  Date.locale = 'not a locale';
  expect(date.getFormatedDate()).toBe(text);
  expect(report).toHaveBeenCalledWith(expect.any(RangeError));
  report.mockRestore();
});
