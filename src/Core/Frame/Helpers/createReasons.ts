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

/**
 * One choice for each reason, whose id is the reason's place in the business's list: null leaves out a place. `commentLabel`
 * is that of the field for a comment.
 */
export const createReasons = (reasons: ReadonlyArray<Reason | null>, commentLabel: string): ChoiceItem[] =>
  reasons.flatMap((reason, id) => {
    if (!reason) return [];
    const { label, name, selected, requires_comment } = reason;
    return {
      id,
      type: 'select',
      title: label || name,
      value: selected === true ? 1 : 0,
      ...(requires_comment && {
        choice_items: [{ id: 1, type: 'text', value: '', customize: { label: commentLabel } }],
      }),
    };
  });
