import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { MediaLibraryConfig } from '../MediaLibraryConfig';
import { loadScreens } from './loadScreens';

/** Collections, downloads and details. */
export const lateScreens = lateViews(MediaLibraryConfig, loadScreens);
