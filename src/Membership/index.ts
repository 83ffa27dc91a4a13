export { ICoordinatorType as IMembershipCoordinatorType } from './Domain/types';
export { MembershipConfig } from './MembershipConfig';
export { MembershipModuleComponentFactory } from './MembershipModuleComponentFactory';
export { MembershipProviderFactory } from './MembershipProviderFactory';
export { MembershipComponent } from './Presentation/hostViews';
export { lateScreens } from './Presentation/lateScreens';
export { MembershipRoutes } from './Presentation/MembershipRoutes';
export { MembershipScreens } from './Presentation/MembershipScreens';
export { IMembershipCoordinatorServiceType, type MembershipPayload } from './types';
