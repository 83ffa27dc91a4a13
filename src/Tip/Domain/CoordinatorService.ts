import { ISendDidDismissEventUseCaseType, type ISendDidDismissEventUseCase } from '#/Core/Data/Events/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import {
  ITipEventsRepositoryType,
  ITipPayloadRepositoryType,
  ITipRepositoryType,
  type ITipEventsRepository,
  type ITipPayloadRepository,
  type ITipRepository,
} from '../Data/types';
import { TipConfig } from '../TipConfig';
import type { Id, TipChoiceItem } from '../types';
import { ICoordinatorType, type ICoordinator, type ICoordinatorService } from './types';

@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    ITipRepositoryType,
    ITipPayloadRepositoryType,
    ITipEventsRepositoryType,
    ISendDidDismissEventUseCaseType,
    IAuthRepositoryType,
  ],
})
export class CoordinatorService implements ICoordinatorService {
  private isInitialized = false;
  /** Another record for each session. */
  private session = {};

  constructor(
    private readonly coordinator: ICoordinator,
    private readonly repository: ITipRepository,
    private readonly payload: ITipPayloadRepository,
    private readonly events: ITipEventsRepository,
    private readonly sendDidDismiss: ISendDidDismissEventUseCase,
    auth: IAuthRepository,
  ) {
    auth.onSessionChange(this, () => (this.session = {}));
  }

  getIsInitialized(): boolean {
    return this.isInitialized;
  }

  async init(): Promise<void> {
    this.isInitialized = false;
    const isOpen = this.createTipCheck();
    const mode = this.payload.getMode().value;
    const bookingId = this.payload.getBookingID().value || undefined;
    try {
      const tip = await this.getTip(bookingId);
      // An opening begins twice. What came first is on screen, and the customer may have chosen from it by now.
      if (!isOpen() || this.isInitialized) return;
      this.repository.openTip(tip, bookingId);
      await (tip.customize?.tipped ? this.navigateToStatus() : this.navigateToTip(mode));
      this.isInitialized = true;
    } catch (error) {
      if (!isOpen() || this.isInitialized) return;
      this.repository.setErrorTip((error as Error).message);
      await this.navigateToStatus();
    }
  }

  navigateToTip(mode?: string): Promise<string> {
    return this.coordinator.navigateToTip(mode);
  }

  navigateToStatus(): Promise<string> {
    return this.coordinator.navigateToStatus();
  }

  dismiss(): void {
    const isRefused = this.isInitialized && this.repository.tip.value?.customize?.status === 'error';
    const { bookingId } = this.repository;
    // The options would let a tip that is on its way be sent once more.
    const isSending = !!bookingId && this.repository.isSending(bookingId);
    if (isRefused && !isSending && this.coordinator.getIsStatus()) {
      this.navigateToTip(this.payload.getMode().value).catch(reportError);
    } else if (this.coordinator.getIsTipModal()) this.coordinator.dismissTip();
    else this.sendDidDismiss.execute(TipConfig.moduleName);
  }

  createTipCheck(): () => boolean {
    const { session } = this;
    const bookingId = String(this.payload.getBookingID().value);
    const isModal = this.coordinator.getIsTipModal();
    return () =>
      session === this.session &&
      bookingId === String(this.payload.getBookingID().value) &&
      isModal === this.coordinator.getIsTipModal();
  }

  private async getTip(bookingId?: Id): Promise<TipChoiceItem> {
    const tip = bookingId ? await this.repository.getTip(bookingId) : this.payload.getTip().value;
    this.events.sendModuleLoaded();
    if (!tip) throw new Error('Missing tip params!');
    if (!tip.choice_items?.length) {
      this.repository.logExceptionMissingTipOptions(tip);
      throw new Error('No available tip options');
    }
    return tip;
  }
}
