import { injectable } from '#/Core/Frame/Container/injectable';
import { IMembershipRepositoryType, type IMembershipRepository, type MembershipPlan } from '#/Membership/Data/types';
import {
  ICoordinatorServiceType,
  IGetMembershipStatusUseCaseType,
  IPurchaseServiceType,
  type ICoordinatorService,
  type IGetMembershipStatusUseCase,
  type IProcessMembershipUseCase,
  type IPurchaseService,
} from '../types';

@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IMembershipRepositoryType,
    IGetMembershipStatusUseCaseType,
    IPurchaseServiceType,
  ],
})
export class ProcessMembershipUseCase implements IProcessMembershipUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly repository: IMembershipRepository,
    private readonly status: IGetMembershipStatusUseCase,
    private readonly purchase: IPurchaseService,
  ) {}

  async execute(plan?: MembershipPlan | null, onStart?: () => void): Promise<boolean> {
    // What the button says. Time alone may have changed the status since.
    const shown = this.repository.memberDetails.value.state?.type;
    if (shown === 'cancel') return true;
    if (shown === 'subscribed') {
      await this.coordinatorService.navigateToCancelMembership();
      return true;
    }
    const buyer = await this.purchase.getBuyer();
    if (!buyer) return false;
    // The page shows another status by now: the customer has not pressed the button for that.
    if (this.status.getMembershipStatus(buyer.membership) !== shown) return true;
    await this.purchase.buy(plan, buyer, onStart);
    return true;
  }
}
