/*
 * Checks how seconds turn into text, with nothing left at zero or below.
 */
import { formatCountdown } from './formatCountdown';

test.each([
  [7201, '120m 1s'],
  [125, '2m 5s'],
  [60, '1m 0s'],
  [59, '59s'],
  [0, ''],
  [-5, ''],
])('%d seconds read "%s"', (seconds, text) => {
  expect(formatCountdown(seconds)).toBe(text);
});
