import {
  PaymentErrorCode,
  type PaymentFailure,
  type PaymentParams,
  type PaymentResult,
  type PaymentSetup,
  type ProviderResult,
} from '#/Payment/types';
import { findPayment } from './findPayment';
import { loadStripe } from './loadStripe';

interface SheetPayment {
  setup: PaymentSetup;
  /** What it leaves for the checkout when the money has been taken. */
  result: PaymentResult;
  /** Stripe has told that it was not paid when its sheet closed. A bank may agree a little later. */
  isRefused: boolean;
}

/** The last payment of each booking in Stripe's sheet, unless it went well. The money may have gone all the same. */
export class SheetPayments {
  private readonly payments = new Map<string, SheetPayment>();

  /**
   * Finds the payment that went through after all, whatever the customer pays with by now. Fails when nobody can tell.
   */
  async find(params: PaymentParams): Promise<PaymentResult | undefined> {
    const id = String(params.transaction);
    const payment = this.payments.get(id);
    // The sheet of the same payment looks by itself.
    if (!payment || (payment.isRefused && isSheetOf(params, payment))) return undefined;
    const found = await this.ask(payment);
    this.payments.delete(id);
    return found && { ...found, ...payment.result };
  }

  /** Remembers the payment before the sheet opens: Android can close it without an answer. */
  async run(setup: PaymentSetup, result: PaymentResult, pay: () => Promise<ProviderResult>): Promise<ProviderResult> {
    const id = String(result.transaction_id);
    const payment = { setup, result, isRefused: false };
    this.payments.set(id, payment);
    try {
      const proof = await pay();
      this.payments.delete(id);
      return proof;
    } catch (failure) {
      payment.isRefused = (failure as PaymentFailure).code !== PaymentErrorCode.outcome_unknown;
      throw failure;
    }
  }

  private async ask({ setup, isRefused }: SheetPayment): Promise<ProviderResult | undefined> {
    try {
      await loadStripe(setup);
      return await findPayment(setup);
    } catch (failure) {
      if (!isRefused) throw failure;
      return undefined;
    }
  }
}

const isSheetOf = ({ paymethod, paymentSetup }: PaymentParams, { setup }: SheetPayment): boolean =>
  !paymethod && paymentSetup?.payload.client_secret === setup.payload.client_secret;
