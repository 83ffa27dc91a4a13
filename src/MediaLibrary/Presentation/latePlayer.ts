import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { MediaLibraryConfig } from '../MediaLibraryConfig';
import { loadPlayer } from './loadPlayer';

/** The player's views, which are not needed before the first recording opens. */
export const latePlayer = lateViews(MediaLibraryConfig, loadPlayer);
