/** The names by which the membership's screens are opened. */
export const MembershipRoutes = {
  Membership: 'membership',
  MembershipModal: 'membership-modal',
  Credits: 'credits',
  Invite: 'invite',
  Slideshow: 'slideshow',
  CancelMembership: 'cancel-membership',
} as const;
