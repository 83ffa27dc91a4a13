import { ISendDidDismissEventUseCaseType, type ISendDidDismissEventUseCase } from '#/Core/Data/Events/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import {
  ITipEventsRepositoryType,
  ITipRepositoryType,
  type ITipEventsRepository,
  type ITipRepository,
} from '../Data/types';
import { TipConfig } from '../TipConfig';
import type { TipChoiceItem } from '../types';
import type { OpenTip } from './OpenTip';
import { ICoordinatorType, type ICoordinator, type ICoordinatorService } from './types';

@injectable({
  type: 'singleton',
  dependencies: [ICoordinatorType, ITipRepositoryType, ITipEventsRepositoryType, ISendDidDismissEventUseCaseType],
})
export class CoordinatorService implements ICoordinatorService {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly repository: ITipRepository,
    private readonly events: ITipEventsRepository,
    private readonly sendDidDismiss: ISendDidDismissEventUseCase,
  ) {}

  async init(open: OpenTip): Promise<void> {
    open.isInitialized = false;
    const isHere = open.createCheck();
    try {
      const tip = await this.getTip(open);
      if (!isHere()) return;
      open.tip.next(tip);
      await (tip.customize?.tipped ? this.navigateToStatus(open) : this.navigateToTip(open));
      open.isInitialized = true;
    } catch (error) {
      if (!isHere()) return;
      open.tip.next({ type: 'tip', customize: { status: 'error', status_message: (error as Error).message } });
      await this.navigateToStatus(open);
    }
  }

  navigateToTip(open: OpenTip): Promise<string> {
    open.isAtStatus = false;
    return this.coordinator.navigateToTip(open);
  }

  navigateToStatus(open: OpenTip): Promise<string> {
    open.isAtStatus = true;
    return this.coordinator.navigateToStatus(open);
  }

  dismiss(open: OpenTip): void {
    const { bookingId } = open;
    const isRefused = open.isInitialized && open.tip.value?.customize?.status === 'error';
    // The options would let a tip that is on its way be sent once more.
    const isSending = !!bookingId && this.repository.isSending(bookingId);
    if (isRefused && !isSending && open.isAtStatus) this.navigateToTip(open).catch(reportError);
    else if (open.isModal) this.coordinator.dismissTip();
    else this.sendDidDismiss.execute(TipConfig.moduleName);
  }

  private async getTip({ bookingId, opening }: OpenTip): Promise<TipChoiceItem> {
    const tip = bookingId ? await this.repository.getTip(bookingId) : opening.choice;
    this.events.sendModuleLoaded();
    if (!tip) throw new Error('Missing tip params!');
    if (!tip.choice_items?.length) {
      this.repository.logExceptionMissingTipOptions(tip);
      throw new Error('No available tip options');
    }
    return tip;
  }
}
