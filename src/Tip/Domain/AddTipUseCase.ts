import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ITipAnalyticsEventsRepositoryType,
  ITipPayloadRepositoryType,
  ITipRepositoryType,
  type ITipAnalyticsEventsRepository,
  type ITipPayloadRepository,
  type ITipRepository,
} from '../Data/types';
import {
  ICoordinatorServiceType,
  IGetAnalyticEventParamsUseCaseType,
  type IAddTipUseCase,
  type ICoordinatorService,
  type IGetAnalyticEventParamsUseCase,
} from './types';

@injectable({
  dependencies: [
    ITipRepositoryType,
    ICoordinatorServiceType,
    ITipPayloadRepositoryType,
    ITipAnalyticsEventsRepositoryType,
    IGetAnalyticEventParamsUseCaseType,
  ],
})
export class AddTipUseCase implements IAddTipUseCase {
  constructor(
    private readonly repository: ITipRepository,
    private readonly coordinatorService: ICoordinatorService,
    private readonly payload: ITipPayloadRepository,
    private readonly analytics: ITipAnalyticsEventsRepository,
    private readonly getParams: IGetAnalyticEventParamsUseCase,
  ) {}

  execute(): Promise<string> {
    const tip = this.repository.tip.value;
    if (tip) this.repository.setTip({ ...tip, customize: { ...tip.customize, tipped: false } });
    const { value: _value, type: _type, ...ids } = this.getParams.execute();
    this.analytics.sendAddAnotherTipButtonTappedEvent(ids);
    return this.coordinatorService.navigateToTip(this.payload.getMode().value);
  }
}
