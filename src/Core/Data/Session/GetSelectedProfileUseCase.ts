import { injectable } from '../../Frame/Container/injectable';
import { IProfileRepositoryType, type IProfileRepository } from '../../Frame/Contracts/session';
import type { Observable } from '../../Frame/Observables/Observable';

import type { IGetSelectedProfileUseCase } from './types';

@injectable({ dependencies: [IProfileRepositoryType] })
export class GetSelectedProfileUseCase implements IGetSelectedProfileUseCase {
  constructor(private readonly profiles: IProfileRepository) {}

  execute(): Observable<string> {
    return this.profiles.getProfile();
  }
}
