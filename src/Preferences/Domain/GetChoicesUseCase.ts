import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IPreferencesRepositoryType, type IPreferencesRepository, type PreferenceGroup } from '../Data/types';
import type { IGetChoicesUseCase } from './types';

@injectable({ dependencies: [IPreferencesRepositoryType] })
export class GetChoicesUseCase implements IGetChoicesUseCase {
  constructor(private readonly repository: IPreferencesRepository) {}

  execute(): Promise<Observable<PreferenceGroup[]>> {
    return this.repository.getChoices();
  }
}
