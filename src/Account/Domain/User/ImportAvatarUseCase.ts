import { IAccountRepositoryType, type IAccountRepository, type User } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IImportUseCaseType, type IImportUseCase } from '#/Core/Presentation/Navigation/PopUps/types';
import type { IImportAvatarUseCase } from '../types';

@injectable({ dependencies: [IImportUseCaseType, IAccountRepositoryType] })
export class ImportAvatarUseCase implements IImportAvatarUseCase {
  constructor(
    private readonly importPhotos: IImportUseCase,
    private readonly repository: IAccountRepository,
  ) {}

  async execute(onStart?: () => void, onEnd?: () => void): Promise<Observable<User | null>> {
    const [photo] = await this.importPhotos.execute();
    onStart?.();
    if (photo) await this.repository.saveAvatar(photo.uri);
    onEnd?.();
    return this.repository.user;
  }
}
