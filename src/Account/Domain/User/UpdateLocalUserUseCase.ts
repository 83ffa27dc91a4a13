import { IAccountRepositoryType, type IAccountRepository, type User } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IUpdateLocalUserUseCase } from '../types';

@injectable({ dependencies: [IAccountRepositoryType] })
export class UpdateLocalUserUseCase implements IUpdateLocalUserUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  execute(changes: Partial<User>): Observable<User | null> {
    return this.repository.updateLocalUser(changes);
  }
}
