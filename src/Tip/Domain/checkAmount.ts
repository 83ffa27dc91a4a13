import type { TipAmount } from '../types';

/** Answers with the amount, and in it what is wrong with it, if anything is. */
export function checkAmount({ error: _former, ...amount }: TipAmount): TipAmount {
  const error = findError(amount);
  return error ? { ...amount, error } : amount;
}

function findError({ value, min_value: min, max_value: max, customize }: TipAmount): string | undefined {
  const typed = Number(value);
  if (typeof min === 'number' && typed < min) {
    return customize?.minimum_validation_error_message || `Minimum value is ${min}`;
  }
  if (typeof max === 'number' && typed > max) {
    return customize?.maximum_validation_error_message || `Maximum value is ${max}`;
  }
  return undefined;
}
