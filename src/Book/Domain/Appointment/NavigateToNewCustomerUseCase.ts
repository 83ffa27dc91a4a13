import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import type { INavigateToNewCustomerUseCase } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class NavigateToNewCustomerUseCase implements INavigateToNewCustomerUseCase {
  constructor(private readonly coordinatorService: Pick<ICoordinatorService, 'navigateToNewClient'>) {}

  execute(): Promise<string> {
    return this.coordinatorService.navigateToNewClient();
  }
}
