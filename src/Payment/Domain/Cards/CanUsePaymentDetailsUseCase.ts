import { injectable } from '#/Core/Frame/Container/injectable';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { IPaymentsRepositoryType, type IPaymentsRepository } from '#/Payment/Data/types';
import type { ICanUsePaymentDetailsUseCase } from '#/Payment/types';
import { ICoordinatorType, IPaymentsServiceType, type ICoordinator, type IPaymentsService } from '../types';
import { findDefaultMethod } from './findDefaultMethod';

@injectable({ dependencies: [IPaymentsRepositoryType, IPaymentsServiceType, IDebugRepositoryType, ICoordinatorType] })
export class CanUsePaymentDetailsUseCase implements ICanUsePaymentDetailsUseCase {
  constructor(
    private readonly repository: IPaymentsRepository,
    private readonly payments: IPaymentsService,
    private readonly debug: IDebugRepository,
    private readonly coordinator: ICoordinator,
  ) {}

  async execute(): Promise<boolean> {
    try {
      const method = await findDefaultMethod(this.repository);
      if (!method?.requires_paymethod) return false;
      const [setup] = await Promise.all([
        this.repository.getUserPaymethodSetup(method.id),
        // Cards that came later would push the settings aside, or take them along when they can't be had.
        this.coordinator.loadScreens(),
      ]);
      return this.payments.getIsCardProvider(setup?.type ?? '');
    } catch (error) {
      this.debug.send({ type: 'can_use_payment_details', data: { error } });
      return false;
    }
  }
}
