import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import {
  ICreditsRepositoryType,
  type AvailableCredits,
  type CreditActivity,
  type CreditExplain,
  type ICreditsRepository,
} from '#/Membership/Data/types';
import type { IGetAvailableCreditsUseCase, IGetCreditActivitiesUseCase, IGetCreditsExplainsUseCase } from '../types';

@injectable({ dependencies: [ICreditsRepositoryType] })
export class GetCreditActivitiesUseCase implements IGetCreditActivitiesUseCase {
  constructor(private readonly repository: ICreditsRepository) {}

  execute(): Promise<Observable<CreditActivity[]>> {
    return this.repository.getCreditActivities();
  }
}

@injectable({ dependencies: [ICreditsRepositoryType] })
export class GetAvailableCreditsUseCase implements IGetAvailableCreditsUseCase {
  constructor(private readonly repository: ICreditsRepository) {}

  execute(): Promise<Observable<AvailableCredits>> {
    return this.repository.getAvailableCredits();
  }
}

/** They are part of the configuration: nothing is loaded. */
@injectable({ dependencies: [ICreditsRepositoryType] })
export class GetCreditsExplainsUseCase implements IGetCreditsExplainsUseCase {
  constructor(private readonly repository: ICreditsRepository) {}

  execute(): Promise<Observable<CreditExplain[]>> {
    return this.repository.getCreditsExplains();
  }
}
