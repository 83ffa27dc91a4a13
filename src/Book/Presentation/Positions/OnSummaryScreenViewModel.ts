import { PAYMENT_CANCELED } from '#/Book/Data/Booking/checkoutFailures';
import {
  IApplyPromoCodeUseCaseType,
  IFinishBookingTransactionUseCaseType,
  IGetBookingTransactionUseCaseType,
  IRemovePromoCodeUseCaseType,
  type IApplyPromoCodeUseCase,
  type IFinishBookingTransactionUseCase,
  type IGetBookingTransactionUseCase,
  type IRemovePromoCodeUseCase,
} from '#/Book/Domain/Booking/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Book/Domain/types';
import type { Id } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { hasPaymentMethods } from '../PaymentMethodsSlot';
import { ShownBookingViewModel } from './ShownBookingViewModel';
import type { IOnSummaryScreenViewModel, OnSummaryViewData } from './types';

/** In milliseconds: the booking, its payment methods and the form of one of them load one after the other. */
const COVER_STAYS = 500;

@injectable({
  dependencies: [
    IGetBookingTransactionUseCaseType,
    ICoordinatorServiceType,
    IApplyPromoCodeUseCaseType,
    IRemovePromoCodeUseCaseType,
    IFinishBookingTransactionUseCaseType,
  ],
})
export class OnSummaryScreenViewModel
  extends ShownBookingViewModel<OnSummaryViewData>
  implements IOnSummaryScreenViewModel
{
  /** The one that is being completed or is complete: a second press must not pay again. */
  private order?: { id: Id; completion: Promise<void> };

  constructor(
    getBookingTransaction: IGetBookingTransactionUseCase,
    private readonly coordinator: Pick<
      ICoordinatorService,
      'dismissBookingTransaction' | 'navigateToPrivacyPolicy' | 'navigateToLicenseAgreements'
    >,
    private readonly applyPromoCode: IApplyPromoCodeUseCase,
    private readonly removePromoCode: IRemovePromoCodeUseCase,
    private readonly finishBooking: IFinishBookingTransactionUseCase,
  ) {
    const consent = { privacyPolicyAgree: false, privacyPolicyAgreeError: false };
    super(
      { loading: false, error: '', isCanceled: false, canPay: !hasPaymentMethods(), ...consent },
      getBookingTransaction,
      COVER_STAYS,
    );
  }

  readonly onError = ({ message, code }: Error & { code?: unknown }): void =>
    this.updateViewData({ error: message, isCanceled: code === PAYMENT_CANCELED });

  readonly onApplyPromoCode = (code: string): Promise<void> =>
    this.change((id) => this.applyPromoCode.execute(id, code));

  readonly onRemovePromoCode = (): Promise<void> => this.change((id) => this.removePromoCode.execute(id));

  readonly onSubmit = async (): Promise<void> => {
    const { id } = this;
    if (!this.viewData.privacyPolicyAgree) {
      this.updateViewData({ privacyPolicyAgreeError: true });
      throw new Error('Privacy policy is required!');
    }
    if (id === undefined) {
      const error = new Error('No transaction id!');
      this.onError(error);
      throw error;
    }
    if (!isSameId(this.order?.id, id)) this.order = { id, completion: this.complete(id) };
    await this.order!.completion;
  };

  readonly onDismiss = (): void => {
    if (this.id !== undefined) this.coordinator.dismissBookingTransaction(this.id).catch(reportError);
  };

  readonly updatePrivacyPolicyAgree = (): void =>
    this.updateViewData({
      privacyPolicyAgree: !this.viewData.privacyPolicyAgree,
      privacyPolicyAgreeError: false,
    });

  readonly allowPayment = (): void => this.updateViewData({ canPay: true });

  readonly navigateToPrivacyPolicy = (): Promise<unknown> => this.ask(() => this.coordinator.navigateToPrivacyPolicy());

  readonly navigateToLicenseAgreements = (): Promise<unknown> =>
    this.ask(() => this.coordinator.navigateToLicenseAgreements());

  private async complete(id: Id): Promise<void> {
    const failure = await this.ask(() => this.finishBooking.execute(id, undefined, this.viewData.bookingTransaction));
    if (!failure) return;
    if (isSameId(this.order?.id, id)) this.order = undefined;
    throw failure;
  }
}
