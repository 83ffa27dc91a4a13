import { ViewModel } from '../../../Core/Frame/Binding/ViewModel';
import { injectable } from '../../../Core/Frame/Container/injectable';
import { hideSplash } from '../../../Platform/splash';
import { IInitApplicationUseCaseType, type IInitApplicationUseCase } from '../../Domain/types';
import { getBrandFont } from '../../Start/getBrandFont';
import type { IRootScreenViewModel, RootScreenViewData } from './types';

/** Starts the application as soon as it is drawn. */
@injectable({ dependencies: [IInitApplicationUseCaseType] })
export class RootScreenViewModel extends ViewModel<RootScreenViewData> implements IRootScreenViewModel {
  constructor(startApplication: IInitApplicationUseCase) {
    super({ loading: false, error: '' });
    startApplication.execute({ fonts: [getBrandFont()] }).then(
      () => this.updateViewData({ loading: false }),
      (error: Error) => {
        this.updateViewData({ loading: false, error: error.message });
        // It would hide the message. When it cannot be hidden there is nobody left to tell.
        hideSplash().catch(() => undefined);
      },
    );
  }

  onDismissError(): void {
    this.updateViewData({ error: '' });
  }
}
