import { injectable } from '#/Core/Frame/Container/injectable';
import { describeTip, findChosen } from '../Data/tipChoices';
import {
  ITipAnalyticsEventsRepositoryType,
  ITipEventsRepositoryType,
  ITipRepositoryType,
  type ITipAnalyticsEventsRepository,
  type ITipEventsRepository,
  type ITipRepository,
} from '../Data/types';
import type { Id, TipChoiceItem } from '../types';
import { checkAmount } from './checkAmount';
import { getAnalyticEventParams } from './getAnalyticEventParams';
import type { OpenTip } from './OpenTip';
import { isUnreadable } from './readAmount';
import {
  IContinueUseCaseType,
  ICoordinatorServiceType,
  ISetTipOptionUseCaseType,
  type IContinueUseCase,
  type ICoordinatorService,
  type ISendTipUseCase,
  type ISetTipOptionUseCase,
} from './types';

@injectable({
  dependencies: [
    ITipRepositoryType,
    ICoordinatorServiceType,
    IContinueUseCaseType,
    ISetTipOptionUseCaseType,
    ITipEventsRepositoryType,
    ITipAnalyticsEventsRepositoryType,
  ],
})
export class SendTipUseCase implements ISendTipUseCase {
  constructor(
    private readonly repository: ITipRepository,
    private readonly coordinatorService: ICoordinatorService,
    private readonly continueTip: IContinueUseCase,
    private readonly setOption: ISetTipOptionUseCase,
    private readonly events: ITipEventsRepository,
    private readonly analytics: ITipAnalyticsEventsRepository,
  ) {}

  async execute(open: OpenTip): Promise<void> {
    const options = open.tip.value?.choice_items ?? [];
    const chosen = findChosen(options);
    if (!chosen) throw new Error('No selected tip!');
    const checked = { ...chosen, ...(chosen.choice_items && { choice_items: chosen.choice_items.map(checkAmount) }) };
    const choice_items = options.map((option) => (option === chosen ? checked : option));
    if (checked.choice_items?.some(({ error, value }) => error || isUnreadable(value)))
      return this.setOption.execute(open, choice_items);

    const tip = { ...open.tip.value!, choice_items };
    open.tip.next(tip);
    if (open.bookingId) return this.send(open, open.bookingId, tip);
    // The booking under way pays it.
    this.events.sendDidTipEvent(describeTip(tip));
    return this.continueTip.execute(open);
  }

  private async send(open: OpenTip, bookingId: Id, tip: TipChoiceItem): Promise<void> {
    const isHere = open.createCheck();
    const params = getAnalyticEventParams(open.opening, tip.choice_items);
    this.analytics.sendTipSubmittedEvent(params);
    let paid: TipChoiceItem;
    try {
      paid = await this.repository.sendTip(bookingId, tip);
    } catch (error) {
      const status_message = getMessage(error);
      this.analytics.sendTipFailedEvent({ ...params, message: status_message });
      const { value: shown } = open.tip;
      if (isHere())
        await this.showStatus(open, { ...shown!, customize: { ...shown!.customize, status: 'error', status_message } });
      return;
    }
    // From here on it is paid: whatever fails must not offer to send it again.
    this.events.sendDidTipEvent(describeTip(paid));
    this.analytics.sendTipSuccessEvent(params);
    if (!isHere()) return;
    if (!('show_success_page' in open.opening)) return this.showStatus(open, paid);
    open.tip.next(paid);
    this.continueTip.execute(open);
  }

  private async showStatus(open: OpenTip, tip: TipChoiceItem): Promise<void> {
    open.tip.next(tip);
    await this.coordinatorService.navigateToStatus(open);
  }
}

const getMessage = (error: unknown): string => (error as Error).message || 'Unsuccessful tipping (Unknown error)';
