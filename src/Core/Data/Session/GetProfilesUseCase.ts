import { injectable } from '../../Frame/Container/injectable';
import {
  IProfileRepositoryType,
  type IGetProfilesUseCase,
  type IProfileRepository,
  type Profile,
} from '../../Frame/Contracts/session';
import type { Observable } from '../../Frame/Observables/Observable';

@injectable({ dependencies: [IProfileRepositoryType] })
export class GetProfilesUseCase implements IGetProfilesUseCase {
  constructor(private readonly profiles: IProfileRepository) {}

  execute(): Promise<Observable<Profile[]>> {
    return this.profiles.getProfiles();
  }
}
