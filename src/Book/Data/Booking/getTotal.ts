/*
 * Picks the total row of the price breakdown, or undefined where a part is missing.
 */
import type { BookingTransaction, PriceRow } from '#/Book/types';

export const getTotal = (transaction?: BookingTransaction | null): PriceRow | undefined =>
  transaction?.price?.price_breakdown?.find(({ type }) => type === 'total');
