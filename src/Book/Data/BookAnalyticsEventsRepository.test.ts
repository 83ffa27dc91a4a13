/*
 * Checks what a purchase sends to analytics and that a rejecting data source leaves its caller
 * undisturbed. The fake one records its arguments before it throws, so the payload can be read
 * although the sending fails.
 */
import type { EventData, IAnalyticsDataSource } from '#/Core/Data/Analytics/types';
import { BookAnalyticsEventsRepository } from './BookAnalyticsEventsRepository';

test('a purchase lists what the summary shows; that the analytics fail disturbs nobody', async () => {
  const warn = jest.spyOn(console, 'warn').mockReturnValue();
  const sent: unknown[] = [];
  const sendEvent = async (module: string, event: string, data?: EventData) => {
    sent.push(module, event, data);
    throw new Error('Blocked');
  };
  // Towel has no is_in_summary and must stay out of the items. Oil has the text '1', not a number,
  // and counts as one.
  const choices = [
    { id: 1, type: 'stepper', title: 'Guests', value: 3, is_in_summary: true },
    { id: 2, type: 'checkbox', title: 'Oil', value: '1', is_in_summary: true },
    { id: 3, type: 'checkbox', title: 'Towel', value: 1 },
  ];
  new BookAnalyticsEventsRepository({ sendEvent } as unknown as IAnalyticsDataSource).sendPurchaseEvent({
    id: 9,
    reference_number: 'L9',
    service: { id: 101, title: 'Massage', choices },
  });
  expect(sent).toMatchObject([
    'book',
    'purchase',
    {
      resource_id: '9',
      ecommerce: {
        transaction_id: 9,
        selected_service: 'Massage',
        reference_number: 'L9',
        coupon: null,
        items: [
          { item_id: 1, item_name: 'Guests', quantity: 3 },
          { item_id: 2, item_name: 'Oil', quantity: 1 },
        ],
      },
    },
  ]);
  // The rejection is handled after sendPurchaseEvent has returned, so the warning can be counted
  // only a turn later.
  await new Promise(setImmediate);
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});
