import { BookConfig } from '#/Book/BookConfig';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Book/Domain/types';
import { ISendDidDismissEventUseCaseType, type ISendDidDismissEventUseCase } from '#/Core/Data/Events/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading, type LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IRootScreenViewModel } from './types';

@injectable({ dependencies: [ICoordinatorServiceType, ISendDidDismissEventUseCaseType] })
export class RootScreenViewModel extends ViewModel<LoadingViewData> implements IRootScreenViewModel {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly sendDidDismiss: ISendDidDismissEventUseCase,
  ) {
    super({ loading: true, error: '' });
  }

  readonly open = (): Promise<void> => whileLoading(this, () => this.coordinatorService.init());
  readonly dismissError = (): void => {
    this.updateViewData({ error: '' });
    this.coordinatorService.closeEmptyJob();
  };
  readonly didDismiss = (): void => this.sendDidDismiss.execute(BookConfig.moduleName);
}
