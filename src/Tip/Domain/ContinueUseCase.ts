import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { describeTip } from '../Data/tipChoices';
import { ITipEventsRepositoryType, type ITipEventsRepository } from '../Data/types';
import { IUpdateTipUseCaseType, type IUpdateTipUseCase } from '../types';
import type { OpenTip } from './OpenTip';
import { ICoordinatorType, type IContinueUseCase, type ICoordinator } from './types';

@injectable({ dependencies: [ICoordinatorType, ITipEventsRepositoryType, IUpdateTipUseCaseType] })
export class ContinueUseCase implements IContinueUseCase {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly events: ITipEventsRepository,
    private readonly updateTip?: IUpdateTipUseCase,
  ) {}

  execute({ tip: { value: tip }, bookingId, isModal }: OpenTip): void {
    if (isModal) this.coordinator.dismissTip();
    // The booking may still hold the last one, whose tip has the same ids: one that the server was paid must not go there.
    if (tip?.id && !bookingId) this.updateTip?.execute({ ...tip, id: tip.id }).catch(reportError);
    this.events.sendDidFinishTipping(describeTip(tip));
  }
}
