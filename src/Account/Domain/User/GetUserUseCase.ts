import { IAccountRepositoryType, type IAccountRepository, type IGetUserUseCase, type User } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [IAccountRepositoryType] })
export class GetUserUseCase implements IGetUserUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  execute(force?: boolean): Promise<Observable<User | null>> {
    return this.repository.getUser(force);
  }
}
