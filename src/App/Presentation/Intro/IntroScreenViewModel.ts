import { IGetIntroVideoUseCaseType, type IGetIntroVideoUseCase } from '#/App/Domain/Start/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IIntroScreenViewModel, IntroViewData } from './types';

@injectable({ dependencies: [ICoordinatorServiceType, IGetIntroVideoUseCaseType] })
export class IntroScreenViewModel extends ViewModel<IntroViewData> implements IIntroScreenViewModel {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    getIntroVideo: IGetIntroVideoUseCase,
  ) {
    const { url = '', duration = 0 } = getIntroVideo.execute() ?? {};
    super({ loading: false, error: '', uri: url, duration });
  }

  readonly close = (): Promise<void> => unlessLoading(this, () => this.coordinatorService.navigateToNextStep('intro'));

  readonly getStarted = (): Promise<void> => this.close();
}
