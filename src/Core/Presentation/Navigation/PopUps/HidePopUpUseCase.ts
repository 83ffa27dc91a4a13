import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { IHidePopUpUseCase } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class HidePopUpUseCase implements IHidePopUpUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(): string {
    return this.coordinatorService.hidePopUp();
  }
}
