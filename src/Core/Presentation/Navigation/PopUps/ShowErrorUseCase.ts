import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService, type PopUpParams } from '#/Core/Frame/Contracts/navigation';
import type { IShowErrorUseCase } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class ShowErrorUseCase implements IShowErrorUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(popUp: PopUpParams): Promise<string> {
    return this.coordinatorService.showError(popUp);
  }
}
