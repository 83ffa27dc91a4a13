import { IRateRepositoryType, type IRateRepository, type RateQuestionnaire } from '#/App/Data/Rate/types';
import type { Id } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetRateOptionsUseCase } from './types';

@injectable({ dependencies: [IRateRepositoryType] })
export class GetRateOptionsUseCase implements IGetRateOptionsUseCase {
  constructor(private readonly repository: IRateRepository) {}

  execute(id: Id): Promise<Observable<RateQuestionnaire>> {
    return this.repository.getRateOptions(id);
  }
}
