import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { AccountConfig } from '../AccountConfig';
import { loadScreens } from './loadScreens';

/** Settings, details and all else of the account. */
export const lateScreens = lateViews(AccountConfig, loadScreens);
