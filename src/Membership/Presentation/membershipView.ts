import { bindViews } from '#/Core/Frame/Binding/bindViews';
import { MembershipConfig } from '../MembershipConfig';
import type { MembershipConfiguration } from './MembershipConfiguration';

/** Binds a view of the membership, as `kitView` does for the kit. */
export const membershipView = bindViews<typeof MembershipConfiguration.ComponentNames>(MembershipConfig);
