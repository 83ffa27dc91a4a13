import type { ChoiceItem } from '../Contracts/choices';

/** Why a customer may want to leave, as the business puts it. */
export interface Reason {
  label?: string;
  /** In place of a label. */
  name?: string;
  /** Chosen from the start. */
  selected?: boolean;
  /** Offers a field for a comment. */
  requires_comment?: boolean;
}

/** One choice for each reason, whose id is the reason's place. `commentLabel` is that of the field for a comment. */
export const createReasons = (reasons: readonly Reason[], commentLabel: string): ChoiceItem[] =>
  reasons.map(({ label, name, selected, requires_comment }, id) => ({
    id,
    type: 'select',
    title: label || name,
    value: selected === true ? 1 : 0,
    ...(requires_comment && {
      choice_items: [{ id: 1, type: 'text', value: '', customize: { label: commentLabel } }],
    }),
  }));
