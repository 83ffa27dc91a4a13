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
import { isSameChoice, PaymentForm, type OpenForm } from './PaymentForm';
import { isReturnUrl } from './returnUrl';
import { handleStripeLink } from './Stripe/handleStripeLink';
import {
  IPaymentMethodsServiceType,
  IPayUseCaseType,
  type IPaymentMethodsService,
  type IPaymentsService,
  type IPayUseCase,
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
  /** The last payment. Its checkout may have got lost, and the customer may have left since. */
  private paid?: PaymentResult;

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

  completePayment(transactionId = this.paymentParams?.transaction, onTaking?: OnTaking): Promise<PaymentResult> {
    if (!transactionId) return Promise.reject(new Error('Payment params are missing!'));
    const form = this.getForm(transactionId);
    if (!form) return this.complete(() => this.payWithoutForm(transactionId, onTaking));
    const { payments } = form;
    const id = String(transactionId);
    const payment =
      payments.get(id) ??
      this.complete(() => this.payFromForm(form, onTaking), form).finally(() => payments.delete(id));
    payments.set(id, payment);
    return payment;
  }

  private async complete(pay: () => Promise<PaymentResult>, form?: OpenForm): Promise<PaymentResult> {
    const result = await pay().catch((failure) => this.fail(failure, form));
    this.events.sendDidPaymentEvent(result);
    return result;
  }

  private async payWithoutForm(transactionId: TransactionId, onTaking?: OnTaking): Promise<PaymentResult> {
    // The present params may be those of payment methods that are open for another booking.
    const params = this.hasParamsOf(transactionId) ? this.paymentParams! : { transaction: transactionId };
    const result = await this.pay(params, onTaking);
    if (this.paymentParams === params) this.paymentParams = undefined;
    return result;
  }

  /**
   * Charges what the customer has seen, at today's price. After a refused checkout the server alone knows whether the money
   * is still there or has gone back: it gives the same setup or another one.
   */
  private async payFromForm(form: OpenForm, onTaking?: OnTaking): Promise<PaymentResult> {
    const seen = this.hasParamsOf(form.id) ? this.paymentParams : undefined;
    // There may be something to pay by now.
    if (!seen?.paymentMethod) form.isCurrent = false;
    while (!form.isCurrent) await this.reload(form);
    this.expectOpen(form);
    const params = this.paymentParams!;
    const { substitute } = form;
    form.substitute = undefined;
    if (params.paymentMethod && substitute && isSameChoice(substitute, params)) {
      throw leave('What you had chosen is no longer available. Please check how you want to pay.');
    }
    if (params.paymentMethod && !isSameChoice(seen, params)) throw leave('Please choose payment method!');
    const result = this.paid && isSetupOf(this.paid, params) ? this.paid : await this.pay(params, onTaking);
    // The checkout can still be refused: the next attempt pays with what is chosen, and not before asking the server.
    this.paid = result;
    form.isCurrent = false;
    return result;
  }

  private hasParamsOf(transactionId: TransactionId): boolean {
    return isSameId(this.paymentParams?.transaction, transactionId);
  }

  private async fail(cause: Failure, form?: OpenForm): Promise<never> {
    let failure = cause;
    if (failure.code === GlobalPaymentErrorsDTO.Canceled) throw failure;
    const { paymethod, paymentSetup } = this.paymentParams ?? {};
    // As long as nobody can tell what became of it, its setup still leads to the payment.
    const hasFailed = failure.code !== PaymentErrorCode.outcome_unknown;
    if (hasFailed && form?.isCurrent && !paymethod && paymentSetup && getPaymentType(paymentSetup.type)?.servesOnce) {
      await this.reload(form).catch((error: Failure) => {
        if (this.onReload === form) failure = error;
      });
    }
    this.events.sendPaymentErrorEvent(failure);
    throw failure;
  }

  private async reloadForHost(reload: PaymentReload): Promise<void> {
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

/** Ends a payment that has charged nothing, since the customer has to look at it first. */
const leave = (message: string): Error => Object.assign(new Error(message), { code: GlobalPaymentErrorsDTO.Canceled });
