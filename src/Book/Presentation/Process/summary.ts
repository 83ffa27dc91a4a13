import {
  findChoiceItemByType,
  getServiceDetailsFromChoiceItems,
  getSummaryChoiceItems,
  hasAnswer,
  sortByPosition,
  validateChoiceItems,
} from '#/Book/Data/Choices/choiceItems';
import type { ServiceDetailLine } from '#/Book/Data/types';
import type { ChoiceItem, TimeslotChoice } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { BookingProcessViewData } from './types';

// What the screen tells of the booking beside its questions.

/**
 * The answers up to the question that is shown, as they are now, and at the summary all of them. Those to questions that
 * are not shown can be edited.
 */
export function getServiceDetails(
  choices: readonly ChoiceItem[] = [],
  shown: readonly ChoiceItem[],
  isSummary?: boolean,
): ServiceDetailLine[] {
  const asked = isSummary ? undefined : shown.find(({ visible }) => visible);
  const inOrder = sortByPosition(choices);
  const end = asked ? inOrder.findIndex(({ id }) => isSameId(id, asked.id)) + 1 : inOrder.length;
  return inOrder.slice(0, end).flatMap((choice) => {
    const { choice_items, visible } = shown.find(({ id }) => id === choice.id) ?? choice;
    return getServiceDetailsFromChoiceItems(choice_items, !visible);
  });
}

/** What the answers to a question cost, as the summary and the picker of times show them. */
function listPrices(question: ChoiceItem): string {
  const time = findChoiceItemByType([question], 'timeslot')?.value;
  const [picked] = Array.isArray(time) ? (time as TimeslotChoice[]) : [];
  return [...getSummaryChoiceItems(question.choice_items), ...(picked?.choice_items ?? [])]
    .map(({ display_price, value }) => (display_price ? `${display_price} ${String(value)}` : ''))
    .sort()
    .join('');
}

/** The studio counts the price when the answers are saved. Until then the booking has that of the former ones. */
export const isPriceOutdated = ({
  booking_transaction,
  choice_items,
}: Pick<BookingProcessViewData, 'booking_transaction' | 'choice_items'>): boolean =>
  (booking_transaction?.service?.choices ?? []).some((saved) => {
    const shown = choice_items.find(({ id }) => id === saved.id);
    return !!shown && listPrices(shown) !== listPrices(saved);
  });

/** There is no price before there is a time. */
export const takesPromoCode = ({
  process_step,
  booking_transaction,
}: Pick<BookingProcessViewData, 'process_step' | 'booking_transaction'>): boolean =>
  process_step === 'checkout' ||
  ['on_availability', 'after_availability'].includes(booking_transaction?.state?.position ?? 'init');

/**
 * Whether one of the questions is on screen that come before the booking, and "Next" leads on from it. The search and the
 * postcode do that by themselves.
 */
export const isFirstQuestion = ({
  process_step,
  show_details,
  choice_items,
}: Pick<BookingProcessViewData, 'process_step' | 'show_details' | 'choice_items'>): boolean =>
  process_step === 'booking' &&
  !show_details &&
  choice_items.some(
    (question) =>
      question.visible && !['search', 'address'].some((type) => findChoiceItemByType([question], type) !== undefined),
  );

/** Whether "Next" has something to wait for. */
export const isNextDisabled = ({
  process_step,
  privacy_policy_agree,
  can_pay,
  is_next_held,
  choice_items,
}: Pick<
  BookingProcessViewData,
  'process_step' | 'privacy_policy_agree' | 'can_pay' | 'is_next_held' | 'choice_items'
>): boolean =>
  is_next_held ||
  (process_step === 'checkout' && !(privacy_policy_agree && can_pay)) ||
  choice_items.some((question) => question.visible && !isAnswered(question));

function isAnswered(question: ChoiceItem): boolean {
  const { required, choice_items: answers = [] } = question;
  // Some questions hold their answer themselves, such as that for the time.
  const asked = answers.length ? answers : [question];
  return (!required || asked.some(hasAnswer)) && validateChoiceItems(asked);
}
