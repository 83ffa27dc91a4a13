/*
 * Offers the membership by passing the call to the membership coordinator, without a reset
 * argument, and returns its promise, so a failure there reaches the caller.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { IMembershipCoordinatorServiceType, type IMembershipCoordinatorService } from '#/Membership/types';
import type { IRequireMembershipUseCase } from './types';

@injectable({ dependencies: [IMembershipCoordinatorServiceType] })
export class RequireMembershipUseCase implements IRequireMembershipUseCase {
  constructor(private readonly membership: IMembershipCoordinatorService) {}

  execute(): Promise<string> {
    return this.membership.showMembership();
  }
}
