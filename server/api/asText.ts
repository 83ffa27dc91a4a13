/** Of what a request holds: anything else counts as an empty text. */
export const asText = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');
