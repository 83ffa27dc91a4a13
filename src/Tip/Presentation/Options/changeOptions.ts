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

/** Keypads of many countries have a comma and no point. The sign of the currency stands beside the field. */
export const cleanAmount = (text: string): string => text.replace(',', '.').replace(/[$¢£¥\u20a0-\u20cf]/g, '');

export const withAmount = (option: TipOption, { id }: TipAmount, value: number | string): TipOption => ({
  ...option,
  focused: true,
  choice_items: option.choice_items?.map((item) => (isSameId(item.id, id) ? { ...item, value } : item)),
});
