import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ITipAnalyticsEventsRepositoryType,
  ITipRepositoryType,
  type ITipAnalyticsEventsRepository,
  type ITipRepository,
} from '../Data/types';
import type { TipOption } from '../types';
import {
  IGetAnalyticEventParamsUseCaseType,
  type IGetAnalyticEventParamsUseCase,
  type ISetTipOptionUseCase,
} from './types';

@injectable({
  dependencies: [ITipRepositoryType, ITipAnalyticsEventsRepositoryType, IGetAnalyticEventParamsUseCaseType],
})
export class SetTipOptionUseCase implements ISetTipOptionUseCase {
  constructor(
    private readonly repository: ITipRepository,
    private readonly analytics: ITipAnalyticsEventsRepository,
    private readonly getParams: IGetAnalyticEventParamsUseCase,
  ) {}

  execute(choice_items: TipOption[]): void {
    const { tip } = this.repository;
    if (!tip.value) return;
    this.repository.setTip({ ...tip.value, choice_items });
    const params = this.getParams.execute(choice_items);
    // The analytics hear of the whole amount, not of each key.
    const isTyping = params.type === 'custom' && choice_items.find(({ value }) => value)?.focused;
    if (!isTyping) this.analytics.sendTipAmountSelectedEvent(params);
  }
}
