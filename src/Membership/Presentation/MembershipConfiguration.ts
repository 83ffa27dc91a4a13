/** The names by which the server's configuration addresses the membership's views, as the core's do for the kit. */
export const MembershipConfiguration = {
  ComponentNames: {
    rootScreen: 'root_screen',
    creditsScreen: 'credits_screen',
    membershipModalScreen: 'membership_modal_screen',
    slideshowScreen: 'slideshow_screen',
    slide: 'slide',
    dot: 'dot',
    membershipScreen: 'membership_screen',
    cancelMembershipScreen: 'cancel_membership_screen',
    inviteScreen: 'invite_and_earn_screen',
    accordionItem: 'accordion_item',
    accordion: 'accordion',
    panel: 'panel',
  },
} as const;
