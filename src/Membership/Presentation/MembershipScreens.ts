import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { lateScreens } from './lateScreens';
import { MembershipRoutes } from './MembershipRoutes';

/** The offer covers the whole window. All others open beside the menu, and two of them over the page there. */
export const MembershipScreens: readonly ScreenDefinition[] = [
  { name: MembershipRoutes.MembershipModal, getComponent: () => lateScreens('MembershipModalScreenComponent') },
  {
    name: MembershipRoutes.CancelMembership,
    getComponent: () => lateScreens('CancelMembershipScreenComponent'),
    options: { presentation: 'transparentModal' },
  },
  { name: MembershipRoutes.Membership, getComponent: () => lateScreens('MembershipScreenComponent') },
  { name: MembershipRoutes.Credits, getComponent: () => lateScreens('CreditsScreenComponent') },
  { name: MembershipRoutes.Invite, getComponent: () => lateScreens('InviteScreenComponent') },
  {
    name: MembershipRoutes.Slideshow,
    getComponent: () => lateScreens('SlideshowScreenView'),
    options: { presentation: 'transparentModal' },
  },
];
