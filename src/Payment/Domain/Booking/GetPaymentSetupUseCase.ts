import { injectable } from '#/Core/Frame/Container/injectable';
import { IPaymentsRepositoryType, type IPaymentsRepository } from '#/Payment/Data/types';
import type { PaymentSetup, TransactionId } from '#/Payment/types';
import { IGetReturnUrlUseCaseType, type IGetPaymentSetupUseCase, type IGetReturnUrlUseCase } from '../types';

@injectable({ dependencies: [IPaymentsRepositoryType, IGetReturnUrlUseCaseType] })
export class GetPaymentSetupUseCase implements IGetPaymentSetupUseCase {
  constructor(
    private readonly repository: IPaymentsRepository,
    private readonly getReturnUrl: IGetReturnUrlUseCase,
  ) {}

  async execute(transactionId: TransactionId, paymentMethodId: string): Promise<PaymentSetup> {
    const setup = await this.repository.getPaymentSetup(transactionId, paymentMethodId);
    // The address goes into the record that the repository remembers, so that each caller gets the same one.
    setup.payload.return_url = this.getReturnUrl.execute(transactionId, paymentMethodId, setup.type);
    return setup;
  }
}
