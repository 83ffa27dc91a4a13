import { injectable } from '#/Core/Frame/Container/injectable';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import {
  IPaymentsPayloadRepositoryType,
  IPaymentsRepositoryType,
  type IPaymentsPayloadRepository,
  type IPaymentsRepository,
} from '#/Payment/Data/types';
import type { PaymentMethod, PaymentMethodData, Paymethod, TransactionId } from '#/Payment/types';
import {
  ICoordinatorType,
  IGetPaymentSetupUseCaseType,
  type ICoordinator,
  type IGetPaymentSetupUseCase,
  type IPaymentMethodsService,
} from '../types';

@injectable({
  dependencies: [
    IPaymentsRepositoryType,
    IPaymentsPayloadRepositoryType,
    ICoordinatorType,
    IGetPaymentSetupUseCaseType,
  ],
})
export class PaymentMethodsService implements IPaymentMethodsService {
  constructor(
    private readonly repository: IPaymentsRepository,
    private readonly payload: IPaymentsPayloadRepository,
    private readonly coordinator: ICoordinator,
    private readonly getPaymentSetup: IGetPaymentSetupUseCase,
  ) {}

  processPaymentMethods(methods: PaymentMethod[]): PaymentMethod[] {
    const hasApplePay = this.coordinator.getIsSafari() && this.coordinator.getIsIframe();
    return methods.filter((method) => hasApplePay || !isApplePay(method));
  }

  getGivenMethods(transactionId: TransactionId): PaymentMethod[] | undefined {
    const methods = this.payload.getPaymentMethods().value;
    const isGiven = methods.length > 0 && isSameId(transactionId, this.payload.getBookingTransactionId().value);
    return isGiven ? this.processPaymentMethods(methods) : undefined;
  }

  async getPaymentMethods(transactionId: TransactionId, force = false): Promise<PaymentMethod[]> {
    const given = force ? undefined : this.getGivenMethods(transactionId);
    return given ?? this.processPaymentMethods((await this.repository.getPaymentMethods(transactionId)).value);
  }

  getPaymentMethodDataSync(method: PaymentMethod): PaymentMethodData | undefined {
    if (method.requires_paymethod && !isApplePay(method)) return undefined;
    return withCards(method, method.paymethods);
  }

  async getPaymentMethodData(transactionId: TransactionId, method: PaymentMethod): Promise<PaymentMethodData> {
    const complete = this.getPaymentMethodDataSync(method);
    if (complete) return complete;
    const setup = await this.getPaymentSetup.execute(transactionId, method.id);
    const refused = setup.payload.unsupported_brands ?? [];
    const cards = method.paymethods?.filter(({ brand = '' }) => !refused.includes(brand));
    return { ...withCards(method, cards), setup };
  }
}

const isApplePay = ({ vendor }: PaymentMethod): boolean => vendor === 'apple_pay';

const withCards = (payment_method: PaymentMethod, pay_methods: Paymethod[] = []): PaymentMethodData => ({
  payment_method,
  pay_methods,
  pay_method: getDefault(pay_methods),
});

/** The first card becomes the default one where there is none. */
function getDefault(cards: Paymethod[]): Paymethod | undefined {
  const card = cards.find((paymethod) => paymethod.default) ?? cards[0];
  if (card) card.default = true;
  return card;
}
