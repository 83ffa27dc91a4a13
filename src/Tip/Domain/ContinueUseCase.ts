import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { describeTip } from '../Data/tipChoices';
import {
  ITipEventsRepositoryType,
  ITipPayloadRepositoryType,
  ITipRepositoryType,
  type ITipEventsRepository,
  type ITipPayloadRepository,
  type ITipRepository,
} from '../Data/types';
import { IUpdateTipUseCaseType, type IUpdateTipUseCase } from '../types';
import { ICoordinatorType, type IContinueUseCase, type ICoordinator } from './types';

@injectable({
  dependencies: [
    ICoordinatorType,
    ITipRepositoryType,
    ITipPayloadRepositoryType,
    ITipEventsRepositoryType,
    IUpdateTipUseCaseType,
  ],
})
export class ContinueUseCase implements IContinueUseCase {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly repository: ITipRepository,
    private readonly payload: ITipPayloadRepository,
    private readonly events: ITipEventsRepository,
    private readonly updateTip?: IUpdateTipUseCase,
  ) {}

  execute(): void {
    const tip = this.repository.tip.value;
    this.coordinator.dismissTip();
    // The booking may still hold the last one, whose tip has the same ids: one that the server was paid must not go there.
    const isOfBooking = !this.payload.getBookingID().value && this.payload.getTip().value;
    if (tip?.id && isOfBooking) this.updateTip?.execute({ ...tip, id: tip.id }).catch(reportError);
    this.events.sendDidFinishTipping(describeTip(tip));
  }
}
