export { MembershipConfig } from './MembershipConfig';
export { IMembershipCoordinatorServiceType, type MembershipPayload } from './types';
