import { injectable } from '#/Core/Frame/Container/injectable';
import { ITipPayloadRepositoryType, type ITipPayloadRepository } from '../Data/types';
import type { INavigateToTipUseCase, TipOpening } from '../types';
import { ICoordinatorServiceType, type ICoordinatorService } from './types';

@injectable({ dependencies: [ITipPayloadRepositoryType, ICoordinatorServiceType] })
export class NavigateToTipUseCase implements INavigateToTipUseCase {
  constructor(
    private readonly payload: ITipPayloadRepository,
    private readonly coordinatorService: ICoordinatorService,
  ) {}

  execute(opening: TipOpening): Promise<string> {
    this.payload.updatePayload(opening);
    return this.coordinatorService.showToTip();
  }
}
