/*
 * Turns a booking into a purchase event for analytics. The payload is built in full before
 * tellAnalytics gets it, and nobody waits for the sending, so the caller goes on at once. The
 * items come from the choices for the summary: a value that is a number becomes the quantity,
 * anything else counts as 1.
 */
import { tellAnalytics } from '#/Core/Data/Analytics/tellAnalytics';
import { IAnalyticsDataSourceType, type IAnalyticsDataSource } from '#/Core/Data/Analytics/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { BookConfig } from '../BookConfig';
import type { BookingTransaction } from '../types';
import { getSummaryChoiceItems } from './Choices/choiceItems';
import type { IBookAnalyticsEventsRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IAnalyticsDataSourceType] })
export class BookAnalyticsEventsRepository implements IBookAnalyticsEventsRepository {
  constructor(private readonly analytics: IAnalyticsDataSource) {}

  sendPurchaseEvent(transaction: BookingTransaction): void {
    // The id goes out twice: for booking 9 as the text '9' in resource_id and unchanged as 9 in
    // transaction_id.
    const data = { resource_type: 'book', resource_id: String(transaction.id), ecommerce: createPurchase(transaction) };
    // Not awaited on purpose: a purchase is complete whether or not analytics can be reached.
    void tellAnalytics(this.analytics, BookConfig.moduleName, 'purchase', data);
  }
}

/** With every field that the analytics service has for a purchase, also those that a booking leaves empty. */
const createPurchase = ({ id, service, price, ...transaction }: BookingTransaction) => ({
  transaction_id: id,
  selected_service: service?.title || '',
  reference_number: transaction.reference_number || '',
  address_display: transaction.address_display_text || '',
  username: transaction.email || '',
  membership: null,
  membership_price: null,
  app_time: null,
  affiliation: null,
  value: 0,
  payment_method: transaction.payment_method_title || '',
  tax: null,
  shipping: null,
  currency: null,
  coupon: transaction.voucher || null,
  transaction_total: 0,
  items: getSummaryChoiceItems(service?.choices).map((item) => ({
    item_name: item.title,
    item_id: item.id,
    price,
    item_category: null,
    item_variant: null,
    quantity: typeof item.value === 'number' ? item.value : 1,
  })),
});
