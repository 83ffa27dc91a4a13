import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';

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
