import { injectable } from '#/Core/Frame/Container/injectable';
import { getPaymentType } from '../paymentTypes';
import { PaymentErrorCode, type OnTaking, type PaymentParams, type PaymentResult } from '../types';
import { requestStripePayment } from './Stripe/requestStripePayment';
import { SheetPayments } from './Stripe/SheetPayments';
import {
  IGetPaymentSetupUseCaseType,
  IPaymentMethodsServiceType,
  type IGetPaymentSetupUseCase,
  type IPaymentMethodsService,
  type IPayUseCase,
} from './types';

/** Pays a booking in the way that its params stand for, and asks for what they lack. */
@injectable({ type: 'singleton', dependencies: [IPaymentMethodsServiceType, IGetPaymentSetupUseCaseType] })
export class PayUseCase implements IPayUseCase {
  private readonly sheetPayments = new SheetPayments();

  constructor(
    private readonly methods: IPaymentMethodsService,
    private readonly getPaymentSetup: IGetPaymentSetupUseCase,
  ) {}

  async execute(params: PaymentParams, onTaking?: OnTaking): Promise<PaymentResult> {
    const result = (await this.sheetPayments.find(params)) ?? (await this.pay(params, onTaking));
    return getPaymentType(result.type ?? '')?.takesMoney ? { ...result, isTaken: true } : result;
  }

  private async pay(params: PaymentParams, onTaking?: OnTaking): Promise<PaymentResult> {
    const { transaction: transaction_id, paymentMethod, paymentSetup: setup, provider, paymethod } = params;
    // The checkout charges a saved card.
    if (paymethod) {
      return { transaction_id, payment_method_id: paymethod.payment_method_id, paymethod: paymethod.id };
    }
    if (!paymentMethod) return this.payWithOnlyMethod(params, onTaking);

    const chosen = { transaction_id, payment_method_id: paymentMethod.id };
    if (!paymentMethod.requires_paymethod) return chosen;
    const data = { transaction_id, payment_method: paymentMethod };
    if (paymentMethod.vendor === 'apple_pay') {
      throw notImplemented(`Payment method vendor ${paymentMethod.vendor} is not implemented!`, data);
    }
    if (!setup) {
      const paymentSetup = await this.getPaymentSetup.execute(transaction_id, paymentMethod.id);
      return this.pay({ ...params, paymentSetup }, onTaking);
    }

    const { type } = setup;
    const result = { ...chosen, type };
    const known = getPaymentType(type);
    if (known && !known.form) return result;
    if (!provider && !known?.opensItself) {
      throw notImplemented(`Payment type ${type} is not implemented!`, { ...data, setup });
    }
    const submit = async () => {
      if (known?.takesMoney)
        await onTaking?.(known.tellsStudio ? { ...result, token: setup.payload.client_secret } : result);
      return provider ? provider.submit(setup) : requestStripePayment(setup);
    };
    const isSheet = known?.form === 'payment_sheet';
    const proof = await (isSheet ? this.sheetPayments.run(setup, result, submit) : submit());
    return { ...proof, ...result };
  }

  private async payWithOnlyMethod(params: PaymentParams, onTaking?: OnTaking): Promise<PaymentResult> {
    // Asks the server for the methods, since the host's list may be older than a promo code.
    const [method, another] = await this.methods.getPaymentMethods(params.transaction, true);
    if (another) throw new Error('Please choose payment method!');
    return method ? this.pay({ ...params, paymentMethod: method }, onTaking) : { transaction_id: params.transaction };
  }
}

const notImplemented = (message: string, data: object): Error =>
  Object.assign(new Error(message), { code: PaymentErrorCode.not_implemented, data });
