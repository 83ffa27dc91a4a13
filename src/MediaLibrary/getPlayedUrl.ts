import { DownloadStates } from './Data/Downloads/types';
import type { MediaItem } from './types';

/** Where the player takes the recording from: its download, once that is finished. */
export const getPlayedUrl = ({ url, downloadState, downloadedUrl }: Partial<MediaItem>): string | undefined =>
  (downloadState === DownloadStates.downloaded && downloadedUrl) || url;
