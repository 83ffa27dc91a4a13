import { SessionEnded } from '#/Core/Data/Server/failures';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource, type RequestParams } from '#/Core/Frame/Contracts/server';
import {
  IAuthRepositoryType,
  IProfileRepositoryType,
  type IAuthRepository,
  type IProfileRepository,
} from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { PaymentMethod, PaymentSetup, PaymentSetupPayload, Paymethod, TransactionId } from '../types';
import type { IPaymentsRepository, NewPaymethod } from './types';

/** What is remembered of the booking that is being paid, so that its payment asks the server once. */
interface Booking {
  /** The one that the payment methods belong to. */
  transactionId?: TransactionId;
  setup?: { key: string; value: PaymentSetup };
}

const EXPANDED: RequestParams = { expand: ['all.all.all.all'] };
const DEFAULT_LOCALE = 'en_GB';

@injectable({
  type: 'singleton',
  dependencies: [
    IAPIHTTPDataSourceType,
    IConfigurationRepositoryType,
    ILocalizationRepositoryType,
    IAuthRepositoryType,
    IProfileRepositoryType,
  ],
})
export class PaymentsRepository implements IPaymentsRepository {
  private readonly paymentMethods = new Observable<PaymentMethod[]>([]);
  private readonly userPaymentMethods = new Observable<PaymentMethod[]>([]);
  private readonly userPaymethods = new Observable<Paymethod[]>([]);
  /** Another record after each clearing: an answer that comes late is remembered in the one that nobody reads. */
  private booking: Booking = {};
  private userSetup: { paymentMethodId: string; value?: PaymentSetup } | undefined;

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly configuration: IConfigurationRepository,
    private readonly localization: ILocalizationRepository,
    session: IAuthRepository,
    profiles: Pick<IProfileRepository, 'getProfile'>,
  ) {
    session.onSessionChange(this, () => this.forgetUser());
    // Each region has accounts of its own with the providers: a card for another one could not be charged.
    profiles.getProfile().observe(this, () => this.forgetSetup());
  }

  async getPaymentMethods(transactionId: TransactionId, force?: boolean): Promise<Observable<PaymentMethod[]>> {
    const { booking, paymentMethods } = this;
    if (!force && paymentMethods.value.length && isSameId(booking.transactionId, transactionId)) return paymentMethods;
    const path = serverPath`booking_transactions/${transactionId}/payment_methods`;
    const { data } = await this.api.get<PaymentMethod[]>({ path, params: EXPANDED });
    if (!Array.isArray(data)) throw new Error('Unable to load payment methods!');
    // The booking is noted only now: after a failure the list is still that of the booking before.
    this.booking.transactionId = booking === this.booking ? transactionId : undefined;
    return paymentMethods.next(data);
  }

  async getPaymentSetup(
    transactionId: TransactionId,
    paymentMethodId: string,
    paymethodId?: string,
  ): Promise<PaymentSetup> {
    const { booking } = this;
    const key = JSON.stringify([String(transactionId), paymentMethodId, paymethodId]);
    if (booking.setup?.key === key) return booking.setup.value;
    const { data } = await this.api.post<PaymentSetup>({
      path: serverPath`booking_transactions/${transactionId}/paymethod_setup`,
      data: { payment_method_id: paymentMethodId, paymethod_id: paymethodId },
    });
    if (!data) throw new Error('Unable to load payment setup!');
    const value = { ...data, payload: this.complete(data) };
    booking.setup = { key, value };
    return value;
  }

  clearPaymentData(): void {
    this.booking = {};
    this.paymentMethods.next([]);
  }

  async getUserPaymentMethods(force?: boolean): Promise<Observable<PaymentMethod[]>> {
    if (!force && this.userPaymentMethods.value.length) return this.userPaymentMethods;
    const { data } = await this.api.get<PaymentMethod[]>({ path: 'user/payment_methods' });
    return this.userPaymentMethods.next(data ?? []);
  }

  async getUserPaymethodSetup(paymentMethodId: string): Promise<PaymentSetup | undefined> {
    if (this.userSetup?.paymentMethodId === paymentMethodId) return this.userSetup.value;
    const { data } = await this.api.post<PaymentSetup>({
      path: 'user/paymethod_setup',
      data: { payment_method_id: paymentMethodId },
    });
    this.userSetup = { paymentMethodId, value: data ?? undefined };
    return this.userSetup.value;
  }

  clearCachedUserPaymentSetup(): void {
    this.userSetup = undefined;
  }

  async createUserPaymethod({ id, type, token, confirmedWith }: NewPaymethod): Promise<Observable<Paymethod[]>> {
    // The customer may have taken minutes over the form, and another one has signed in.
    if (this.userSetup?.value !== confirmedWith) throw new SessionEnded();
    const data = { payment_method_id: id, setup: { type, payload: { token } } };
    await this.api.post({ path: 'paymethods', data, params: EXPANDED });
    return this.getUserPaymethods();
  }

  async setDefaultUserPaymethod(id: string): Promise<Observable<Paymethod[]>> {
    await this.api.post({ path: 'user/paymethods', data: { id, default: true } });
    return this.getUserPaymethods();
  }

  async deleteUserPaymethod(id: string): Promise<Observable<Paymethod[]>> {
    await this.api.delete({ path: 'user/paymethods', data: { id } });
    return this.getUserPaymethods();
  }

  async getUserPaymethods(): Promise<Observable<Paymethod[]>> {
    const { data } = await this.api.get<{ paymethods?: Paymethod[] }>({ path: 'user', params: EXPANDED });
    return this.userPaymethods.next(data?.paymethods ?? []);
  }

  getUnsuccessfulPaymentText(): string {
    const { customer } = this.configuration.configuration.value;
    return customer?.texts?.general?.payment_is_unsuccessful || 'Payment is unsuccessful!';
  }

  getIsEnabledGooglePayTestEnv(): boolean {
    return Boolean(this.configuration.configuration.value.application?.settings?.enable_google_test_env);
  }

  /** Fills in what the server leaves out. */
  private complete({ type, payload }: PaymentSetup): PaymentSetupPayload {
    // Before the country some locales name the script, as in "zh_Hans_CN".
    const [, region] = /_([a-z]{2})$/i.exec(this.localization.getLocale().value || DEFAULT_LOCALE) ?? [];
    const completed = { ...payload, country_code: payload?.country_code || region };
    if (type !== 'stripe_payment_create') return completed;
    return {
      ...completed,
      test_env: completed.test_env ?? this.getIsEnabledGooglePayTestEnv(),
      apple_pay: completed.apple_pay ?? true,
      google_pay: completed.google_pay ?? true,
    };
  }

  private forgetUser(): void {
    this.clearPaymentData();
    this.forgetSetup();
    this.userPaymethods.next([]);
  }

  private forgetSetup(): void {
    this.clearCachedUserPaymentSetup();
    this.userPaymentMethods.next([]);
  }
}
