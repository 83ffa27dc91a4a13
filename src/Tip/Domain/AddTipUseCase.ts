import { injectable } from '#/Core/Frame/Container/injectable';
import { ITipAnalyticsEventsRepositoryType, type ITipAnalyticsEventsRepository } from '../Data/types';
import { getAnalyticEventParams } from './getAnalyticEventParams';
import type { OpenTip } from './OpenTip';
import { ICoordinatorServiceType, type IAddTipUseCase, type ICoordinatorService } from './types';

@injectable({ dependencies: [ICoordinatorServiceType, ITipAnalyticsEventsRepositoryType] })
export class AddTipUseCase implements IAddTipUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly analytics: ITipAnalyticsEventsRepository,
  ) {}

  execute(open: OpenTip): Promise<string> {
    const tip = open.tip.value;
    if (tip) open.tip.next({ ...tip, customize: { ...tip.customize, tipped: false } });
    const { value: _value, type: _type, ...ids } = getAnalyticEventParams(open.opening);
    this.analytics.sendAddAnotherTipButtonTappedEvent(ids);
    return this.coordinatorService.navigateToTip(open);
  }
}
