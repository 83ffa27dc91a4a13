import { injectable } from '#/Core/Frame/Container/injectable';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { describeTip, findChosen } from '../Data/tipChoices';
import {
  ITipAnalyticsEventsRepositoryType,
  ITipEventsRepositoryType,
  ITipPayloadRepositoryType,
  ITipRepositoryType,
  type ITipAnalyticsEventsRepository,
  type ITipEventsRepository,
  type ITipPayloadRepository,
  type ITipRepository,
} from '../Data/types';
import type { Id, TipChoiceItem } from '../types';
import { checkAmount } from './checkAmount';
import { isUnreadable } from './readAmount';
import {
  IContinueUseCaseType,
  ICoordinatorServiceType,
  IGetAnalyticEventParamsUseCaseType,
  ISetTipOptionUseCaseType,
  type IContinueUseCase,
  type ICoordinatorService,
  type IGetAnalyticEventParamsUseCase,
  type ISendTipUseCase,
  type ISetTipOptionUseCase,
} from './types';

@injectable({
  dependencies: [
    ITipRepositoryType,
    ITipPayloadRepositoryType,
    ICoordinatorServiceType,
    IContinueUseCaseType,
    ISetTipOptionUseCaseType,
    ITipEventsRepositoryType,
    IGetAnalyticEventParamsUseCaseType,
    ITipAnalyticsEventsRepositoryType,
  ],
})
export class SendTipUseCase implements ISendTipUseCase {
  constructor(
    private readonly repository: ITipRepository,
    private readonly payload: ITipPayloadRepository,
    private readonly coordinatorService: ICoordinatorService,
    private readonly continueTip: IContinueUseCase,
    private readonly setOption: ISetTipOptionUseCase,
    private readonly events: ITipEventsRepository,
    private readonly getParams: IGetAnalyticEventParamsUseCase,
    private readonly analytics: ITipAnalyticsEventsRepository,
  ) {}

  async execute(): Promise<void> {
    const options = this.repository.tip.value?.choice_items ?? [];
    const chosen = findChosen(options);
    if (!chosen) throw new Error('No selected tip!');
    const checked = { ...chosen, ...(chosen.choice_items && { choice_items: chosen.choice_items.map(checkAmount) }) };
    const choice_items = options.map((option) => (option === chosen ? checked : option));
    if (checked.choice_items?.some(({ error, value }) => error || isUnreadable(value)))
      return this.setOption.execute(choice_items);

    const tip = { ...this.repository.tip.value!, choice_items };
    this.repository.setTip(tip);
    const { bookingId } = this.repository;
    if (bookingId) return this.send(bookingId, tip);
    // The booking under way pays it.
    this.events.sendDidTipEvent(describeTip(tip));
    return this.continueTip.execute();
  }

  private async send(bookingId: Id, tip: TipChoiceItem): Promise<void> {
    const isHere = this.coordinatorService.createTipCheck();
    const isOpen = () => isHere() && isSameId(this.repository.bookingId, bookingId);
    const params = this.getParams.execute(tip.choice_items);
    this.analytics.sendTipSubmittedEvent(params);
    let paid: TipChoiceItem;
    try {
      paid = await this.repository.sendTip(bookingId, tip);
    } catch (error) {
      const status_message = getMessage(error);
      this.analytics.sendTipFailedEvent({ ...params, message: status_message });
      const { value: shown } = this.repository.tip;
      if (isOpen())
        await this.showStatus({ ...shown!, customize: { ...shown!.customize, status: 'error', status_message } });
      return;
    }
    // From here on it is paid: whatever fails must not offer to send it again.
    this.events.sendDidTipEvent(describeTip(paid));
    this.analytics.sendTipSuccessEvent(params);
    if (!isOpen()) return;
    if (this.payload.getShowSuccessPage().value) return this.showStatus(paid);
    this.repository.setTip(paid);
    this.continueTip.execute();
  }

  private async showStatus(tip: TipChoiceItem): Promise<void> {
    this.repository.setTip(tip);
    await this.coordinatorService.navigateToStatus();
  }
}

const getMessage = (error: unknown): string => (error as Error).message || 'Unsuccessful tipping (Unknown error)';
