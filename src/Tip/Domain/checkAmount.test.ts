import type { TipAmount } from '../types';
import { checkAmount } from './checkAmount';

const limits = { min_value: 5, max_value: 50 };

test.each<[unknown, Partial<TipAmount>, string | undefined]>([
  [4.99, limits, 'Minimum value is 5'],
  [5, limits, undefined],
  [50, { ...limits, error: 'Maximum value is 50' }, undefined],
  [50.01, limits, 'Maximum value is 50'],
  [1, { ...limits, customize: { minimum_validation_error_message: 'Five or more' } }, 'Five or more'],
  [99, { ...limits, customize: { maximum_validation_error_message: 'Too kind' } }, 'Too kind'],
  [4, { min_value: 5, max_value: 3 }, 'Minimum value is 5'],
  [0, { max_value: 50 }, undefined],
  [undefined, limits, undefined],
])('an amount of %s within %o: %s', (value, rules, error) => {
  expect(checkAmount({ id: 1, type: 'input', value, ...rules }).error).toBe(error);
});
