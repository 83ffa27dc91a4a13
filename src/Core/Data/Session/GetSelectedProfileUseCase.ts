import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IProfileRepositoryType,
  type IGetSelectedProfileUseCase,
  type IProfileRepository,
} from '#/Core/Frame/Contracts/session';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [IProfileRepositoryType] })
export class GetSelectedProfileUseCase implements IGetSelectedProfileUseCase {
  constructor(private readonly profiles: IProfileRepository) {}

  execute(): Observable<string> {
    return this.profiles.getProfile();
  }
}
