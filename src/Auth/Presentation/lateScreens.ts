import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { AuthConfig } from '../AuthConfig';
import { loadScreens } from './loadScreens';

/** Forms and their pages: customers who are signed in need none. */
export const lateScreens = lateViews(AuthConfig, loadScreens);
