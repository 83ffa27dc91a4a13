/*
 * Checks that a begun minute counts as whole and that words fit: 3601 seconds leave one over,
 * hence '1h 1min'.
 */
import { formatDuration } from './formatDuration';

test.each([
  [0, '0 min'],
  [30, '1 min'],
  [61, '2 mins'],
  [2700, '45 mins'],
  [3600, '1 hour'],
  [3601, '1h 1min'],
  [5400, '1h 30mins'],
  [7200, '2 hours'],
])('%i seconds are %s', (seconds, expected) => {
  const units = { hour: 'hour', hours: 'hours', min: 'min', mins: 'mins', h: 'h' };
  expect(formatDuration(seconds, units)).toBe(expected);
});
