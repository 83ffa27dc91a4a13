import type { AnalyticEventParams } from '../Data/types';
import type { TipOpening, TipOption } from '../types';

/** The ids are those that the tip was opened with. */
export function getAnalyticEventParams(
  { booking_transaction_id, position, booking_id }: TipOpening,
  options: readonly TipOption[] = [],
): AnalyticEventParams {
  const chosen = options.find(({ value }) => value);
  const amount = chosen?.choice_items?.[0];
  const given = Object.entries({ booking_transaction_id, position, booking_id }).filter(([, id]) => id);
  return {
    value: amount ? String(Number(amount.value) || 0) : (chosen?.title ?? ''),
    type: amount ? 'custom' : 'predefined',
    ...Object.fromEntries(given.map(([key, id]) => [key, String(id)])),
  };
}
