import { injectable } from '#/Core/Frame/Container/injectable';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { endWith } from '#/Core/Frame/Observables/ownership';
import {
  DownloadStates,
  IDownloadRepositoryType,
  type DownloadItem,
  type DownloadRequest,
  type IDownloadRepository,
} from '#/MediaLibrary/Data/Downloads/types';
import type { MediaId } from '#/MediaLibrary/types';
import { network } from '#/Platform/Device/network';
import type { IDownloadService } from '../types';

type Listener = (item: DownloadItem) => void;

const getSignature = ({ type, title, url, uri, date, status, error, progress }: DownloadItem): string =>
  JSON.stringify([type, title, url, uri, date, status, error, progress]);

/** Runs the downloads one after the other, and tells of each change. */
@injectable({ type: 'singleton', dependencies: [IDownloadRepositoryType, IDebugRepositoryType] })
export class DownloadService implements IDownloadService {
  private onUpdate: Listener[] = [];
  private starting?: Promise<void>;
  private isInitialized = false;
  private isOffline = false;
  /** Of each download as it was last announced. */
  private readonly signatures = new WeakMap<DownloadItem, string>();

  constructor(
    private readonly repository: IDownloadRepository,
    private readonly debug: IDebugRepository,
  ) {}

  async init(): Promise<Observable<DownloadItem[]>> {
    await (this.starting ??= this.start());
    return this.repository.items;
  }

  setOnUpdate(listener: Listener): () => void {
    this.onUpdate.push(listener);
    return () => {
      this.onUpdate = this.onUpdate.filter((other) => other !== listener);
    };
  }

  async download(request: DownloadRequest): Promise<DownloadItem> {
    await this.init();
    return this.repository.download(request);
  }

  async remove(id: MediaId): Promise<Observable<DownloadItem[]>> {
    const item = await this.find(id);
    if (item) this.tell(await item.remove());
    return this.repository.items;
  }

  getDownloadedItem(id: MediaId): Promise<Observable<DownloadItem | null>> {
    return this.repository.getDownloadedItem(id);
  }

  async getFile(id: MediaId): Promise<string | undefined> {
    const item = await this.find(id);
    return item?.status === DownloadStates.downloaded && (await this.hasFile(item)) ? item.uri : undefined;
  }

  private async start(): Promise<void> {
    try {
      const list = await this.repository.getDownloads();
      this.isOffline = !(await isOnline());
      this.processDownloads(list);
      this.isInitialized = true;
    } catch (error) {
      this.starting = undefined;
      this.report(error);
    }
  }

  private processDownloads(list: Observable<DownloadItem[]>): void {
    list.observe(this, (items) => {
      if (this.isInitialized) for (const item of items) this.announce(item);
      this.startNext(items);
    });
    const subscriptions = [
      this.repository.onOtherTab(() => {
        this.follow().catch((error: unknown) => this.report(error));
      }),
      network.onChange(({ connected, type }) => {
        this.isOffline = !connected || type === 'none';
        this.startNext(list.value);
      }),
    ];
    endWith(this, () => subscriptions.forEach((subscription) => subscription.remove()));
  }

  /** Without a connection each download that waits would fail, and the customer have to try each again. */
  private startNext(items: DownloadItem[]): void {
    if (this.isOffline || items.some(({ status }) => status === DownloadStates.downloading)) return;
    const next = items.find(({ status }) => status === DownloadStates.pending);
    next?.start().catch((error: unknown) => this.report(error));
  }

  /** What the customer deletes in one tab of the browser does not come back from another one. */
  private async follow(): Promise<void> {
    for (const item of await this.repository.refresh()) this.tell(await item.remove());
  }

  private announce(item: DownloadItem): void {
    const signature = getSignature(item);
    if (this.signatures.get(item) === signature) return;
    this.signatures.set(item, signature);
    this.sendUpdate(item).catch((error: unknown) => this.report(error));
  }

  private async sendUpdate(item: DownloadItem): Promise<void> {
    if (await this.hasFile(item)) this.tell(item);
  }

  /** The system may clear stored files. A download without its file is removed. */
  private async hasFile(item: DownloadItem): Promise<boolean> {
    try {
      await this.repository.checkDownloadedItem(item);
      return true;
    } catch (error) {
      this.report(error);
      await item.remove().catch((failure: unknown) => this.report(failure));
      this.tell(item);
      return false;
    }
  }

  private tell(item: DownloadItem): void {
    for (const listener of this.onUpdate) {
      try {
        listener(item);
      } catch (error) {
        this.report(error);
      }
    }
  }

  private async find(id: MediaId): Promise<DownloadItem | undefined> {
    const items = await this.repository.getDownloads();
    return items.value.find((item) => isSameId(item.id, id));
  }

  private report(error: unknown): void {
    this.debug.send({ type: 'download_error', data: { error } });
  }
}
