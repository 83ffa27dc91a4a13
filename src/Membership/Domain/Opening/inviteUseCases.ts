import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IInviteRepositoryType, type IInviteRepository, type ReferralStat } from '#/Membership/Data/types';
import type { IGetReferralCodeUseCase, IGetReferralStatsUseCase } from '../types';

@injectable({ dependencies: [IInviteRepositoryType] })
export class GetReferralCodeUseCase implements IGetReferralCodeUseCase {
  constructor(private readonly repository: IInviteRepository) {}

  execute(): Promise<Observable<string>> {
    return this.repository.getReferralCode();
  }
}

@injectable({ dependencies: [IInviteRepositoryType] })
export class GetReferralStatsUseCase implements IGetReferralStatsUseCase {
  constructor(private readonly repository: IInviteRepository) {}

  execute(): Promise<Observable<ReferralStat[]>> {
    return this.repository.getReferralStats();
  }
}
