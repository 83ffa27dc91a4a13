import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IProfileRepositoryType,
  type IGetProfilesUseCase,
  type IProfileRepository,
  type Profile,
} from '#/Core/Frame/Contracts/session';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [IProfileRepositoryType] })
export class GetProfilesUseCase implements IGetProfilesUseCase {
  constructor(private readonly repository: IProfileRepository) {}

  get profiles(): Observable<Profile[] | undefined> {
    return this.repository.profiles;
  }

  execute(): Promise<Observable<Profile[]>> {
    return this.repository.getProfiles();
  }
}
