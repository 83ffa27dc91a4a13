import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { DeleteReason } from './types';

/** One choice for each reason; `label` is that of the field for a comment. */
export const createChoices = (reasons: readonly DeleteReason[], label: string): ChoiceItem[] =>
  reasons.map((reason, id) => {
    const choice: ChoiceItem = { id, title: reason.label, type: 'select', value: reason.selected === true ? 1 : 0 };
    const comment: ChoiceItem = { id: 1, type: 'text', value: '', customize: { label } };
    return reason.requires_comment ? { ...choice, choice_items: [comment] } : choice;
  });

/** Touching a reason chooses it, even when its switch says off: one reason can follow another, but not none. */
export const choose = (choices: readonly ChoiceItem[], chosen: ChoiceItem): ChoiceItem[] =>
  choices.map((choice) => (choice.id === chosen.id ? { ...chosen, value: 1 } : { ...choice, value: 0 }));

/** What the customer has written to the chosen reason, else the reason itself. */
export function getComment(choices: readonly ChoiceItem[]): string | undefined {
  const chosen = choices.find(({ value }) => value);
  const detail = chosen?.choice_items?.find(({ value }) => value);
  return (detail && getText(detail)) || (chosen && getText(chosen)) || undefined;
}

const getText = ({ type, value, title }: ChoiceItem): string => (type === 'text' ? String(value) : (title ?? ''));
