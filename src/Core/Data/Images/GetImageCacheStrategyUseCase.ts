import { injectable } from '../../Frame/Container/injectable';
import { IImagesRepositoryType, type IImagesRepository } from '../../Frame/Contracts/images';
import type { Observable } from '../../Frame/Observables/Observable';

import type { IGetImageCacheStrategyUseCase } from './types';

@injectable({ dependencies: [IImagesRepositoryType] })
export class GetImageCacheStrategyUseCase implements IGetImageCacheStrategyUseCase {
  constructor(private readonly images: IImagesRepository) {}

  execute(): Observable<string> {
    return this.images.getCacheStrategy();
  }
}
