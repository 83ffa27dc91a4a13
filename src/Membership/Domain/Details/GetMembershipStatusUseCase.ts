import { injectable } from '#/Core/Frame/Container/injectable';
import type { MembershipStatus } from '#/Membership/Data/types';
import type { MembershipUser } from '#/Membership/types';
import type { IGetMembershipStatusUseCase } from '../types';

@injectable()
export class GetMembershipStatusUseCase implements IGetMembershipStatusUseCase {
  async execute(user: MembershipUser | null): Promise<MembershipStatus> {
    return this.getMembershipStatus(user?.membership);
  }

  /** A membership without an end runs on. */
  getMembershipStatus(membership?: MembershipUser['membership'] | null): MembershipStatus {
    if (!membership) return 'purchase';
    if (membership.cancellation_requested) return 'cancel';
    const { valid_to } = membership;
    return typeof valid_to === 'number' && valid_to * 1000 < Date.now() ? 'renew' : 'subscribed';
  }
}
