import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IProfileRepositoryType,
  type ISetProfileUseCase,
  type IProfileRepository,
  type Profile,
} from '#/Core/Frame/Contracts/session';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [IProfileRepositoryType] })
export class SetProfileUseCase implements ISetProfileUseCase {
  constructor(private readonly profiles: IProfileRepository) {}

  execute(profile: Profile): Observable<string> {
    return this.profiles.setProfile(profile);
  }
}
