import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import {
  IPaymentsEventsRepositoryType,
  IPaymentsRepositoryType,
  type IPaymentsEventsRepository,
  type IPaymentsRepository,
} from '../Data/types';
import { getPaymentType, isCardProvider, supportedProviders } from '../paymentTypes';
import {
  GlobalPaymentErrorsDTO,
  PaymentErrorCode,
  type OnTaking,
  type PaymentFailure,
  type PaymentParams,
  type PaymentReload,
  type PaymentResult,
  type TransactionId,
} from '../types';
import { isSameChoice, leave, PaymentForm, type OpenForm } from './PaymentForm';
import { isReturnUrl } from './returnUrl';
import { handleStripeLink } from './Stripe/handleStripeLink';
import {
  IPaymentMethodsServiceType,
  IPayUseCaseType,
  type IPaymentMethodsService,
  type IPaymentsService,
  type IPayUseCase,
  type ShowPaymentForm,
} from './types';

type Failure = Error & PaymentFailure;

@injectable({
  type: 'singleton',
  dependencies: [
    IPaymentsRepositoryType,
    IPaymentsEventsRepositoryType,
    IPaymentMethodsServiceType,
    IAuthRepositoryType,
    IPayUseCaseType,
  ],
})
export class PaymentsService extends PaymentForm implements IPaymentsService {
  readonly getIsSupportedProvider = (type: string): boolean => supportedProviders.includes(type);
  readonly getIsCardProvider = isCardProvider;
  /** The last payment of each booking. Its checkout may have got lost, and the customer may have left since. */
  private readonly paid = new Map<string, PaymentResult>();

  constructor(
    repository: IPaymentsRepository,
    events: IPaymentsEventsRepository,
    methods: IPaymentMethodsService,
    auth: IAuthRepository,
    private readonly payUseCase: IPayUseCase,
  ) {
    super(repository, events, methods, auth);
    events.getOnReloadPayment().observe(this, (event) => {
      if (event) void this.reloadForHost(event.data ?? {});
    });
  }

  async handlePaymentLink(address?: string): Promise<boolean> {
    if (!address) return false;
    // Stripe's library has to hear of the address, and doesn't know its own ones on Android.
    return (await handleStripeLink(address)) || isReturnUrl(address);
  }

  pay(params: PaymentParams, onTaking?: OnTaking): Promise<PaymentResult> {
    return this.payUseCase.execute(params, onTaking);
  }

  async completePayment(transactionId = this.paymentParams?.transaction, onTaking?: OnTaking): Promise<PaymentResult> {
    if (!transactionId) throw new Error('Payment params are missing!');
    const form = this.hasParamsOf(transactionId) ? undefined : this.findForm(transactionId);
    return form ? this.completeForm(form, onTaking) : this.complete(() => this.payWithoutForm(transactionId, onTaking));
  }

  async submitForm(show: ShowPaymentForm): Promise<PaymentResult> {
    const form = this.getForm(show);
    this.expectOpen(form);
    return this.completeForm(form);
  }

  /** For a button outside of the payment methods: nobody can tell which ones it means when a booking has two. */
  private findForm(transactionId: TransactionId): OpenForm | undefined {
    const [form, ...others] = this.getFormsOf(transactionId).reverse();
    const isSame = ({ shown }: OpenForm) => isSameChoice(shown, form!.shown) && !isNewCard(shown);
    if (!others.every(isSame)) throw leave('This booking can be paid in two places here. Please close one of them.');
    return form;
  }

  private completeForm(form: OpenForm, onTaking?: OnTaking): Promise<PaymentResult> {
    const id = String(form.id);
    for (const { payments } of this.getFormsOf(id)) if (payments.has(id)) return payments.get(id)!;
    const { payments } = form;
    const payment = this.complete(() => this.payFromForm(form, onTaking), form).finally(() => payments.delete(id));
    payments.set(id, payment);
    return payment;
  }

  private async complete(pay: () => Promise<PaymentResult>, form?: OpenForm): Promise<PaymentResult> {
    const result = await pay().catch((failure) => this.fail(failure, form));
    const { transaction_id } = result;
    this.paid.set(String(transaction_id), result);
    // The checkout can still be refused: the next attempt pays with what is chosen, and not before asking the server.
    for (const open of this.getFormsOf(transaction_id)) open.isCurrent = false;
    this.events.sendDidPaymentEvent(result);
    return result;
  }

  private async payWithoutForm(transactionId: TransactionId, onTaking?: OnTaking): Promise<PaymentResult> {
    const isGiven = this.hasParamsOf(transactionId);
    const params = isGiven ? this.paymentParams! : { transaction: transactionId };
    // No form has followed the price: what it can be paid with is asked for anew.
    if (!isGiven) this.repository.clearPaymentData();
    // Where the customer can choose as well, the next attempt pays with that.
    if (this.getFormsOf(transactionId).length) this.paymentParams = undefined;
    const result = await this.pay(params, onTaking);
    if (this.paymentParams === params) this.paymentParams = undefined;
    return result;
  }

  /**
   * Charges what the customer has seen, at today's price. After a refused checkout the server alone knows whether the money
   * is still there or has gone back: it gives the same setup or another one.
   */
  private async payFromForm(form: OpenForm, onTaking?: OnTaking): Promise<PaymentResult> {
    const seen = isSameId(form.shown?.transaction, form.id) ? form.shown : undefined;
    // There may be something to pay by now.
    if (!seen?.paymentMethod) form.isCurrent = false;
    while (!form.isCurrent) await this.reload(form);
    this.expectOpen(form);
    const { substitute } = form;
    const params = form.shown!;
    form.substitute = undefined;
    if (params.paymentMethod && substitute && isSameChoice(substitute, params)) {
      throw leave('What you had chosen is no longer available. Please check how you want to pay.');
    }
    if (params.paymentMethod && !isSameChoice(seen, params)) throw leave('Please choose payment method!');
    const paid = this.paid.get(String(form.id));
    return paid && isSetupOf(paid, params) ? paid : this.pay(params, onTaking);
  }

  private hasParamsOf(transactionId: TransactionId): boolean {
    return isSameId(this.paymentParams?.transaction, transactionId);
  }

  private async fail(cause: Failure, form?: OpenForm): Promise<never> {
    let failure = cause;
    if (failure.code === GlobalPaymentErrorsDTO.Canceled) throw failure;
    const { paymethod, paymentSetup } = form?.shown ?? {};
    // As long as nobody can tell what became of it, its setup still leads to the payment.
    const hasFailed = failure.code !== PaymentErrorCode.outcome_unknown;
    if (hasFailed && form?.isCurrent && !paymethod && paymentSetup && getPaymentType(paymentSetup.type)?.servesOnce) {
      await this.reload(form).catch((error: Failure) => {
        if (this.isOpen(form)) failure = error;
      });
    }
    this.events.sendPaymentErrorEvent(failure);
    throw failure;
  }

  private async reloadForHost(reload: PaymentReload): Promise<void> {
    const [form, another] = this.forms;
    // Nobody can tell which of several the host wants to turn to another booking.
    if (form && !another) form.id = reload.transaction_id || form.id;
    try {
      await this.reloadPaymentForm(reload);
      this.events.sendReloadPaymentFinishEvent();
    } catch (failure) {
      this.events.sendReloadPaymentErrorEvent(failure as PaymentFailure);
    }
  }
}

/**
 * Whether the provider has taken the money for this very setup, whose secret begins with the id of the payment. A saved card
 * that is chosen by now would pay the booking twice.
 */
const isSetupOf = ({ token }: PaymentResult, { paymentSetup }: PaymentParams): boolean =>
  !!token && !!paymentSetup?.payload.client_secret?.startsWith(token);

const isNewCard = ({ paymentMethod, paymethod }: Partial<PaymentParams> = {}): boolean =>
  !!paymentMethod?.requires_paymethod && !paymethod;
