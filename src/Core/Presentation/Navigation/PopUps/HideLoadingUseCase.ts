import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { IHideLoadingUseCase } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class HideLoadingUseCase implements IHideLoadingUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(): string {
    return this.coordinatorService.hideLoading();
  }
}
