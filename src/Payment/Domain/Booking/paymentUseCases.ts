import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IPaymentsRepositoryType, type IPaymentsRepository } from '#/Payment/Data/types';
import type {
  ICompletePaymentUseCase,
  IReloadPaymethodSetupUseCase,
  OnTaking,
  PaymentFormData,
  PaymentMethod,
  PaymentParams,
  PaymentReload,
  PaymentResult,
  TransactionId,
} from '#/Payment/types';
import { IPaymentsServiceType, type IGetPaymentMethodsUseCase, type IPaymentsService } from '../types';

@injectable({ dependencies: [IPaymentsRepositoryType] })
export class GetPaymentMethodsUseCase implements IGetPaymentMethodsUseCase {
  constructor(private readonly repository: IPaymentsRepository) {}

  execute(transactionId: TransactionId): Promise<Observable<PaymentMethod[]>> {
    return this.repository.getPaymentMethods(transactionId);
  }
}

@injectable({ dependencies: [IPaymentsServiceType] })
export class CompletePaymentUseCase implements ICompletePaymentUseCase {
  constructor(private readonly payments: IPaymentsService) {}

  async execute(transactionId: TransactionId, params?: PaymentParams, onTaking?: OnTaking): Promise<PaymentResult> {
    if (params) this.payments.setPaymentParams(params);
    return this.payments.completePayment(transactionId, onTaking);
  }
}

@injectable({ dependencies: [IPaymentsServiceType] })
export class ReloadPaymethodSetupUseCase implements IReloadPaymethodSetupUseCase {
  constructor(private readonly payments: IPaymentsService) {}

  execute(reload: PaymentReload): Promise<PaymentFormData> {
    return this.payments.reloadPaymentForm(reload);
  }
}
