import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';

/** Why members leave, as the server lists it. It knows a reason by its place in that list. */
export interface CancelMembershipReason {
  label?: string;
  name?: string;
  selected?: boolean;
  requires_comment?: boolean;
}

export const createReason = (
  { label, name, selected, requires_comment }: CancelMembershipReason,
  place: number,
): ChoiceItem => ({
  id: place,
  type: 'select',
  title: label || name,
  value: selected ? 1 : 0,
  ...(requires_comment && {
    choice_items: [{ id: 1, type: 'text', value: '', customize: { label: 'Please specify' } }],
  }),
});
