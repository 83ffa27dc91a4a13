import type { TipOpening, TipOption } from '../types';
import { getAnalyticEventParams } from './getAnalyticEventParams';

const option = (change: Partial<TipOption>): TipOption => ({ id: 1, type: 'radio', value: 1, ...change });

test.each<[string, TipOption[], TipOpening, object]>([
  ['an option', [option({ value: 0 }), option({ title: '10%' })], {}, { value: '10%', type: 'predefined' }],
  ['nothing', [], {}, { value: '', type: 'predefined' }],
  [
    'an amount for a booking',
    [option({ title: 'Own', choice_items: [{ id: 2, type: 'input', value: 12.5 }] })],
    { booking_id: 42, booking_transaction_id: 0, position: '' },
    { value: '12.5', type: 'custom', booking_id: '42' },
  ],
])('the analytics hear of %s', (_, options, opening, expected) => {
  expect(getAnalyticEventParams(opening, options)).toEqual(expected);
});
