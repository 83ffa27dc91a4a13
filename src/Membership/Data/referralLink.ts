/** The screen that links with a customer's code name. */
export const ReferralLink = 'referral';
