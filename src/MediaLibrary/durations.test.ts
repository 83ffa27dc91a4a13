import { secondsToHours, secondsToMinutes } from './durations';

test.each([
  [undefined, '0m 0s', '0:00'],
  [5, '0m 5s', '0:05'],
  [59.9, '0m 59s', '0:59'],
  [125, '2m 5s', '2:05'],
  [3599, '59m 59s', '59:59'],
  [3600, '1h 0m', '60:00'],
  [3725, '1h 2m', '62:05'],
])('%s seconds', (seconds, hours, minutes) => {
  expect([secondsToHours(seconds), secondsToMinutes(seconds)]).toEqual([hours, minutes]);
});
