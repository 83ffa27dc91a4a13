/*
 * Passes the film's address from the use case into the view data. It starts empty, which leaves
 * `BackgroundComponent` with its picture alone, and each later value replaces it.
 */
import { IGetSplashVideoURLUseCaseType, type IGetSplashVideoURLUseCase } from '#/Auth/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { BackgroundViewData, IBackgroundViewModel } from './types';

@injectable({ dependencies: [IGetSplashVideoURLUseCaseType] })
export class BackgroundViewModel extends ViewModel<BackgroundViewData> implements IBackgroundViewModel {
  constructor(getSplashVideoUrl: IGetSplashVideoURLUseCase) {
    super({ video_url: '' });
    getSplashVideoUrl.execute().observe(this, (video_url) => this.updateViewData({ video_url }));
  }
}
