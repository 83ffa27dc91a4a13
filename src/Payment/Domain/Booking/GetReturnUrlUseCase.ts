import { injectable } from '#/Core/Frame/Container/injectable';
import { IPaymentsPayloadRepositoryType, type IPaymentsPayloadRepository } from '#/Payment/Data/types';
import type { TransactionId } from '#/Payment/types';
import { ICoordinatorType, type ICoordinator, type IGetReturnUrlUseCase } from '../types';

@injectable({ dependencies: [IPaymentsPayloadRepositoryType, ICoordinatorType] })
export class GetReturnUrlUseCase implements IGetReturnUrlUseCase {
  constructor(
    private readonly payload: IPaymentsPayloadRepository,
    private readonly coordinator: ICoordinator,
  ) {}

  execute(transactionId: TransactionId, paymentMethodId: string, type: string): string {
    return this.coordinator.getReturnUrl(this.payload.getReturnUrl().value, transactionId, paymentMethodId, type);
  }
}
