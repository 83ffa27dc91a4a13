import { injectable } from '#/Core/Frame/Container/injectable';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release, type Handle } from '#/Core/Frame/Observables/ownership';
import {
  IDownloadRepositoryType,
  type DownloadItem,
  type IDownloadRepository,
} from '#/MediaLibrary/Data/Downloads/types';
import { IMediaRepositoryType, type IMediaRepository } from '#/MediaLibrary/Data/types';
import type { MediaId, MediaItem } from '#/MediaLibrary/types';
import type { DownloadsSection, IGetDownloadsUseCase } from '../types';

/** What one `execute` holds. It owns what it observes. */
interface Following {
  records: MediaItem[];
  recordsHandle?: Handle;
  /** What the records were asked for. The server does not have all of them any more, perhaps. */
  ids: ReadonlySet<MediaId>;
  isLoading: boolean;
}

type Downloads = Observable<DownloadItem[]>;

const getIds = (downloads: Downloads): MediaId[] => downloads.value.map(({ id }) => id);

/** The downloaded recordings in sections by their tags. */
@injectable({ dependencies: [IMediaRepositoryType, IDownloadRepositoryType] })
export class GetDownloadsUseCase implements IGetDownloadsUseCase {
  private readonly sections = new Observable<DownloadsSection[]>([]);
  private following?: Following;

  constructor(
    private readonly mediaRepository: IMediaRepository,
    private readonly downloadRepository: IDownloadRepository,
  ) {}

  async execute(): Promise<Observable<DownloadsSection[]>> {
    this.stop();
    const following: Following = (this.following = { records: [], ids: new Set(), isLoading: false });
    const downloads = await this.downloadRepository.getMediaDownloads();
    await this.load(following, downloads);
    let shown = '';
    downloads.observe(following, (items) => {
      const states = String(items.map(({ id, status }) => [id, status]));
      // Most changes are mere progress, which no section tells.
      if (states === shown) return;
      shown = states;
      this.publish(following, downloads);
      if (!following.isLoading) void this.update(following, downloads);
    });
    return this.sections;
  }

  async prepare(): Promise<Observable<MediaItem[]>> {
    const downloads = await this.downloadRepository.getMediaDownloads();
    return this.mediaRepository.getMediaItems(getIds(downloads), true);
  }

  onDestroy(): void {
    this.stop();
  }

  getSections(records: readonly MediaItem[]): DownloadsSection[] {
    // Without a prototype any tag is a mere key. Numbers come first.
    const byTag: Record<string, MediaItem[]> = Object.create(null);
    const others: MediaItem[] = [];
    for (const record of records) {
      if (!record.tags?.length) others.push(record);
      for (const tag of new Set(record.tags)) (byTag[tag] ??= []).push(record);
    }
    const sections = Object.entries(byTag).map(([tag, items]) => ({ id: tag, title: tag, items }));
    if (!others.length) return sections;
    const title = this.mediaRepository.getDownloadsLocalization().others || 'Others';
    return [...sections, { id: 'other', title, items: others }];
  }

  /** The server is asked when downloads have come. */
  private async update(following: Following, downloads: Downloads): Promise<void> {
    following.isLoading = true;
    try {
      // Asks again when the list has changed meanwhile.
      while (following === this.following && getIds(downloads).some((id) => !following.ids.has(id)))
        await this.load(following, downloads);
    } catch {
      // The sections stay as they are, and the next change tries again.
    }
    following.isLoading = false;
  }

  private async load(following: Following, downloads: Downloads): Promise<void> {
    const ids = getIds(downloads);
    const media = await this.mediaRepository.getMediaItems(ids);
    following.ids = new Set(ids);
    following.recordsHandle?.unsubscribe();
    following.recordsHandle = media.observe(following, (records) => {
      following.records = records;
      this.publish(following, downloads);
    });
  }

  private publish({ records }: Following, downloads: Downloads): void {
    const items = downloads.value.flatMap(({ id, status }) => {
      const record = records.find((one) => isSameId(one.id, id));
      return record ? { ...record, downloadState: status } : [];
    });
    this.sections.next(this.getSections(items));
  }

  private stop(): void {
    if (this.following) release(this.following);
    this.following = undefined;
  }
}
