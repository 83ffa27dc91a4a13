import { injectable } from '#/Core/Frame/Container/injectable';
import { IPaymentsRepositoryType, type IPaymentsRepository } from '#/Payment/Data/types';
import type { IGetPaymentUrlParamsUseCase, PaymentResult } from '#/Payment/types';
import { ICoordinatorType, type ICoordinator } from '../types';

@injectable({ dependencies: [ICoordinatorType, IPaymentsRepositoryType] })
export class GetPaymentUrlParamsUseCase implements IGetPaymentUrlParamsUseCase {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly repository: IPaymentsRepository,
  ) {}

  async execute(address: string): Promise<PaymentResult> {
    const { success, ...payment } = this.coordinator.getPaymentParams(address);
    if (!success) throw new Error(this.repository.getUnsuccessfulPaymentText());
    return { ...payment, isTaken: true };
  }
}
