import { injectable } from '#/Core/Frame/Container/injectable';
import { IInviteRepositoryType, type IInviteRepository } from '#/Membership/Data/types';
import type { IPrepareUseCase } from '../types';

/** The statistics may have changed since the customer last saw them. */
@injectable({ dependencies: [IInviteRepositoryType] })
export class PrepareInviteUseCase implements IPrepareUseCase {
  constructor(private readonly repository: IInviteRepository) {}

  async execute(): Promise<void> {
    await Promise.all([this.repository.getReferralCode(true), this.repository.getReferralStats(true)]);
  }
}
