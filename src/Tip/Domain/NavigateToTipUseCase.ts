import { injectable } from '#/Core/Frame/Container/injectable';
import { ITipPayloadRepositoryType, type ITipPayloadRepository } from '../Data/types';
import type { INavigateToTipUseCase, TipOpening } from '../types';
import { ICoordinatorType, type ICoordinator } from './types';

@injectable({ dependencies: [ITipPayloadRepositoryType, ICoordinatorType] })
export class NavigateToTipUseCase implements INavigateToTipUseCase {
  constructor(
    private readonly payload: ITipPayloadRepository,
    private readonly coordinator: ICoordinator,
  ) {}

  execute(opening: TipOpening): Promise<string> {
    this.payload.updatePayload(opening);
    return this.coordinator.showToTip();
  }
}
