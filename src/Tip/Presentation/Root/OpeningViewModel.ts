import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { type LoadingViewData, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import type { ICoordinatorService } from '#/Tip/Domain/types';
import type { IOpeningViewModel } from '../types';

/** The base of the two views that hold the tip's screens: a host's own, and the one over the booking. */
export class OpeningViewModel extends ViewModel<LoadingViewData> implements IOpeningViewModel {
  constructor(protected readonly coordinatorService: ICoordinatorService) {
    super({ loading: true, error: '' });
  }

  readonly load = (): Promise<void> => whileLoading(this, () => this.coordinatorService.init());

  readonly dismissError = (): void => this.updateViewData({ error: '' });

  readonly onDismiss = (): void => this.coordinatorService.dismiss();
}
