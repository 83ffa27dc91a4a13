import { hasAnswer } from '#/Book/Data/Choices/choiceItems';
import type { ChoiceItem } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';

/**
 * Changes travel as functions, from the item up through all that hold it: an upload may end long after the item was
 * drawn, and then changes the item as it is by that time.
 */
export type Change = (item: ChoiceItem) => ChoiceItem;
export type ChangeItem = (id: ChoiceItem['id'], change: Change) => void;

/**
 * The list with the changed item. Of several radios one is chosen, and the answers beside them stay. A radio that stands
 * alone, such as "Nothing hurts", takes the place of all other answers.
 */
export function changeItem(items: ChoiceItem[], id: ChoiceItem['id'], change: Change): ChoiceItem[] {
  const current = items.find((item) => isSameId(item.id, id));
  if (!current) return items;
  const changed = change(current);
  if (changed.type !== 'radio') return items.map((item) => (item === current ? changed : item));
  const chosen = hasAnswer(changed) ? changed : { ...changed, value: 1 };
  const isAlone = items.filter(({ type }) => type === 'radio').length === 1;
  return items.map((item) => {
    if (item === current) return chosen;
    return hasAnswer(item) && (isAlone || item.type === 'radio') ? { ...item, value: 0 } : item;
  });
}

/** Changes what is within an item that holds others. */
export const changeWithin =
  (id: ChoiceItem['id'], change: Change): Change =>
  (parent) => ({ ...parent, choice_items: changeItem(parent.choice_items ?? [], id, change) });

export const setValue =
  (value: unknown): Change =>
  (item) => ({ ...item, value });

/** What a press on an option asks for. */
export const toggle: Change = (item) => ({ ...item, value: hasAnswer(item) ? 0 : 1 });

/** Counts the item up, as far as there may be more of it. */
export const addOne: Change = (item) => {
  const count = (Number(item.value) || 0) + 1;
  return count > (item.max_value ?? Infinity) ? item : { ...item, value: count };
};
