import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { describeTip } from '../Data/tipChoices';
import {
  ITipEventsRepositoryType,
  ITipRepositoryType,
  type ITipEventsRepository,
  type ITipRepository,
} from '../Data/types';
import { IUpdateTipUseCaseType, type IUpdateTipUseCase } from '../types';
import { ICoordinatorType, type IContinueUseCase, type ICoordinator } from './types';

@injectable({
  dependencies: [ICoordinatorType, ITipRepositoryType, ITipEventsRepositoryType, IUpdateTipUseCaseType],
})
export class ContinueUseCase implements IContinueUseCase {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly repository: ITipRepository,
    private readonly events: ITipEventsRepository,
    private readonly updateTip?: IUpdateTipUseCase,
  ) {}

  execute(): void {
    const tip = this.repository.tip.value;
    this.coordinator.dismissTip();
    // The booking may still hold the last one, whose tip has the same ids: one that the server was paid must not go there.
    if (tip?.id && !this.repository.bookingId) this.updateTip?.execute({ ...tip, id: tip.id }).catch(reportError);
    this.events.sendDidFinishTipping(describeTip(tip));
  }
}
