import { MembershipConfig } from '#/Membership/MembershipConfig';
import { IMembershipCoordinatorServiceType, type MembershipPayload } from '#/Membership/types';
import type { FeatureModule } from './types';

export const Membership: FeatureModule<MembershipPayload> = {
  config: MembershipConfig,
  contracts: [IMembershipCoordinatorServiceType],
  payload: {},
  standIn: { name: 'Membership' },
};
