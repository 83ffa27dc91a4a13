import { IBookPayloadRepositoryType, type IBookPayloadRepository } from '#/Book/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import type { INavigateToNewCustomerUseCase } from './types';

@injectable({ dependencies: [IBookPayloadRepositoryType, ICoordinatorServiceType] })
export class NavigateToNewCustomerUseCase implements INavigateToNewCustomerUseCase {
  constructor(
    private readonly payload: Pick<IBookPayloadRepository, 'updateType'>,
    private readonly coordinatorService: Pick<ICoordinatorService, 'navigateToNewClient'>,
  ) {}

  execute(): Promise<string> {
    // The host gets the customer, and no appointment.
    this.payload.updateType('new_customer');
    return this.coordinatorService.navigateToNewClient();
  }
}
