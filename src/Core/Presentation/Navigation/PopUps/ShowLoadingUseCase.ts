import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { IShowLoadingUseCase } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class ShowLoadingUseCase implements IShowLoadingUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(): Promise<string> {
    return this.coordinatorService.showLoading();
  }
}
