import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { type LoadingViewData, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import type { ICoordinatorService } from '#/Tip/Domain/types';
import type { IOpeningViewModel } from '../types';

/** Of what holds the tip's screens. */
export class OpeningViewModel extends ViewModel<LoadingViewData> implements IOpeningViewModel {
  constructor(protected readonly coordinatorService: ICoordinatorService) {
    super({ loading: true, error: '' });
  }

  readonly load = (): Promise<void> => whileLoading(this, () => this.coordinatorService.init());

  readonly dismissError = (): void => this.updateViewData({ error: '' });

  readonly onDismiss = (): void => this.coordinatorService.dismiss();
}
