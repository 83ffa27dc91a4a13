import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IInviteRepositoryType, type IInviteRepository, type ReferralStat } from '#/Membership/Data/types';
import { loadVisibly } from '../loadVisibly';
import type { IGetReferralCodeUseCase, IGetReferralStatsUseCase } from '../types';

@injectable({ dependencies: [IInviteRepositoryType, ICoreCoordinatorServiceType] })
export class GetReferralCodeUseCase implements IGetReferralCodeUseCase {
  constructor(
    private readonly repository: IInviteRepository,
    private readonly core: ICoreCoordinatorService,
  ) {}

  execute(): Promise<Observable<string>> {
    return loadVisibly(this.core, () => this.repository.getReferralCode());
  }
}

@injectable({ dependencies: [IInviteRepositoryType, ICoreCoordinatorServiceType] })
export class GetReferralStatsUseCase implements IGetReferralStatsUseCase {
  constructor(
    private readonly repository: IInviteRepository,
    private readonly core: ICoreCoordinatorService,
  ) {}

  execute(): Promise<Observable<ReferralStat[]>> {
    return loadVisibly(this.core, () => this.repository.getReferralStats());
  }
}
