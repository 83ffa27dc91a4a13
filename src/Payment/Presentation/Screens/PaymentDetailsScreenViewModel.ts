import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IPaymentDetailsScreenViewModel } from './types';

@injectable()
export class PaymentDetailsScreenViewModel
  extends ViewModel<LoadingViewData>
  implements IPaymentDetailsScreenViewModel
{
  constructor() {
    super({ loading: false, error: '' });
  }

  readonly onStartLoading = (): void => this.updateViewData({ loading: true });
  readonly onEndLoading = (): void => this.updateViewData({ loading: false });
}
