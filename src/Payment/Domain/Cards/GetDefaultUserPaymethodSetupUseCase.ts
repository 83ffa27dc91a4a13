import { injectable } from '#/Core/Frame/Container/injectable';
import { IPaymentsRepositoryType, type IPaymentsRepository } from '#/Payment/Data/types';
import {
  IPaymentsServiceType,
  type IGetDefaultUserPaymethodSetupUseCase,
  type IPaymentsService,
  type UserPaymethodSetup,
} from '../types';
import { findDefaultMethod } from './findDefaultMethod';

@injectable({ dependencies: [IPaymentsRepositoryType, IPaymentsServiceType] })
export class GetDefaultUserPaymethodSetupUseCase implements IGetDefaultUserPaymethodSetupUseCase {
  constructor(
    private readonly repository: IPaymentsRepository,
    private readonly payments: IPaymentsService,
  ) {}

  async execute(): Promise<UserPaymethodSetup> {
    const method = await findDefaultMethod(this.repository);
    if (!method) throw new Error('No default payment method!');
    if (!method.requires_paymethod) throw new Error('Unable to add card!');
    const setup = await this.repository.getUserPaymethodSetup(method.id);
    if (!setup || !this.payments.getIsCardProvider(setup.type)) {
      throw new Error(`Unable to add card for provider ${setup?.type ?? ''}!`);
    }
    if (!setup.payload?.client_secret) {
      // The next try asks for another setup.
      this.repository.clearCachedUserPaymentSetup();
      throw new Error('Unable to load provider!');
    }
    return { setup, method };
  }
}
