import { findSearchChoiceItem, sterilizeChoiceItems, updateChoiceItem } from '#/Book/Data/Choices/choiceItems';
import { newBooking } from '#/Book/Domain/newBooking';
import type { BookingProcessState } from '#/Book/Domain/types';
import type { BookableService, BookingTransaction, ChoiceItem } from '#/Book/types';
import { canGoBack, getCustomer, load } from '../bookings';
import type { ProcessContext } from '../ProcessContext';
import { showOnly } from '../shownChoices';

/** Without a booking there is the search for a service. */
export async function showSearch(context: ProcessContext): Promise<BookingProcessState> {
  const [loaded, choice_items] = await Promise.all([load(context), context.bookings.getBookingTransactionChoices()]);
  context.buyer ??= loaded.user;
  return { ...loaded, process_step: 'booking', choice_items, can_go_back: canGoBack(context), tip: null };
}

/** What follows on the search for a service: questions that come before the booking, or else the booking itself. */
export async function begin(
  context: ProcessContext,
  shown: ChoiceItem[],
): Promise<{ questions: ChoiceItem[] } | { transaction: BookingTransaction }> {
  const search = findSearchChoiceItem(shown);
  const chosen = search?.value as BookableService | undefined;
  if (!chosen) throw new Error('Service is required!');
  const answers = shown.filter(({ choice_items = [] }) => !findSearchChoiceItem(choice_items));
  if (answers.length) return { transaction: await createBooking(context, chosen, answers) };
  const service = await context.services.getServiceWithInitChoices(chosen.id);
  const questions = await context.bookings.getBookingTransactionChoices(undefined, service);
  if (!questions.length) return { transaction: await createBooking(context, service, answers) };
  // The booking is made of the whole record, once these have been answered.
  const found = updateChoiceItem(shown, { ...search!, value: service }).choice_items;
  return { questions: [...showOnly(found), ...questions] };
}

async function createBooking(
  context: ProcessContext,
  service: BookableService,
  answers: ChoiceItem[],
): Promise<BookingTransaction> {
  const { user, phones } = await getCustomer(context);
  const { phone } = context.configuration.configuration.value;
  const { value: transaction } = await context.bookings.saveBookingTransaction({
    ...newBooking(user, service, phone),
    phones: user?.phones && phones.filter((one) => one.default),
    service: { id: service.id, ...(answers.length && { choices: sterilizeChoiceItems(answers) }) },
  });
  return transaction;
}
