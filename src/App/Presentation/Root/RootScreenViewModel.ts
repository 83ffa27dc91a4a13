import { IInitApplicationUseCaseType, type IInitApplicationUseCase } from '#/App/Domain/types';
import { getBrandFont } from '#/App/Start/getBrandFont';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IRootScreenViewModel, RootScreenViewData } from './types';

/** Starts the application as soon as it is drawn. */
@injectable({ dependencies: [IInitApplicationUseCaseType] })
export class RootScreenViewModel extends ViewModel<RootScreenViewData> implements IRootScreenViewModel {
  constructor(private readonly startApplication: IInitApplicationUseCase) {
    super({ loading: false, error: '' });
    this.start();
  }

  /** Starts anew, since nothing but the splash screen lies behind the message: the customer would be stuck there. */
  readonly onDismissError = (): void => {
    this.updateViewData({ error: '' });
    this.start();
  };

  private start(): void {
    this.startApplication
      .execute({ fonts: [getBrandFont()] })
      .catch(({ message }: Error) => this.updateViewData({ error: message }));
  }
}
