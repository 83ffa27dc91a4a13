import { injectable } from '#/Core/Frame/Container/injectable';
import { getPaymentType } from '#/Payment/paymentTypes';
import type { IFindPaymentUseCase, PaymentResult } from '#/Payment/types';
import { askStripe, isAtBank, isPaid } from '../Stripe/findPayment';
import { loadStripe } from '../Stripe/loadStripe';
import { IGetPaymentSetupUseCaseType, type IGetPaymentSetupUseCase } from '../types';

/** While the price stays, the studio gives the setup of the same payment again. GoCardless tells the studio alone. */
@injectable({ dependencies: [IGetPaymentSetupUseCaseType] })
export class FindPaymentUseCase implements IFindPaymentUseCase {
  constructor(private readonly getPaymentSetup: IGetPaymentSetupUseCase) {}

  async execute(payment: PaymentResult): Promise<PaymentResult | undefined> {
    if (!payment.payment_method_id || getPaymentType(payment.type ?? '')?.form !== 'payment_sheet') return undefined;
    const setup = await this.getPaymentSetup.execute(payment.transaction_id, payment.payment_method_id);
    await loadStripe(setup);
    const intent = await askStripe(setup);
    if (isPaid(intent)) return { ...payment, token: intent.id, isTaken: true };
    return isAtBank(intent) ? payment : undefined;
  }
}
