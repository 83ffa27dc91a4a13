/*
 * Ties each route name to a function that gets its component from `lateScreens`, which is called
 * only when the component is asked for.
 */
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { lateScreens } from './lateScreens';
import { MediaLibraryRoutes } from './MediaLibraryRoutes';

/**
 * The media player's route has no entry, as it is not a screen of a stack.
 */
export const MediaLibraryScreens: readonly ScreenDefinition[] = [
  { name: MediaLibraryRoutes.Collection, getComponent: () => lateScreens('CollectionScreenComponent') },
  { name: MediaLibraryRoutes.Downloads, getComponent: () => lateScreens('DownloadsScreenComponent') },
  { name: MediaLibraryRoutes.MediaDetails, getComponent: () => lateScreens('MediaDetailsScreenComponent') },
];
