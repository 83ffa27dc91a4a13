import { injectable } from '#/Core/Frame/Container/injectable';
import { IPaymentsRepositoryType, type IPaymentsRepository } from '#/Payment/Data/types';
import { getPaymentType } from '#/Payment/paymentTypes';
import {
  GlobalPaymentErrorsDTO,
  type IStartPaymentUseCase,
  type StartPaymentResult,
  type TransactionId,
} from '#/Payment/types';
import {
  ICoordinatorType,
  IGetPaymentSetupUseCaseType,
  IPaymentsServiceType,
  type ICoordinator,
  type IGetPaymentSetupUseCase,
  type IPaymentsService,
} from '../types';

@injectable({
  dependencies: [IPaymentsRepositoryType, IPaymentsServiceType, IGetPaymentSetupUseCaseType, ICoordinatorType],
})
export class StartPaymentUseCase implements IStartPaymentUseCase {
  constructor(
    private readonly repository: IPaymentsRepository,
    private readonly payments: IPaymentsService,
    private readonly getPaymentSetup: IGetPaymentSetupUseCase,
    private readonly coordinator: ICoordinator,
  ) {}

  async execute(transaction: TransactionId): Promise<StartPaymentResult> {
    const screens = this.coordinator.loadScreens();
    // Who has nothing to choose needs none.
    screens.catch(() => undefined);
    const started = await this.start(transaction);
    if (started.requireInteractions) await screens;
    return started;
  }

  private async start(transaction: TransactionId): Promise<StartPaymentResult> {
    this.repository.clearPaymentData();
    const methods = await this.payments.getPaymentMethods(transaction);
    const [paymentMethod] = methods;
    if (!paymentMethod) return { transaction, requireInteractions: false };
    if (methods.length > 1) return { transaction, requireInteractions: true };
    if (!paymentMethod.requires_paymethod) return { transaction, requireInteractions: false, paymentMethod };
    if (paymentMethod.paymethods?.length) return { transaction, requireInteractions: true };

    const paymentSetup = await this.getPaymentSetup.execute(transaction, paymentMethod.id);
    const { type, payload } = paymentSetup;
    const provider = getPaymentType(type);
    if (!provider) {
      const error = new Error('This way of paying is not available here. Please update the application.');
      throw Object.assign(error, { code: GlobalPaymentErrorsDTO.Unsupported, details: type });
    }
    if (provider.needsSecret && !payload.client_secret) {
      throw new Error('Unable to load provider (some parameters are missing!)');
    }
    return { transaction, requireInteractions: !provider.opensItself, paymentMethod, paymentSetup };
  }
}
