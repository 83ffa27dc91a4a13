import { IAccountRepositoryType, type IAccountRepository, type ISaveUserLanguageUseCase } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [IAccountRepositoryType] })
export class SaveUserLanguageUseCase implements ISaveUserLanguageUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  execute(code: string): Promise<Observable<string>> {
    return this.repository.saveLanguage(code);
  }
}
