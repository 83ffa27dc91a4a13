import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { lateScreens } from './lateScreens';
import { MembershipRoutes } from './MembershipRoutes';

/** The offer covers the whole window. All others open beside the menu. */
export const MembershipScreens: readonly ScreenDefinition[] = [
  { name: MembershipRoutes.MembershipModal, getComponent: () => lateScreens('MembershipModalScreenComponent') },
  { name: MembershipRoutes.Membership, getComponent: () => lateScreens('MembershipScreenComponent') },
  { name: MembershipRoutes.Invite, getComponent: () => lateScreens('InviteScreenComponent') },
];
