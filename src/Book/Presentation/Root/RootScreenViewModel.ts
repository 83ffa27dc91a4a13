import { ICoordinatorServiceType, type ICoordinatorService } from '#/Book/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IRootScreenViewModel, RootScreenViewData } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class RootScreenViewModel extends ViewModel<RootScreenViewData> implements IRootScreenViewModel {
  constructor(coordinatorService: ICoordinatorService) {
    super({ loading: true, error: '' });
    coordinatorService.init().then(
      () => this.updateViewData({ loading: false }),
      ({ message }: Error) => this.updateViewData({ loading: false, error: message }),
    );
  }

  readonly dismissError = (): void => this.updateViewData({ error: '' });
}
