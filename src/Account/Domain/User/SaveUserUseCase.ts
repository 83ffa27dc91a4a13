import { IAccountRepositoryType, type IAccountRepository, type User } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { ISaveUserUseCase } from '../types';

@injectable({ dependencies: [IAccountRepositoryType] })
export class SaveUserUseCase implements ISaveUserUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  execute(changes: Partial<User>): Promise<Observable<User | null>> {
    return this.repository.saveUser(changes);
  }
}
