import type { FieldStatus } from './types';

const ACCOUNT_NUMBER = 8;
const SORT_CODE = 6;
/** The length of a sort code with its two hyphens. */
const WRITTEN_SORT_CODE = 8;

export const getRawValue = (text: string): string => text.replace(/[\s-]/g, '');

/** Positions are counted from 1. */
export const addGaps = (text: string | undefined, positions: number[]): string =>
  Array.from(text ?? '', (character, index) => character + (positions.includes(index + 1) ? ' ' : '')).join('');

export const formatAccountNumber = getRawValue;

/** Writes a sort code as banks do: "12-34-56". */
export const formatSortCode = (text: string): string =>
  addGaps(getRawValue(text), [2, 4]).replaceAll(' ', '-').replace(/-$/, '');

export function validateAccountNumber(text: string): FieldStatus {
  if (text.length === ACCOUNT_NUMBER) return 'valid';
  return text.length < ACCOUNT_NUMBER ? 'incomplete' : 'invalid';
}

export function validateSortCode(text: string): FieldStatus {
  if (getRawValue(text).length === SORT_CODE) return 'valid';
  return text.length < WRITTEN_SORT_CODE ? 'incomplete' : 'invalid';
}

/** The fields that take digits alone. */
export const numbers = {
  account_number: { length: ACCOUNT_NUMBER, format: formatAccountNumber, validate: validateAccountNumber },
  bank_sort_code: { length: SORT_CODE, format: formatSortCode, validate: validateSortCode },
};
