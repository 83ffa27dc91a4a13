import { injectable } from '#/Core/Frame/Container/injectable';
import type { MembershipPlan } from '#/Membership/Data/types';
import type { MembershipUser } from '#/Membership/types';
import {
  ICoordinatorServiceType,
  IPurchaseServiceType,
  type ICoordinatorService,
  type IPurchaseService,
  type ISubscribeMembershipUseCase,
} from '../types';

@injectable({ dependencies: [ICoordinatorServiceType, IPurchaseServiceType] })
export class SubscribeMembershipUseCase implements ISubscribeMembershipUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly purchase: IPurchaseService,
  ) {}

  async execute(plan?: MembershipPlan | null, onStart?: () => void): Promise<Pick<MembershipUser, 'membership'>> {
    const buyer = await this.purchase.getBuyer();
    if (!buyer) return {};
    const { membership } = buyer;
    if (!membership && !(await this.purchase.buy(plan, buyer, onStart))) return {};
    // In the same turn in which the booking has given way to the offer, so that the offer does not show again.
    this.coordinatorService.hideMembership();
    await this.coordinatorService.finishMembership();
    return { membership };
  }
}
