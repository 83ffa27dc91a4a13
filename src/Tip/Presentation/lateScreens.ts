import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { TipConfig } from '../TipConfig';
import { loadScreens } from './loadScreens';

/** All views of the tips, with all their classes. */
export const lateScreens = lateViews(TipConfig, loadScreens);
