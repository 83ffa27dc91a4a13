import { BOOKING_POSITIONS, type BookingPosition, type ChoiceItem, type WireChoiceItem } from '#/Book/types';
import type { ServiceDetailLine } from '../types';

// What a booking asks is a tree of items. Their ids compare exactly: 7 and "7" are two items.

const getChildren = (item: ChoiceItem): ChoiceItem[] => item.choice_items ?? [];

/** An empty list or record is an answer, 0 and an empty text are none. */
export const hasAnswer = ({ value }: ChoiceItem): boolean => Boolean(value);

/** An item comes before its children, and these before its next sibling. */
export function findChoiceItemByType(items: readonly ChoiceItem[], type: string): ChoiceItem | undefined {
  for (const item of items) {
    const found = item.type === type ? item : findChoiceItemByType(getChildren(item), type);
    if (found) return found;
  }
  return undefined;
}

export const findAuthorizationChoiceItem = (items: readonly ChoiceItem[]): ChoiceItem | undefined =>
  findChoiceItemByType(items, 'authorization');

export const findSearchChoiceItem = (items: readonly ChoiceItem[]): ChoiceItem | undefined =>
  findChoiceItemByType(items, 'search');

export const findAvailabilityChoiceItem = (items: readonly ChoiceItem[]): ChoiceItem | undefined =>
  findChoiceItemByType(items, 'availability');

/** Where the item stands that has the id, or that holds the one which has it; -1 without any. */
export const findChoiceItem = (items: readonly ChoiceItem[], id: ChoiceItem['id']): number =>
  items.findIndex((item) => item.id === id || findChoiceItem(getChildren(item), id) >= 0);

/** The tip and the sign-in have screens of their own: the summary leads to the one, and comes after the other. */
const isDrawnAt = ({ type }: ChoiceItem, position: BookingPosition): boolean =>
  type !== 'tip' && !(type === 'authorization' && position === 'on_summary');

/** What the booking asks at the position. */
export const getChoicesByPosition = (items: readonly ChoiceItem[], position: BookingPosition): ChoiceItem[] =>
  items.filter((item) => item.positions?.includes(position) && isDrawnAt(item, position));

const getFirstPosition = ({ positions = [] }: ChoiceItem): number => BOOKING_POSITIONS.indexOf(positions[0]!);

/** In the order in which customers come to them. The studio may list them otherwise. */
export const sortByPosition = (items: readonly ChoiceItem[]): ChoiceItem[] =>
  [...items].sort((one, other) => getFirstPosition(one) - getFirstPosition(other));

export const getChoicesOnSummary = (items: readonly ChoiceItem[] = []): ChoiceItem[] =>
  getChoicesByPosition(items, 'on_summary');

/**
 * Whether the customer may go on. Of radios one has to be chosen, and the rest of their list doesn't matter; one that
 * stands alone, such as "Nothing hurts", may give way to other answers. One required item makes its whole list strict:
 * times must be picked, and groups are looked into although they have no answer.
 */
export function validateChoiceItems(items: readonly ChoiceItem[] = []): boolean {
  const radios = items.filter(({ type }) => type === 'radio');
  const chosen = radios.find(hasAnswer);
  const isReplaced = radios.length === 1 && !chosen && items.some(hasAnswer);
  if (radios.length > 0 && !isReplaced) {
    const options = chosen ? getChildren(chosen) : [];
    return chosen !== undefined && (options.length === 0 || options.some(hasAnswer)) && validateChoiceItems(options);
  }
  const isStrict = items.some(({ required }) => required);
  return items.every((item) => {
    if (isStrict && item.type === 'timeslot') return Array.isArray(item.value) && item.value.length > 0;
    const isAsked = hasAnswer(item) || (isStrict && item.type === 'default');
    return !isAsked || validateChoiceItems(getChildren(item));
  });
}

/** What the summary lists: an item without an answer takes all that it holds with it. */
export const getSummaryChoiceItems = (items: readonly ChoiceItem[] = []): ChoiceItem[] =>
  items.flatMap((item) =>
    item.is_in_summary && hasAnswer(item) ? [item, ...getSummaryChoiceItems(getChildren(item))] : [],
  );

export const getServiceDetailsFromChoiceItems = (
  items: readonly ChoiceItem[] | undefined,
  can_edit: boolean,
): ServiceDetailLine[] =>
  getSummaryChoiceItems(items).map(({ id, type, value, display_price, summary_title, title = '' }) => {
    const name = summary_title || title;
    return { id, can_edit, caption: display_price, title: type === 'stepper' ? `${String(value)} ${name}` : name };
  });

/** The answers as the server takes them. A question for the sign-in is the device's own affair. */
export const sterilizeChoiceItems = (items: readonly ChoiceItem[] = []): WireChoiceItem[] =>
  items
    .filter(({ type }) => type !== 'authorization')
    .map(({ id, value, choice_items }) => ({
      id,
      ...(value !== undefined && { value }),
      ...(choice_items && { choice_items: sterilizeChoiceItems(choice_items) }),
    }));

/** Marks the items themselves, down to the last option. */
export const makeChoiceItemsVisible = (items: readonly ChoiceItem[] = []): ChoiceItem[] =>
  items.map((item) => Object.assign(item, { visible: true, choice_items: makeChoiceItemsVisible(getChildren(item)) }));

const mergeItem = (item: ChoiceItem, update?: ChoiceItem): ChoiceItem => ({
  ...item,
  ...update,
  choice_items: updateChoiceItems(getChildren(item), update?.choice_items),
});

/** Lays the updates over the items that have their ids; others than these never join the list. */
export const updateChoiceItems = (
  items: readonly ChoiceItem[] = [],
  updates: readonly ChoiceItem[] = [],
): ChoiceItem[] =>
  items.map((item) =>
    mergeItem(
      item,
      updates.find(({ id }) => id === item.id),
    ),
  );

/** Lays the changed item over the first one that has its id, however deep that stands. */
export function updateChoiceItem(
  items: readonly ChoiceItem[],
  changed: ChoiceItem,
): { choice_items: ChoiceItem[]; is_updated: boolean } {
  let is_updated = false;
  const choice_items = items.map((item) => {
    if (is_updated) return item;
    if (item.id === changed.id) {
      is_updated = true;
      return mergeItem(item, changed);
    }
    const within = updateChoiceItem(getChildren(item), changed);
    is_updated = within.is_updated;
    return is_updated ? { ...item, choice_items: within.choice_items } : item;
  });
  return { choice_items, is_updated };
}
