import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IGetPayloadBookingTransactionIdUseCaseType,
  type IGetPayloadBookingTransactionIdUseCase,
} from '#/Payment/Domain/types';
import { GlobalPaymentErrorsDTO, type PaymentFailure } from '#/Payment/types';
import type { IPaymentFormScreenViewModel, PaymentFormScreenViewData } from './types';

@injectable({ dependencies: [IGetPayloadBookingTransactionIdUseCaseType] })
export class PaymentFormScreenViewModel
  extends ViewModel<PaymentFormScreenViewData>
  implements IPaymentFormScreenViewModel
{
  constructor(getTransactionId: IGetPayloadBookingTransactionIdUseCase) {
    super({ loading: true, error: '' });
    getTransactionId
      .execute()
      .then((id) => id.observe(this, (transactionId) => this.show(transactionId)), this.onError)
      .finally(this.onEndLoading);
  }

  readonly onError = ({ message, code }: PaymentFailure): void =>
    this.updateViewData({ error: message, isCanceled: code === GlobalPaymentErrorsDTO.Canceled });
  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
  readonly onStartLoading = (): void => this.updateViewData({ loading: true });
  readonly onEndLoading = (): void => this.updateViewData({ loading: false });

  private show(transactionId: string): void {
    // The host's other wishes are told together with the booking, which is mostly the same.
    if (transactionId !== this.viewData.transactionId) this.updateViewData({ transactionId });
  }
}
