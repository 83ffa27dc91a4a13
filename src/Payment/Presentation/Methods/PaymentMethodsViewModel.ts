import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { endWith, type Handle } from '#/Core/Frame/Observables/ownership';
import {
  IGetShowCompleteButtonUseCaseType,
  IPaymentsServiceType,
  type IGetShowCompleteButtonUseCase,
  type IPaymentsService,
} from '#/Payment/Domain/types';
import type {
  PaymentFormData,
  PaymentMethod,
  PaymentParams,
  PaymentProviderHandle,
  Paymethod,
  TransactionId,
} from '#/Payment/types';
import { isAnotherCard } from './cards';
import type { IPaymentMethodsViewModel, PaymentMethodOption, PaymentMethodsViewData } from './types';

/** A provider's form that never says that it has loaded holds the tabs no longer than this, in milliseconds. */
const PROVIDER_PATIENCE = 5000;
/** Time for the provider's form to draw itself behind the placeholders. */
const PLACEHOLDERS_STAY = 500;

const toOptions = (methods: PaymentMethod[], chosen?: string): PaymentMethodOption[] =>
  methods.map((payload) => ({ id: payload.id, payload, value: payload.id === chosen }));

const nothing = { options: [], paymethods: [], paymethod: undefined, paymentSetup: undefined };

/** Tells the payments' service of each change: a payment is made with what is on the screen, whatever button asks for it. */
@injectable({ dependencies: [IPaymentsServiceType, IGetShowCompleteButtonUseCaseType] })
export class PaymentMethodsViewModel extends ViewModel<PaymentMethodsViewData> implements IPaymentMethodsViewModel {
  private transactionID: TransactionId = '';
  private paymentProvider?: PaymentProviderHandle;
  /** The method that was asked for last, in a new record each time: what answers to an earlier one comes too late. */
  private wanted: { id?: string } = {};
  private placeholders?: Handle;
  private providerGuard?: Handle;

  constructor(
    private readonly payments: IPaymentsService,
    getShowCompleteButton: IGetShowCompleteButtonUseCase,
  ) {
    super({ ...nothing, initLoading: true, tabsDisabled: false, showCompleteButton: false, isPaying: false });
    getShowCompleteButton.execute().observe(this, (showCompleteButton) => this.updateViewData({ showCompleteButton }));
  }

  onDestroy(): void {
    this.wanted = {};
    this.payments.clearPaymentForm(this.reload);
  }

  readonly init = async (transactionID: TransactionId): Promise<void> => {
    const wanted = (this.wanted = {});
    this.transactionID = transactionID;
    this.placeholders?.unsubscribe();
    const given = this.payments.initPaymentFormSync(transactionID, this.reload);
    if (given) return this.reload(given);
    this.updateViewData({ initLoading: true });
    try {
      const data = await this.payments.initPaymentForm(transactionID, this.reload, (methods) => {
        if (this.wanted === wanted) this.makeRoom(methods);
      });
      if (this.wanted !== wanted) return;
      this.show(data);
      this.placeholders = this.later(PLACEHOLDERS_STAY, () => this.updateViewData({ initLoading: false }));
    } catch (error) {
      if (this.wanted !== wanted) return;
      // Methods of an earlier booking must not pay for this one.
      this.updateViewData({ ...nothing, initLoading: false });
      throw error;
    }
  };

  readonly onPress = async ({ id, payload }: PaymentMethodOption): Promise<void> => {
    if (this.viewData.isPaying) return;
    const wanted = (this.wanted = { id });
    if (id === this.chosen?.id) return;
    try {
      const data = await this.payments.getPaymentMethodData(this.transactionID, payload);
      if (this.wanted !== wanted) return;
      const payment_methods = this.viewData.options.map((option) => option.payload);
      this.show({ ...data, payment_methods, transaction_id: this.transactionID });
    } catch (error) {
      if (this.wanted !== wanted) return;
      this.wanted = { id: this.chosen?.id };
      throw error;
    }
  };

  readonly onItemPress = async (paymethod: Paymethod): Promise<void> => {
    if (this.viewData.isPaying) return;
    this.wanted = { id: this.chosen?.id };
    this.updateViewData({ paymethod });
    this.storeParams();
  };

  readonly onSubmit = async (): Promise<void> => {
    if (!this.transactionID) throw new Error('Booking transaction id is missing!');
    this.updateViewData({ isPaying: true });
    try {
      await this.payments.submitForm(this.reload);
    } finally {
      this.updateViewData({ isPaying: false });
    }
  };

  readonly setPaymentProvider = (provider: PaymentProviderHandle): void => {
    this.paymentProvider = provider;
    this.storeParams();
  };

  readonly onStartProviderLoading = (): void => {
    this.providerGuard?.unsubscribe();
    this.updateViewData({ tabsDisabled: true });
    this.providerGuard = this.later(PROVIDER_PATIENCE, this.onEndProviderLoading);
  };

  readonly onEndProviderLoading = (): void => {
    this.providerGuard?.unsubscribe();
    this.updateViewData({ tabsDisabled: false });
  };

  getPaymentParams(): PaymentParams {
    const { paymethod, paymentSetup } = this.viewData;
    return {
      transaction: this.transactionID,
      paymentMethod: this.chosen?.payload,
      paymentSetup,
      provider: this.paymentProvider,
      paymethod: isAnotherCard(paymethod) ? undefined : paymethod,
    };
  }

  private get chosen(): PaymentMethodOption | undefined {
    return this.viewData.options.find(({ value }) => value);
  }

  private storeParams(): void {
    this.payments.setPaymentParams(this.getPaymentParams(), this.reload);
  }

  /** For the service, which loads the methods anew when the booking has changed. */
  private readonly reload = (data: PaymentFormData): void => {
    const { id } = this.wanted;
    this.placeholders?.unsubscribe();
    this.show(data);
    this.updateViewData({ initLoading: false });
    // A tab that was pressed meanwhile still counts, and its data may be that of the former price.
    const wanted = this.viewData.options.find((option) => option.id === id);
    if (wanted) this.onPress(wanted).catch(reportError);
  };

  /** Behind the placeholders, which are as high as what follows then: what lies below them does not move. */
  private makeRoom(methods: PaymentMethod[]): void {
    const [first] = methods;
    this.updateViewData({ ...nothing, options: toOptions(methods, first?.id), paymethods: first?.paymethods ?? [] });
  }

  private show(data: PaymentFormData): void {
    const id = data.payment_method?.id;
    // The form of another method must not be submitted with this one.
    if (id !== this.chosen?.id) this.paymentProvider = undefined;
    this.transactionID = data.transaction_id;
    this.wanted = { id };
    this.updateViewData({
      options: toOptions(data.payment_methods, id),
      paymethods: data.pay_methods,
      paymethod: data.pay_method,
      paymentSetup: data.setup,
    });
    this.storeParams();
  }

  private later(delay: number, callback: () => void): Handle {
    const timer = setTimeout(() => {
      handle.unsubscribe();
      callback();
    }, delay);
    const handle = endWith(this, () => clearTimeout(timer));
    return handle;
  }
}
