import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { TipAmount, TipOption } from '#/Tip/types';

/** Chooses the option in the form in which it is given. The others keep what was typed into them. */
export const choose = (options: readonly TipOption[] = [], chosen: TipOption): TipOption[] =>
  options.map((option) => {
    if (isSameId(option.id, chosen.id)) return { ...chosen, value: 1 };
    // Closing the keyboard later would choose it again.
    const { focused: _, ...others } = option;
    return { ...others, value: 0 };
  });

/** Reads what a customer has typed so far. Nothing when that is no number. */
export function readAmount(text: string): number | undefined {
  const digits = text.trim();
  if (!digits) return 0;
  return /^[+-]?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d+)?$/i.test(digits) ? Number(digits) : undefined;
}

/** Keypads of many countries have a comma and no point. */
export const withPoint = (text: string): string => text.replace(',', '.');

export const withAmount = (option: TipOption, { id }: TipAmount, value: number): TipOption => ({
  ...option,
  focused: true,
  choice_items: option.choice_items?.map((item) => (isSameId(item.id, id) ? { ...item, value } : item)),
});
