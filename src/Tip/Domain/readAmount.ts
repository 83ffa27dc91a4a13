/** Reads what a customer has typed so far. Nothing when that is no number. */
export function readAmount(text: string): number | undefined {
  const digits = text.trim();
  if (!digits) return 0;
  return /^[+-]?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d+)?$/i.test(digits) ? Number(digits) : undefined;
}

/** Whether this is a text that a customer has typed in place of an amount. */
export const isUnreadable = (value: unknown): boolean => typeof value === 'string' && readAmount(value) === undefined;
