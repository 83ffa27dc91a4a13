import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import {
  ICreditsRepositoryType,
  type AvailableCredits,
  type CreditActivity,
  type CreditExplain,
  type ICreditsRepository,
} from '#/Membership/Data/types';
import { loadVisibly } from '../loadVisibly';
import type { IGetAvailableCreditsUseCase, IGetCreditActivitiesUseCase, IGetCreditsExplainsUseCase } from '../types';

@injectable({ dependencies: [ICreditsRepositoryType, ICoreCoordinatorServiceType] })
export class GetCreditActivitiesUseCase implements IGetCreditActivitiesUseCase {
  constructor(
    private readonly repository: ICreditsRepository,
    private readonly core: ICoreCoordinatorService,
  ) {}

  execute(): Promise<Observable<CreditActivity[]>> {
    return loadVisibly(this.core, () => this.repository.getCreditActivities());
  }
}

@injectable({ dependencies: [ICreditsRepositoryType, ICoreCoordinatorServiceType] })
export class GetAvailableCreditsUseCase implements IGetAvailableCreditsUseCase {
  constructor(
    private readonly repository: ICreditsRepository,
    private readonly core: ICoreCoordinatorService,
  ) {}

  execute(): Promise<Observable<AvailableCredits>> {
    return loadVisibly(this.core, () => this.repository.getAvailableCredits());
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
