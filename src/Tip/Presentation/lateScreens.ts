import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { TipConfig } from '../TipConfig';
import { loadScreens } from './loadScreens';

/** All views of the tips, with all their classes. They are loaded with the first tip. */
export const lateScreens = lateViews(TipConfig, loadScreens);
