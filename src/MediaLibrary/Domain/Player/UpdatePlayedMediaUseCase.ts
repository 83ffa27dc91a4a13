import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IMediaRepositoryType, type IMediaRepository } from '#/MediaLibrary/Data/types';
import type { PlayedMedia } from '#/MediaLibrary/types';
import type { IUpdatePlayedMediaUseCase } from '../types';

@injectable({ dependencies: [IMediaRepositoryType] })
export class UpdatePlayedMediaUseCase implements IUpdatePlayedMediaUseCase {
  constructor(private readonly repository: IMediaRepository) {}

  execute(change: Partial<PlayedMedia>): Observable<PlayedMedia | null> {
    return this.repository.updatePlayedMedia(change);
  }
}
