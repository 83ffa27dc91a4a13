import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { MediaId } from '#/MediaLibrary/types';
import type { Subscription } from '#/Platform/types';

/** Stored as numbers. A recording without one is not downloaded. */
export const DownloadStates = {
  not_downloaded: 0,
  downloading: 1,
  downloaded: 2,
  /** Waits until the others are done. */
  pending: 3,
  error: 4,
  /** Goes on when the customer presses it. */
  paused: 5,
  canceled: 6,
} as const;

export type DownloadState = (typeof DownloadStates)[keyof typeof DownloadStates];

export interface DownloadRequest {
  id: MediaId;
  url: string;
  /** The content type. Without one the server is asked. */
  type?: string;
  /** What the recording's record says of its type: counts where neither the server nor the address tells it. */
  mime_type?: string;
  title?: string;
}

/** One download. The list always holds the same object, which changes as the download goes on. */
export interface DownloadItem extends Omit<DownloadRequest, 'mime_type'> {
  type: string;
  /** When it was asked for, or loaded from the device. */
  date: number;
  /** The "file:" address, already while it is being written; nothing once it is removed. */
  uri?: string;
  status: DownloadState;
  /** In percent. */
  progress: number;
  /** Why it failed. "ERR_FILE_TOO_LARGE": the device is full. */
  error?: string;
  /** All of them complete with the download, whose `status` then tells of a failure. */
  start(): Promise<DownloadItem>;
  pause(): Promise<DownloadItem>;
  resume(): Promise<DownloadItem>;
  /** After a failure it waits again, to begin anew. Otherwise nothing changes. */
  retry(): Promise<DownloadItem>;
  remove(): Promise<DownloadItem>;
  cancel(): Promise<DownloadItem>;
  /** Another tab of the browser has loaded the file. */
  finish(): Promise<DownloadItem>;
}

export interface IDownloadRepository {
  /** In the order in which they were asked for. Empty until they are loaded. */
  readonly items: Observable<DownloadItem[]>;
  /** `items`, loaded from the device. */
  getDownloads(): Promise<Observable<DownloadItem[]>>;
  /** Those that can be played, or will be. */
  getMediaDownloads(): Promise<Observable<DownloadItem[]>>;
  getDownloadedItem(id: MediaId): Promise<Observable<DownloadItem | null>>;
  download(request: DownloadRequest): Promise<DownloadItem>;
  /** Rejects when the file of a finished download is gone. */
  checkDownloadedItem(item: DownloadItem): Promise<void>;
  clearDownloadErrors(): Promise<void>;
  /** Tells that another tab of the browser has changed the device's list. */
  onOtherTab(listener: () => void): Subscription;
  /** Takes over what other tabs have changed. Answers with the downloads that they have removed. */
  refresh(): Promise<DownloadItem[]>;
}

export const IDownloadRepositoryType: Token<IDownloadRepository> = { description: 'IDownloadRepository' };
