import { injectable } from '#/Core/Frame/Container/injectable';
import { getWindowSize } from '#/Core/Frame/Theme/screen';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import { ICustomNavigatorType, type ICustomNavigator } from '#/Core/Presentation/Navigation/types';
import type { ICoordinator } from '../Domain/types';
import type { MediaId } from '../types';
import { latePlayer } from './latePlayer';
import { lateScreens } from './lateScreens';
import { MediaLibraryRoutes } from './MediaLibraryRoutes';

/** What stands above the rows of a collection, and one row. */
const HEIGHTS = { top: 250, row: 70 };

@injectable({ dependencies: [ICustomNavigatorType] })
export class Coordinator extends BaseCoordinator implements ICoordinator {
  constructor(private readonly customNavigator: ICustomNavigator) {
    super();
  }

  navigateToMediaDetails(id: MediaId): Promise<string> {
    return this.navigate(MediaLibraryRoutes.MediaDetails, { id });
  }

  navigateToCollection(id: MediaId): Promise<string> {
    return this.navigate(MediaLibraryRoutes.Collection, { id });
  }

  navigateToDownloads(removeBackButton?: boolean): Promise<string> {
    return this.navigate(MediaLibraryRoutes.Downloads, { removeBackButton });
  }

  loadScreens(): Promise<void> {
    return lateScreens.load();
  }

  loadMediaPlayer(): Promise<void> {
    return latePlayer.load();
  }

  navigateToMediaPlayer(id: MediaId): Promise<string> {
    return this.customNavigator.show(MediaLibraryRoutes.MediaPlayer, { id });
  }

  /** The player hears that it holds nothing any more before it goes. Both in one turn, or it would be drawn for that. */
  dismissMediaPlayer(): Promise<string> {
    void this.customNavigator.show(MediaLibraryRoutes.MediaPlayer, { id: '' });
    return this.customNavigator.hide(MediaLibraryRoutes.MediaPlayer);
  }

  getMaxCountOfVisibleMediaRows(): number {
    return Math.ceil((getWindowSize().value.window.height - HEIGHTS.top) / HEIGHTS.row);
  }
}
