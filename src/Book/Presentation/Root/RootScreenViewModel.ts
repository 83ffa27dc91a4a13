import { BookConfig } from '#/Book/BookConfig';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Book/Domain/types';
import { ISendDidDismissEventUseCaseType, type ISendDidDismissEventUseCase } from '#/Core/Data/Events/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IRootScreenViewModel, RootScreenViewData } from './types';

@injectable({ dependencies: [ICoordinatorServiceType, ISendDidDismissEventUseCaseType] })
export class RootScreenViewModel extends ViewModel<RootScreenViewData> implements IRootScreenViewModel {
  constructor(
    coordinatorService: ICoordinatorService,
    private readonly sendDidDismiss: ISendDidDismissEventUseCase,
  ) {
    super({ loading: true, error: '' });
    coordinatorService.init().then(
      () => this.updateViewData({ loading: false }),
      ({ message }: Error) => this.updateViewData({ loading: false, error: message }),
    );
  }

  readonly dismissError = (): void => this.updateViewData({ error: '' });
  readonly didDismiss = (): void => this.sendDidDismiss.execute(BookConfig.moduleName);
}
