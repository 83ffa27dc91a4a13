import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';

/** A copy of an item or a group, with the changed item in the place of the one that it was. */
export const withItem = <P extends { choice_items?: ChoiceItem[] }>(parent: P, changed: ChoiceItem): P => ({
  ...parent,
  choice_items: parent.choice_items?.map((item) => (item.id === changed.id ? changed : item)),
});
