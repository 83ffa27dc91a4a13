import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IPaymentsRepositoryType, type IPaymentsRepository, type NewPaymethod } from '#/Payment/Data/types';
import type { PaymentMethod, Paymethod } from '#/Payment/types';
import type {
  IChangePaymethodUseCase,
  ICreateUserPaymethodUseCase,
  IGetUserPaymentMethodsUseCase,
  IGetUserPaymethodsUseCase,
} from '../types';

@injectable({ dependencies: [IPaymentsRepositoryType] })
export class GetUserPaymentMethodsUseCase implements IGetUserPaymentMethodsUseCase {
  constructor(private readonly repository: IPaymentsRepository) {}

  execute(): Promise<Observable<PaymentMethod[]>> {
    return this.repository.getUserPaymentMethods();
  }
}

@injectable({ dependencies: [IPaymentsRepositoryType] })
export class GetUserPaymethodsUseCase implements IGetUserPaymethodsUseCase {
  constructor(private readonly repository: IPaymentsRepository) {}

  execute(): Promise<Observable<Paymethod[]>> {
    return this.repository.getUserPaymethods();
  }
}

@injectable({ dependencies: [IPaymentsRepositoryType] })
export class SetDefaultUserPaymethodUseCase implements IChangePaymethodUseCase {
  constructor(private readonly repository: IPaymentsRepository) {}

  execute(paymethodId: string): Promise<Observable<Paymethod[]>> {
    return this.repository.setDefaultUserPaymethod(paymethodId);
  }
}

@injectable({ dependencies: [IPaymentsRepositoryType] })
export class DeleteUserPaymethodUseCase implements IChangePaymethodUseCase {
  constructor(private readonly repository: IPaymentsRepository) {}

  execute(paymethodId: string): Promise<Observable<Paymethod[]>> {
    return this.repository.deleteUserPaymethod(paymethodId);
  }
}

@injectable({ dependencies: [IPaymentsRepositoryType] })
export class CreateUserPaymethodUseCase implements ICreateUserPaymethodUseCase {
  constructor(private readonly repository: IPaymentsRepository) {}

  async execute(card: NewPaymethod): Promise<Observable<Paymethod[]>> {
    try {
      return await this.repository.createUserPaymethod(card);
    } finally {
      // Whether the card is saved or refused: it has been confirmed, which uses the setup up.
      this.repository.clearCachedUserPaymentSetup();
    }
  }
}
