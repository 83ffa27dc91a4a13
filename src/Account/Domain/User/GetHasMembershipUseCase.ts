import { IAccountConfigurationRepositoryType, type IAccountConfigurationRepository } from '#/Account/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetHasMembershipUseCase } from '../types';

@injectable({ dependencies: [IAccountConfigurationRepositoryType] })
export class GetHasMembershipUseCase implements IGetHasMembershipUseCase {
  constructor(private readonly repository: IAccountConfigurationRepository) {}

  execute(): Observable<boolean> {
    return this.repository.getHasMembership();
  }
}
