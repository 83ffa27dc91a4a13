import { injectable } from '#/Core/Frame/Container/injectable';
import { ITipAnalyticsEventsRepositoryType, type ITipAnalyticsEventsRepository } from '../Data/types';
import type { TipOption } from '../types';
import { getAnalyticEventParams } from './getAnalyticEventParams';
import type { OpenTip } from './OpenTip';
import type { ISetTipOptionUseCase } from './types';

@injectable({ dependencies: [ITipAnalyticsEventsRepositoryType] })
export class SetTipOptionUseCase implements ISetTipOptionUseCase {
  constructor(private readonly analytics: ITipAnalyticsEventsRepository) {}

  execute({ tip, opening }: OpenTip, choice_items: TipOption[]): void {
    if (!tip.value) return;
    tip.next({ ...tip.value, choice_items });
    const params = getAnalyticEventParams(opening, choice_items);
    // The analytics hear of the whole amount, not of each key.
    const isTyping = params.type === 'custom' && choice_items.find(({ value }) => value)?.focused;
    if (!isTyping) this.analytics.sendTipAmountSelectedEvent(params);
  }
}
