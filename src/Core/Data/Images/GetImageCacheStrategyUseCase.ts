import { injectable } from '#/Core/Frame/Container/injectable';
import { IImagesRepositoryType, type IImagesRepository } from '#/Core/Frame/Contracts/images';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetImageCacheStrategyUseCase } from './types';

@injectable({ dependencies: [IImagesRepositoryType] })
export class GetImageCacheStrategyUseCase implements IGetImageCacheStrategyUseCase {
  constructor(private readonly images: IImagesRepository) {}

  execute(): Observable<string> {
    return this.images.getCacheStrategy();
  }
}
