import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { AccountConfig } from '../AccountConfig';
import { loadScreens } from './loadScreens';

/** Settings, details and all else of the account, loaded when the first of them is drawn. */
export const lateScreens = lateViews(AccountConfig, loadScreens);
