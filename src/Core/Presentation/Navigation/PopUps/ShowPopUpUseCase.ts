import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService, type PopUpParams } from '#/Core/Frame/Contracts/navigation';
import type { IShowPopUpUseCase } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class ShowPopUpUseCase implements IShowPopUpUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(popUp: PopUpParams): Promise<string> {
    return this.coordinatorService.showPopUp(popUp);
  }
}
