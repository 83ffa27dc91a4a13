import { IAuthConfigurationRepositoryType, type IAuthConfigurationRepository } from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetCanClaimAccountUseCase } from '../types';

@injectable({ dependencies: [IAuthConfigurationRepositoryType] })
export class GetCanClaimAccountUseCase implements IGetCanClaimAccountUseCase {
  constructor(private readonly repository: IAuthConfigurationRepository) {}

  execute(): Observable<boolean> {
    return this.repository.getCanClaimAccount();
  }
}
