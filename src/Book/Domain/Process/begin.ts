/*
 * Leads from the chosen search result to a booking, in one call or two. The first call may answer
 * with the service's own questions. Once these come back in `shown`, the next call saves the
 * booking with them as its answers. Nothing is remembered here between the calls: what `shown`
 * holds decides which way it goes.
 */
import { findSearchChoiceItem, sterilizeChoiceItems } from '#/Book/Data/choiceItems';
import type { BookableService, BookingTransaction, ChoiceItem } from '#/Book/types';
import { newBooking } from '../newBooking';
import { getCustomer } from './bookings';
import { showOnly } from './shownChoices';
import type { Tools } from './Tools';

/** What follows on the search for a service: questions that come before the booking, or else the booking itself. */
export async function begin(
  tools: Tools,
  shown: ChoiceItem[],
): Promise<{ questions: ChoiceItem[] } | { transaction: BookingTransaction }> {
  const chosen = findSearchChoiceItem(shown)?.value as BookableService | undefined;
  if (!chosen) throw new Error('Service is required!');
  const service = await tools.services.getServiceWithInitChoices(chosen.id);
  const answers = shown.filter(({ choice_items = [] }) => !findSearchChoiceItem(choice_items));
  if (!answers.length) {
    // With the search alone in `shown`, `answers` is empty and the questions are fetched; with one
    // more item it has a length of 1 and the booking follows at once. `showOnly` without a second
    // argument hides all that was on screen.
    const questions = await tools.bookings.getBookingTransactionChoices(undefined, service);
    if (questions.length) return { questions: [...showOnly(shown), ...questions] };
  }
  return { transaction: await createBooking(tools, service, answers) };
}

async function createBooking(
  tools: Tools,
  service: BookableService,
  answers: ChoiceItem[],
): Promise<BookingTransaction> {
  const { user, phones } = await getCustomer(tools);
  const { phone } = tools.configuration.configuration.value;
  const { value: transaction } = await tools.bookings.saveBookingTransaction({
    ...newBooking(user, service, phone),
    phones: user?.phones && phones.filter((one) => one.default),
    service: { id: service.id, ...(answers.length && { choices: sterilizeChoiceItems(answers) }) },
  });
  return transaction;
}
