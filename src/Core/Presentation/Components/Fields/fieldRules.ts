export type FieldValue = string | number | null | undefined;

/** What border and label tell, in the order in which their colours follow each other. */
export const looks = { resting: 0, focused: 1, error: 2 } as const;
export type FieldLook = (typeof looks)[keyof typeof looks];

export const getLook = (error: string, isActive: boolean): FieldLook => {
  if (error) return looks.error;
  return isActive ? looks.focused : looks.resting;
};

/** What a field shows of its caller's value. */
export const toText = (value: FieldValue): string =>
  typeof value === 'string' || (typeof value === 'number' && !Number.isNaN(value)) ? String(value) : '';

/**
 * A number equals every text that reads as that number. Otherwise nobody could type "5." or empty the field where the
 * caller keeps numbers. No value is not the same as an empty text.
 */
const isSame = (text: string, value: FieldValue): boolean =>
  typeof value === 'number' ? Object.is(Number(text), value) : text === value;

/** Value and text as they were when the field last compared them. */
export interface Compared {
  value: FieldValue;
  text: string;
}

/** Whether a field has to show its caller's value in the place of its text. `last` is absent at the mount. */
export function isToAdopt(text: string, value: FieldValue, last: Compared | undefined): boolean {
  if (isSame(text, value)) return false;
  if (!last || !Object.is(value, last.value)) return true;
  // The value stands although the text has changed: the caller does not want what was typed. One without a value has no
  // say in it. And what was made of the value is reported once, or a caller that answers by drawing anew never ends.
  return value !== undefined && value !== null && text !== last.text;
}
