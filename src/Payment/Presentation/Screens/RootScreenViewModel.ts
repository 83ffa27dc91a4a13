import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Payment/Domain/types';
import type { IRootScreenViewModel, RootScreenViewData } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class RootScreenViewModel extends ViewModel<RootScreenViewData> implements IRootScreenViewModel {
  constructor(private readonly coordinatorService: ICoordinatorService) {
    super({ require_interactions: false, error: '' });
  }

  readonly init = async (): Promise<void> => this.updateViewData(await this.coordinatorService.init());

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
}
