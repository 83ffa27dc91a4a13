import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import {
  ICreateUserPaymethodUseCaseType,
  IDeleteUserPaymethodUseCaseType,
  IGetDefaultUserPaymethodSetupUseCaseType,
  IGetUserPaymethodsUseCaseType,
  ISetDefaultUserPaymethodUseCaseType,
  type ICreateUserPaymethodUseCase,
  type IChangePaymethodUseCase,
  type IGetDefaultUserPaymethodSetupUseCase,
  type IGetUserPaymethodsUseCase,
  type UserPaymethodSetup,
} from '#/Payment/Domain/types';
import type { PaymentFailure, PaymentProviderHandle, Paymethod } from '#/Payment/types';
import type { IPaymentDetailsViewModel, PaymentDetailsViewData } from './types';

/** The code with which the provider refuses a card. */
const REFUSED = 'Failed';

/** Whether a change shows in the cards. */
type IsDone = (cards: Paymethod[]) => boolean;

@injectable({
  dependencies: [
    IGetUserPaymethodsUseCaseType,
    IDeleteUserPaymethodUseCaseType,
    ISetDefaultUserPaymethodUseCaseType,
    IGetDefaultUserPaymethodSetupUseCaseType,
    ICreateUserPaymethodUseCaseType,
  ],
})
export class PaymentDetailsViewModel extends ViewModel<PaymentDetailsViewData> implements IPaymentDetailsViewModel {
  private formRef?: PaymentProviderHandle;
  private isListed = false;
  /** Whether the new card that was last sent to the studio is saved. */
  private isSaved?: IsDone;

  constructor(
    private readonly getPaymethods: IGetUserPaymethodsUseCase,
    private readonly deletePaymethod: IChangePaymethodUseCase,
    private readonly setDefaultPaymethod: IChangePaymethodUseCase,
    private readonly getSetup: IGetDefaultUserPaymethodSetupUseCase,
    private readonly createPaymethod: ICreateUserPaymethodUseCase,
  ) {
    super({ paymethods: [], isExpanded: false, error: '', loading: true });
    void whileLoading(this, () => this.loadList());
  }

  readonly setDefault = ({ id }: Paymethod): Promise<void> => {
    const isDone: IsDone = (cards) => cards.some((card) => card.id === id && card.default);
    return unlessLoading(this, () => this.send(this.setDefaultPaymethod.execute(id), isDone));
  };

  readonly delete = ({ id }: Paymethod): Promise<void> => {
    const isDone: IsDone = (cards) => !cards.some((card) => card.id === id);
    return unlessLoading(this, () => this.send(this.deletePaymethod.execute(id), isDone));
  };

  readonly expand = (): Promise<void> =>
    unlessLoading(this, async () => {
      if (!this.isListed) await this.loadList();
      await this.loadSetup();
      this.updateViewData({ isExpanded: true });
    });

  readonly save = ({ error: refusal }: LocalizationTexts): Promise<void> =>
    unlessLoading(this, async () => {
      if (!this.formRef) throw new Error('Provider is not loaded!');
      if (!this.viewData.paymentSetup) throw new Error('Provider setup is missing!');
      // The card may have been saved at the last try, though nobody could tell without a connection.
      const isThere = this.isSaved?.((await this.getPaymethods.execute()).value);
      if (!isThere) await this.addCard(this.formRef, refusal);
      this.isSaved = undefined;
      this.updateViewData({ isExpanded: false, paymentSetup: undefined, method: undefined });
    });

  readonly setFormRef = (formRef: PaymentProviderHandle): void => {
    this.formRef = formRef;
  };

  readonly onDismissError = (): void => this.updateViewData({ error: '' });

  private async addCard(form: PaymentProviderHandle, refusal?: string): Promise<void> {
    // The setup of the open form may have served for a card that could not be stored, and serves for one only. One that
    // is still good is remembered, and comes at once.
    const { setup, method } = await this.loadSetup();
    const { type, token } = await form.submit(setup).catch((failure: PaymentFailure) => {
      if (failure.code !== REFUSED) throw failure;
      throw new Error(refusal || 'Details provided are incorrect or incomplete!');
    });
    const known = new Set(this.viewData.paymethods.map((card) => card.id));
    this.isSaved = (cards) => cards.some((card) => !known.has(card.id));
    await this.send(this.createPaymethod.execute({ id: method.id, type, token, confirmedWith: setup }), this.isSaved);
  }

  /** The answer can get lost, or the list that is loaded after it: then the next list tells what has become of it. */
  private async send(request: Promise<unknown>, isDone: IsDone): Promise<void> {
    try {
      await request;
    } catch (failure) {
      const list = await this.getPaymethods.execute().catch(() => undefined);
      if (!list || !isDone(list.value)) throw failure;
    }
  }

  private async loadList(): Promise<void> {
    const list = await this.getPaymethods.execute();
    this.isListed = true;
    list.observe(this, (paymethods) => this.updateViewData({ paymethods }));
  }

  private async loadSetup(): Promise<UserPaymethodSetup> {
    const loaded = await this.getSetup.execute();
    this.updateViewData({ paymentSetup: loaded.setup, method: loaded.method });
    return loaded;
  }
}
