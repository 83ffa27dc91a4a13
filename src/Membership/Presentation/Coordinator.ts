import { injectable } from '#/Core/Frame/Container/injectable';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import type { ICoordinator } from '../Domain/types';
import { MembershipRoutes } from './MembershipRoutes';

@injectable()
export class Coordinator extends BaseCoordinator implements ICoordinator {
  showMembership(reset?: boolean): Promise<string> {
    return this.navigate(MembershipRoutes.MembershipModal, undefined, reset);
  }

  hideMembership(): string {
    return this.getCurrentRoute() === MembershipRoutes.MembershipModal ? this.dismiss() : this.getCurrentRoute();
  }

  getIsShowedMembership(): boolean {
    return this.getIsShowedRoute(MembershipRoutes.MembershipModal);
  }

  navigateToMembership(reset?: boolean): Promise<string> {
    return this.navigate(MembershipRoutes.Membership, undefined, reset);
  }

  navigateToInviteAndEarn(): Promise<string> {
    return this.navigate(MembershipRoutes.Invite);
  }
}
