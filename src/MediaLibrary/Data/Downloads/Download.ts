import type { Turns } from '#/Core/Data/Storage/Turns';
import { limitRate } from '#/Core/Frame/Timing/limitRate';
import type { MediaId } from '#/MediaLibrary/types';
import { getExtension } from '#/Platform/Files/contentTypes';
import { files } from '#/Platform/Files/files';
import type { Transfer } from '#/Platform/Files/types';
import { DownloadStates, type DownloadItem, type DownloadState } from './types';

/** What the device keeps of a download. */
export type StoredDownload = Pick<DownloadItem, 'id' | 'type' | 'title' | 'url'> &
  Partial<Pick<DownloadItem, 'date' | 'uri' | 'status'>>;

/** Where a download reports its changes. */
export interface DownloadList {
  /** Requests and removals of one id: a new download of the same recording has the same file. */
  readonly turns: Turns;
  /** Puts it in its place, or at the end when it is not in the list. */
  upsertItem(item: DownloadItem): void;
  removeItem(item: DownloadItem): void;
  /** Writes what the list now holds of this download to the device. */
  updateStorage(item: DownloadItem): Promise<void>;
  /** Where else a recording can be had whose file was refused. Rejects with the failure when there is no such place. */
  renewAddress(request: Pick<DownloadItem, 'id' | 'url'>, failure: unknown): Promise<string>;
}

/** In milliseconds. In the browser news of a transfer comes every few, and each tells everybody who shows the media. */
const PROGRESS_INTERVAL = 100;

const getTarget = (id: MediaId, type: string): string => {
  const fallback = type.includes('video') ? 'mp4' : 'mp3';
  // An id is the server's: it must not lead out of the directory.
  return `${files.cacheDirectory}${String(id).replace(/[^\w-]/g, '_')}.${getExtension(type) ?? fallback}`;
};

const getMessage = (error: unknown): string => {
  const { name = '', message = String(error) } = (error ?? {}) as Partial<Error>;
  // The browser's error has this name and no message; the others are those of Android and iOS.
  const isFull = name === 'QuotaExceededError' || /ENOSPC|No space left on device/.test(message);
  return isFull ? 'ERR_FILE_TOO_LARGE' : message;
};

export class Download implements DownloadItem {
  readonly id: MediaId;
  readonly type: string;
  readonly title?: string;
  url: string;
  readonly date = Date.now();
  uri?: string;
  status: DownloadState;
  progress = 0;
  error?: string;

  private readonly target: string;
  private transfer: Transfer;
  /** Ends with the transfer under way, failed or not. */
  private running: Promise<unknown> = Promise.resolve();

  constructor(
    { id, type, title, url, status = DownloadStates.pending }: StoredDownload,
    private readonly list: DownloadList,
  ) {
    this.id = id;
    this.type = type;
    this.title = title;
    this.url = url;
    this.status = status;
    // The address is worked out anew each time: an update of the application moves the directory on iOS.
    this.uri = this.target = getTarget(id, type);
    this.transfer = this.createTransfer();
  }

  start(): Promise<this> {
    return this.load(() => this.transfer.start());
  }

  resume(): Promise<this> {
    return this.load(() => this.transfer.resume());
  }

  pause(): Promise<this> {
    return this.attempt(async () => {
      const { status } = this;
      await this.transfer.pause();
      await this.running;
      // The download may have ended, or have been removed, meanwhile.
      if (this.status === status) await this.enter(DownloadStates.paused);
    });
  }

  remove(): Promise<this> {
    return this.list.turns.take(String(this.id), () => this.takeAway());
  }

  cancel(): Promise<this> {
    return this.remove();
  }

  retry(): Promise<this> {
    return this.list.turns.take(String(this.id), async () => {
      if (this.status !== DownloadStates.error) return this;
      // A download without an address is one that could not be removed.
      await (this.uri ? files.remove(this.uri) : this.takeAway()).catch(() => undefined);
      this.progress = 0;
      await this.enter(DownloadStates.pending);
      return this;
    });
  }

  async finish(): Promise<this> {
    if (this.status === DownloadStates.downloaded) return this;
    this.status = DownloadStates.downloaded;
    this.uri = this.target;
    this.list.upsertItem(this);
    await this.transfer.cancel();
    return this;
  }

  private load(run: () => Promise<boolean>): Promise<this> {
    return this.attempt(async () => {
      // Two transfers would write into one file.
      if (this.status === DownloadStates.downloading) return;
      this.status = DownloadStates.downloading;
      this.list.upsertItem(this);
      const transfer = run().catch((failure: unknown) => this.startElsewhere(failure));
      this.running = transfer.catch(() => undefined);
      const isComplete = await transfer.catch((error: unknown) => {
        // The end of its transfer no longer matters to a download that was removed or paused.
        if (this.status === DownloadStates.downloading) throw error;
      });
      if (!isComplete || this.status !== DownloadStates.downloading) return;
      this.uri = this.target;
      await this.enter(DownloadStates.downloaded);
    });
  }

  private createTransfer(): Transfer {
    const onProgress = limitRate((written: number, total: number) => this.report(written, total), PROGRESS_INTERVAL);
    return files.createTransfer(this.url, this.target, onProgress);
  }

  /** Signed addresses run out while a download waits, and files move. */
  private async startElsewhere(failure: unknown): Promise<boolean> {
    const url = await this.list.renewAddress(this, failure);
    if (this.status !== DownloadStates.downloading) return false;
    this.url = url;
    this.transfer = this.createTransfer();
    return this.transfer.start();
  }

  /** The file goes before the list is written: on a full device there is no room for the list until then. */
  private takeAway(): Promise<this> {
    return this.attempt(async () => {
      const { status } = this;
      this.status = DownloadStates.not_downloaded;
      this.uri = undefined;
      this.list.removeItem(this);
      // A download that does not run may have left a part of its file, too: when it was paused, or the application
      // ended.
      if (status !== DownloadStates.downloaded) await this.transfer.cancel();
      // The transfer may have been about to store its file.
      await this.running;
      if ((await files.info(this.target)).exists) await files.remove(this.target);
      await this.list.updateStorage(this);
    });
  }

  private async enter(status: DownloadState): Promise<void> {
    this.status = status;
    this.list.upsertItem(this);
    await this.list.updateStorage(this);
  }

  private async attempt(operation: () => Promise<void>): Promise<this> {
    try {
      await operation();
    } catch (error) {
      this.error = getMessage(error);
      await this.enter(DownloadStates.error);
    }
    return this;
  }

  private report(written: number, total: number): void {
    if (this.status !== DownloadStates.downloading) return;
    // Servers that do not tell the size leave `total` at 0 or -1.
    const progress = total > 0 ? Math.floor((written / total) * 100) : 0;
    if (progress === this.progress) return;
    this.progress = progress;
    this.list.upsertItem(this);
  }
}
