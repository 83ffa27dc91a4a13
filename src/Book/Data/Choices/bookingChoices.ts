import type { BookableService, BookingTransaction, ChoiceItem } from '#/Book/types';
import { getChoicesByPosition, makeChoiceItemsVisible } from './choiceItems';

// What a booking asks next. The marks are made on the given records themselves: all who read the booking see the same.

/** Questions come one after the other: the first is shown, and those that have been reached stay so. */
const show = (choices: ChoiceItem[], isSummary = false): ChoiceItem[] =>
  choices.map((choice, index) =>
    Object.assign(choice, {
      visible: index === 0 || isSummary || choice.visible,
      choice_items: makeChoiceItemsVisible(choice.choice_items),
    }),
  );

/** The questions at the booking's position. The summary shows all of them at once. */
export function showChoicesOfBooking({ service, state }: BookingTransaction): ChoiceItem[] {
  const position = state?.position || 'init';
  return show(getChoicesByPosition(service?.choices ?? [], position), position === 'on_summary');
}

/** The questions that come before there is a booking. */
export function showFirstChoices({ choices = [] }: BookableService): ChoiceItem[] {
  const first = show(getChoicesByPosition(choices, 'init'));
  for (const choice of first)
    choice.customize = { ...choice.customize, text_align: choice.customize?.text_align || 'center' };
  return first;
}

/** The search for the service that is to be booked. */
export const createWelcomeChoice = (title: string, description: string): ChoiceItem => ({
  id: -1,
  type: 'default',
  positions: ['init'],
  title,
  description,
  visible: true,
  customize: { text_align: 'center' },
  choice_items: [{ id: -2, visible: true, type: 'search' }],
});
