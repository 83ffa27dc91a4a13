import type {
  MembershipBenefit,
  MembershipDetails,
  MembershipDetailsRow,
  MembershipPlan,
  MembershipScreenState,
  MembershipStatus,
} from './types';

/** What the business's configuration has for the membership's page. */
export interface MembershipTexts {
  not_member_title?: string;
  not_member_description?: string;
  member_title?: string;
  member_description?: string;
  info?: MembershipDetails['info'];
  states?: Partial<Record<MembershipStatus, Omit<MembershipScreenState, 'type'>>>;
  benefits?: { not_member?: ConfiguredBenefit[]; member?: ConfiguredBenefit[] };
}

type ConfiguredBenefit = Omit<MembershipBenefit, 'id'> & Partial<Pick<MembershipBenefit, 'id'>>;

/** Whether the page sells the plan to customers of this status. */
export const isOnSale = (status: MembershipStatus): boolean => status === 'purchase' || status === 'renew';

/** What the membership's page shows for the status. */
export function describeMembership(
  texts: MembershipTexts = {},
  status: MembershipStatus,
  plan: MembershipPlan | null,
): MembershipDetails {
  const { info, states, benefits } = texts;
  const isMember = status !== 'purchase';
  const label = isMember ? info?.purchase_total : 'Total';
  return {
    title: isMember ? texts.member_title : texts.not_member_title,
    description: isMember ? texts.member_description : texts.not_member_description,
    info,
    ...(isOnSale(status) && { choice: plan, details: plan ? [] : [createPrice(label, info)] }),
    state: { ...states?.[status], ...(status === 'cancel' && { disable_button: true }), type: status },
    benefits: ((isMember ? benefits?.member : benefits?.not_member) ?? []).map(createBenefit),
  };
}

const createPrice = (label = '', { plan_price, plan_subscription_type }: MembershipDetails['info'] = {}) =>
  ({
    id: 1,
    start: [{ text: label, type: 'bold' }],
    end: [
      { text: plan_price || '0', type: 'bold' },
      { text: plan_subscription_type || '', type: 'semibold' },
    ],
  }) satisfies MembershipDetailsRow;

export const createBenefit = (benefit: ConfiguredBenefit, place: number): MembershipBenefit => ({
  ...benefit,
  id: benefit.id ?? String(place),
  image: benefit.icon_url || benefit.image,
});
