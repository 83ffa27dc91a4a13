/** A text of a request: anything else counts as an empty one. */
export const asText = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');
