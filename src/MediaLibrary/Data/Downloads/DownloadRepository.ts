import { Turns } from '#/Core/Data/Storage/Turns';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IStorageDataSourceType, type IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { MediaId } from '#/MediaLibrary/types';
import { files } from '#/Platform/Files/files';
import { onOtherTab } from '#/Platform/Storage/otherTabs';
import type { Subscription } from '#/Platform/types';
import { IMediaRepositoryType, type IMediaRepository } from '../types';
import { askForType } from './askForType';
import { Download, type DownloadList, type StoredDownload } from './Download';
import {
  DownloadStates,
  type DownloadItem,
  type DownloadRequest,
  type DownloadState,
  type IDownloadRepository,
} from './types';

/** In milliseconds: the tab that the customer has pressed something in is to be the first to do it. */
const PRECEDENCE = 1000;

const shownStates: readonly DownloadState[] = [
  DownloadStates.downloaded,
  DownloadStates.downloading,
  DownloadStates.error,
  DownloadStates.paused,
  DownloadStates.pending,
];

const isMedia = ({ type, status }: DownloadItem): boolean =>
  (/audio|video/.test(type) || type === 'application/x-mpegURL') && shownStates.includes(status);

const toRecord = ({ id, type, title, date, url, uri, status }: DownloadItem): StoredDownload => {
  // A transfer does not outlive the application: it begins anew.
  const next = status === DownloadStates.downloading ? DownloadStates.pending : status;
  return { id, type, title, date, url, uri, status: next };
};

const getIds = (records: readonly StoredDownload[]): Set<string> => new Set(records.map(({ id }) => String(id)));

/** The downloads, with their files and the list that the device keeps of them. */
@injectable({ type: 'singleton', dependencies: [IStorageDataSourceType, IMediaRepositoryType] })
export class DownloadRepository implements IDownloadRepository, DownloadList {
  static readonly storageKey = '@storage_downloads';

  readonly turns = new Turns();
  readonly items = new Observable<DownloadItem[]>([]);
  private readonly mediaItems = new Observable<DownloadItem[]>([]);
  private readonly item = new Observable<DownloadItem | null>(null);
  private loading?: Promise<void>;
  /** Calls to the device's list, one after the other. */
  private readonly listTurns = new Turns();
  /** What this tab knows to be on the device's list. */
  private storedIds = new Set<string>();

  constructor(
    private readonly storage: IStorageDataSource,
    private readonly media: Pick<IMediaRepository, 'getMedia' | 'updateMedia'>,
  ) {
    this.items.observe(this, (items) => {
      this.mediaItems.next(items.filter(isMedia));
      const current = this.item.value && this.find(this.item.value.id);
      if (current) this.item.next(current);
    });
  }

  /** Read once: later the device's list may still name what is being removed. */
  async getDownloads(): Promise<Observable<DownloadItem[]>> {
    this.loading ??= this.load();
    try {
      await this.loading;
    } catch (error) {
      this.loading = undefined;
      throw error;
    }
    return this.items;
  }

  async getMediaDownloads(): Promise<Observable<DownloadItem[]>> {
    await this.getDownloads();
    return this.mediaItems;
  }

  async getDownloadedItem(id: MediaId): Promise<Observable<DownloadItem | null>> {
    await this.getDownloads();
    return this.item.next(this.find(id) ?? null);
  }

  async download(request: DownloadRequest): Promise<DownloadItem> {
    await this.getDownloads();
    const present = this.find(request.id);
    if (present) return present.retry();
    return this.turns.take(String(request.id), async () => this.find(request.id) ?? this.add(request));
  }

  async checkDownloadedItem({ id, status, uri }: DownloadItem): Promise<void> {
    if (status !== DownloadStates.downloaded) return;
    if (!uri) throw new Error(`File with id ${id} don't have uri!`);
    // That the files cannot be read at the moment does not mean that one is gone.
    const { exists } = await files.info(uri).catch(() => ({ exists: true }));
    if (!exists) throw new Error(`Uri ${uri} don't exist!`);
  }

  async clearDownloadErrors(): Promise<void> {
    const failed = this.items.value.filter(({ status }) => status === DownloadStates.error);
    await Promise.allSettled(failed.map((item) => item.remove()));
  }

  upsertItem(item: DownloadItem): void {
    const items = [...this.items.value];
    const place = items.findIndex(({ id }) => isSameId(id, item.id));
    items[place < 0 ? items.length : place] = item;
    this.items.next(items);
  }

  removeItem(item: DownloadItem): void {
    this.items.next(this.items.value.filter((other) => other !== item));
  }

  /** The tabs of a browser share the device's list: each writes its own changes alone. */
  updateStorage({ id }: DownloadItem): Promise<void> {
    return this.listTurns.take('', async () => {
      const records = await this.readList();
      const place = records.findIndex((record) => isSameId(record.id, id));
      const item = this.find(id);
      if (item) records[place < 0 ? records.length : place] = toRecord(item);
      else if (place >= 0) records.splice(place, 1);
      await this.storage.set(DownloadRepository.storageKey, records);
      if (item) this.storedIds.add(String(id));
      else this.storedIds.delete(String(id));
    });
  }

  async renewAddress({ id, url }: Pick<DownloadItem, 'id' | 'url'>, failure: unknown): Promise<string> {
    // Without a status the connection was lost.
    if (!(failure as { status?: number }).status) throw failure;
    const { download_url } = await this.media.getMedia(id, true).catch(() => ({ download_url: undefined }));
    if (!download_url || download_url === url) throw failure;
    this.media.updateMedia(id, { download_url });
    return download_url;
  }

  onOtherTab(listener: () => void): Subscription {
    return onOtherTab(DownloadRepository.storageKey, listener, PRECEDENCE);
  }

  async refresh(): Promise<DownloadItem[]> {
    await this.getDownloads();
    return this.listTurns.take('', async () => {
      const before = this.storedIds;
      const records = await this.readList();
      const now = (this.storedIds = getIds(records));
      for (const record of records) {
        const item = this.find(record.id);
        if (record.status === DownloadStates.downloaded) void item?.finish();
        // One that this tab is just removing is still on the device's list.
        if (!item && !before.has(String(record.id))) this.upsertItem(new Download(record, this));
      }
      // One that was just asked for is not on it yet.
      return this.items.value.filter(({ id }) => before.has(String(id)) && !now.has(String(id)));
    });
  }

  private async load(): Promise<void> {
    const records = await this.readList();
    this.storedIds = getIds(records);
    this.items.next(records.map((record) => new Download(record, this)));
  }

  private async readList(): Promise<StoredDownload[]> {
    return (await this.storage.get<StoredDownload[]>(DownloadRepository.storageKey)) ?? [];
  }

  private async add(request: DownloadRequest): Promise<DownloadItem> {
    const { id, title } = request;
    let { url } = request;
    const askElsewhere = async (failure: unknown) => {
      url = await this.renewAddress(request, failure);
      return askForType({ ...request, url });
    };
    const type = request.type || (await askForType(request).catch(askElsewhere));
    if (!type) throw new Error('No media type!');
    const item = new Download({ id, url, title, type }, this);
    this.upsertItem(item);
    await this.updateStorage(item);
    return item;
  }

  private find(id: MediaId): DownloadItem | undefined {
    return this.items.value.find((item) => isSameId(item.id, id));
  }
}
