import type { TipChoiceItem, TipOption, WireTipChoice } from '../types';

/** What the server and the host need of choices: which they are, and their answers. */
export const parseChoiceItems = (items: readonly WireTipChoice[]): WireTipChoice[] =>
  items.map(({ id, value, choice_items }) => ({
    id,
    value,
    ...(choice_items && { choice_items: parseChoiceItems(choice_items) }),
  }));

/** The whole tip, as the host hears of it. */
export const describeTip = (tip: TipChoiceItem | undefined): WireTipChoice => ({
  id: tip?.id,
  choice_items: parseChoiceItems(tip?.choice_items ?? []),
});

/** Nothing but the number 1 counts, for the server sees it so as well. */
export const findChosen = (options: readonly TipOption[] = []): TipOption | undefined =>
  options.find(({ value }) => value === 1);
