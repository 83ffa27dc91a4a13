import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import type { IPaymentsEventsRepository, IPaymentsRepository } from '../Data/types';
import {
  GlobalPaymentErrorsDTO,
  type PaymentFailure,
  type PaymentFormData,
  type PaymentMethod,
  type PaymentMethodData,
  type PaymentParams,
  type PaymentReload,
  type PaymentResult,
  type TransactionId,
} from '../types';
import type { IPaymentMethodsService, ShowPaymentForm } from './types';

export interface OpenForm {
  /** Of the booking. */
  id: TransactionId;
  readonly fn: ShowPaymentForm;
  /** What it shows as chosen: nothing else is paid with it. */
  shown?: PaymentParams;
  /** Whether it shows what the booking costs now. Otherwise it has to be loaded before anything is paid with it. */
  isCurrent: boolean;
  /** The latest reload, which alone fills it. */
  reload?: Promise<PaymentFormData>;
  /** What the customer has chosen last: it outlasts a promo code that leaves nothing to pay. */
  choice?: PaymentParams;
  /** What a reload has put in place of a choice that is no longer offered. */
  substitute?: PaymentParams;
  /** Those under way, by booking. Android can end a payment without an answer: closing the form forgets it. */
  readonly payments: Map<string, Promise<PaymentResult>>;
}

/** In milliseconds: the server hears of a change from several sides, such as a new session. */
const SETTLING = 100;

/**
 * The payment methods that are open, each with what the customer has chosen there: a host may show some beside the
 * checkout of the application.
 */
export abstract class PaymentForm {
  /** The latest is the last. */
  protected forms: OpenForm[] = [];
  /** Of a payment without a form. */
  protected paymentParams: PaymentParams | undefined;

  constructor(
    protected readonly repository: IPaymentsRepository,
    protected readonly events: IPaymentsEventsRepository,
    private readonly methods: IPaymentMethodsService,
    private readonly auth: IAuthRepository,
  ) {
    // The next customer may have other ways to pay, or nothing to do with the booking.
    auth.onSessionChange(this, () => this.forms.forEach((form) => (form.isCurrent = false)));
  }

  processPaymentMethods(methods: PaymentMethod[]): PaymentMethod[] {
    return this.methods.processPaymentMethods(methods);
  }

  getPaymentMethods(transactionId: TransactionId, force?: boolean): Promise<PaymentMethod[]> {
    return this.methods.getPaymentMethods(transactionId, force);
  }

  async getPaymentMethodData(
    transactionId: TransactionId,
    method: PaymentMethod,
    silent = false,
  ): Promise<PaymentMethodData> {
    try {
      return await this.methods.getPaymentMethodData(transactionId, method);
    } catch (failure) {
      if (!silent) this.events.sendPaymentErrorEvent(failure as PaymentFailure);
      throw failure;
    }
  }

  initPaymentFormSync(transactionId: TransactionId, show?: ShowPaymentForm): PaymentFormData | undefined {
    const payment_methods = this.methods.getGivenMethods(transactionId) ?? [];
    const data = payment_methods[0] && this.methods.getPaymentMethodDataSync(payment_methods[0]);
    if (!data) return undefined;
    if (show) this.open(transactionId, show).isCurrent = true;
    return { ...data, transaction_id: transactionId, payment_methods };
  }

  async initPaymentForm(
    transactionId: TransactionId,
    show?: ShowPaymentForm,
    expect?: (methods: PaymentMethod[]) => void,
  ): Promise<PaymentFormData> {
    const known = this.forms.find(({ id, fn }) => fn === show && isSameId(id, transactionId));
    const form = known ?? (show && this.open(transactionId, show));
    try {
      // For the next customer. A reload that the host has asked for meanwhile ends with this one.
      if (known) return await this.reload(known);
      const methods = await this.getPaymentMethods(transactionId);
      if (!methods[0]) throw new Error('There is nothing to pay for this booking.');
      expect?.(methods);
      const data = await this.load(transactionId, methods, methods[0]);
      if (form && !form.reload) form.isCurrent = true;
      return data;
    } catch (failure) {
      this.events.sendPaymentErrorEvent(failure as PaymentFailure);
      throw failure;
    }
  }

  setPaymentParams(params: PaymentParams, show?: ShowPaymentForm): void {
    const form = this.getForm(show);
    if (form) form.shown = params;
    else if (!show) this.paymentParams = params;
  }

  async reloadPaymentForm({ sid, transaction_id }: PaymentReload): Promise<PaymentFormData> {
    const forms = transaction_id ? this.getFormsOf(transaction_id) : this.forms;
    if (!forms.length) throw new Error('Unable to reload payment form!');
    if (sid && sid !== this.auth.getSID().value) this.auth.setSID(sid, true);
    return (await Promise.all(forms.map((form) => this.reload(form)))).at(-1)!;
  }

  clearPaymentForm(show: ShowPaymentForm): void {
    if (!this.getForm(show)) return;
    this.forms = this.forms.filter(({ fn }) => fn !== show);
    this.repository.clearPaymentData();
  }

  protected getForm(show?: ShowPaymentForm): OpenForm | undefined {
    return this.forms.find(({ fn }) => fn === show);
  }

  protected getFormsOf(transactionId: TransactionId): OpenForm[] {
    return this.forms.filter(({ id }) => isSameId(id, transactionId));
  }

  protected isOpen(form: OpenForm): boolean {
    return this.forms.includes(form);
  }

  protected expectOpen(form?: OpenForm): asserts form {
    if (!form || !this.isOpen(form)) throw leave('Form is closed!');
  }

  protected async reload(form: OpenForm): Promise<PaymentFormData> {
    this.expectOpen(form);
    form.isCurrent = false;
    this.repository.clearPaymentData();
    const reload: Promise<PaymentFormData> = waitTimeout(SETTLING).then(() =>
      this.refill(form, () => form.reload === reload),
    );
    form.reload = reload;
    return reload;
  }

  private open(id: TransactionId, fn: ShowPaymentForm): OpenForm {
    const form: OpenForm = { id, fn, isCurrent: false, payments: new Map() };
    this.forms = [...this.forms.filter((other) => other.fn !== fn), form];
    // From now on the customer chooses.
    if (isSameId(this.paymentParams?.transaction, id)) this.paymentParams = undefined;
    return form;
  }

  /** A reload that is no longer the latest ends as the latest does, and shows nothing. */
  private async refill(form: OpenForm, isLatest: () => boolean): Promise<PaymentFormData> {
    try {
      if (isLatest()) {
        const data = await this.loadAgain(form);
        if (isLatest()) return this.show(form, data);
      }
    } catch (failure) {
      if (isLatest()) throw failure;
    }
    return form.reload!;
  }

  private async loadAgain(form: OpenForm): Promise<PaymentFormData> {
    this.expectOpen(form);
    const methods = await this.getPaymentMethods(form.id, true);
    this.expectOpen(form);
    const { paymentMethod } = this.getChoice(form) ?? {};
    const method = methods.find(({ id }) => id === paymentMethod?.id) ?? methods[0];
    return this.load(form.id, methods, method);
  }

  private show(form: OpenForm, loaded: PaymentFormData): PaymentFormData {
    this.expectOpen(form);
    const choice = this.getChoice(form);
    const data = keepCard(loaded, choice);
    form.isCurrent = true;
    form.choice = choice;
    form.fn(data);
    form.substitute = choice && !isSameChoice(form.shown, choice) ? form.shown : undefined;
    return data;
  }

  /** What stands in the place of the customer's choice is none of their own until they have been told of it. */
  private getChoice({ shown, choice, substitute }: OpenForm): PaymentParams | undefined {
    return shown?.paymentMethod && !(substitute && isSameChoice(substitute, shown)) ? shown : choice;
  }

  private async load(
    transaction_id: TransactionId,
    payment_methods: PaymentMethod[],
    method?: PaymentMethod,
  ): Promise<PaymentFormData> {
    const data = method ? await this.getPaymentMethodData(transaction_id, method, true) : { pay_methods: [] };
    return { ...data, transaction_id, payment_methods };
  }
}

/** Whether both are this method, and the same saved card or a new one. */
export const isSameChoice = (one?: PaymentParams, other?: PaymentParams): boolean =>
  one?.paymentMethod?.id === other?.paymentMethod?.id && one?.paymethod?.id === other?.paymethod?.id;

/** Ends a payment that has charged nothing, since the customer has to look at it first. */
export const leave = (message: string): Error =>
  Object.assign(new Error(message), { code: GlobalPaymentErrorsDTO.Canceled });

/** What the customer has chosen of a method outlasts a reload: a saved card, or a new one. */
function keepCard(data: PaymentFormData, { paymentMethod, paymethod }: Partial<PaymentParams> = {}): PaymentFormData {
  if (!paymentMethod || paymentMethod.id !== data.payment_method?.id) return data;
  const kept = data.pay_methods.find(({ id }) => id === paymethod?.id);
  return kept || !paymethod ? { ...data, pay_method: kept } : data;
}
