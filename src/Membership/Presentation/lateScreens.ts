import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { MembershipConfig } from '../MembershipConfig';
import { loadScreens } from './loadScreens';

/** The membership's views, and with them all that the start of the application can do without. */
export const lateScreens = lateViews(MembershipConfig, loadScreens);
