import { IAccountRepositoryType, type IAccountRepository, type IGetUserLanguageUseCase } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [IAccountRepositoryType] })
export class GetUserLanguageUseCase implements IGetUserLanguageUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  execute(force?: boolean): Promise<Observable<string>> {
    return this.repository.getLanguage(force);
  }
}
