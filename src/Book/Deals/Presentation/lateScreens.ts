import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { DealsConfig } from '../DealsConfig';
import { loadScreens } from './loadScreens';

/** The application itself opens none of them. */
export const lateScreens = lateViews(DealsConfig, loadScreens);
