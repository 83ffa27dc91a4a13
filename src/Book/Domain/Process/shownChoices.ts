import { makeChoiceItemsVisible } from '#/Book/Data/Choices/choiceItems';
import type { ChoiceItem } from '#/Book/types';

// The screen has a copy of the questions, with the customer's answers. `visible` tells which of them it shows now.

/** The booking's questions, with what the customer has answered on the screen. */
export const takeAnswers = (choices: readonly ChoiceItem[] = [], shown: readonly ChoiceItem[]): ChoiceItem[] =>
  choices.map((choice) => shown.find(({ id }) => id === choice.id) ?? choice);

/** As `takeAnswers`, on the way back, where all that a question holds can be seen. */
export const takeAnswersBack = (choices: readonly ChoiceItem[] = [], shown: readonly ChoiceItem[]): ChoiceItem[] =>
  takeAnswers(choices, shown).map((choice) => ({
    ...choice,
    choice_items: makeChoiceItemsVisible(choice.choice_items),
  }));

/** The next question in place of the last one on screen; nothing when that was the last of all. */
export function showNext(shown: readonly ChoiceItem[]): ChoiceItem[] | undefined {
  const last = shown.findLastIndex(({ visible }) => visible);
  if (!shown[last + 1]) return undefined;
  return shown.map((choice, index) =>
    index === last || index === last + 1 ? { ...choice, visible: index > last } : choice,
  );
}

export const showOnly = (choices: readonly ChoiceItem[], shown?: ChoiceItem): ChoiceItem[] =>
  choices.map((choice) => ({ ...choice, visible: choice === shown }));

/** The server's new record of the questions, of which the same are on screen as before. */
export const keepShown = (choices: readonly ChoiceItem[], shown: readonly ChoiceItem[]): ChoiceItem[] =>
  choices.map((choice) => ({ ...choice, visible: shown.some(({ id, visible }) => id === choice.id && visible) }));
