import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';

interface Plan {
  choice_items?: ChoiceItem[];
}

/** Whether the customer still has to choose one. */
export const lacksOption = (plan: Plan | null | undefined): boolean =>
  !!plan?.choice_items?.length && !plan.choice_items.some(({ value }) => value);

/**
 * A copy of the plan with this option and no other. The plan itself when that would leave none: a press on the chosen
 * option asks to take it back.
 */
export const chooseOption = <P extends Plan>(plan: P, option: ChoiceItem): P =>
  option.value
    ? {
        ...plan,
        choice_items: plan.choice_items?.map((item) => (item.id === option.id ? option : { ...item, value: 0 })),
      }
    : plan;
