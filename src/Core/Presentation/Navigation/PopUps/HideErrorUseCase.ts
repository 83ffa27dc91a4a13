import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { IHideErrorUseCase } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class HideErrorUseCase implements IHideErrorUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(): string {
    return this.coordinatorService.hideError();
  }
}
