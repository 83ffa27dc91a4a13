import { updateChoiceItem } from '#/Book/Data/Choices/choiceItems';
import type { BookingTransaction, ChoiceItem, Id } from '#/Book/types';
import { saveAt } from '../bookings';
import { getShownPosition } from '../positions';
import type { ProcessContext } from '../ProcessContext';
import { keepShown, takeAnswers } from '../shownChoices';

export interface SavedAnswers {
  transaction: BookingTransaction;
  choice_items: ChoiceItem[];
}

/**
 * Saves what is answered so far. The questions on screen stay there, also when the booking stands elsewhere by now: the
 * answer to a step may have got lost.
 */
export async function saveAnswers(
  context: ProcessContext,
  id: Id,
  shown: ChoiceItem[],
  tip?: ChoiceItem,
): Promise<SavedAnswers> {
  const { bookings } = context;
  const { value: held } = await bookings.getBookingTransaction(id);
  const answers = takeAnswers(held.service?.choices, shown);
  // The tip stands within one of the questions.
  const choices = tip ? updateChoiceItem(answers, tip).choice_items : answers;
  const transaction = await saveAt(context, held, getShownPosition(shown, held.state?.position), { choices });
  const choice_items = await bookings.getBookingTransactionChoices(id);
  const kept = keepShown(choice_items, answers);
  return { transaction, choice_items: kept.some(({ visible }) => visible) ? kept : choice_items };
}
