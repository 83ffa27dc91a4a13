import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService, type Toast } from '#/Core/Frame/Contracts/navigation';
import type { IShowToastUseCase } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class ShowToastUseCase implements IShowToastUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(toast: Toast): Promise<string> {
    return this.coordinatorService.showToast(toast);
  }
}
