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
 * Whether the text stands for the value already. A number equals every text that reads as that number: otherwise no
 * customer could type "5." or empty the field where the caller keeps numbers. No value differs from an empty text.
 */
export const isSame = (text: string, value: FieldValue): boolean =>
  typeof value === 'number' ? Object.is(Number(text), value) : text === value;
