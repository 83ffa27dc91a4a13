import {
  ICreateShareLinkUseCaseType,
  IShareUseCaseType,
  type ICreateShareLinkUseCase,
  type IShareUseCase,
} from '#/Core/Data/ShareLinks/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { IImagesRepositoryType, type IImagesRepository, type ImageSource } from '#/Core/Frame/Contracts/images';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import { waitForImages } from '#/Core/Frame/Timing/waitForImages';
import { IMediaRepositoryType, type IMediaRepository } from '#/MediaLibrary/Data/types';
import { getPlayedUrl } from '#/MediaLibrary/getPlayedUrl';
import type {
  MediaCollection,
  MediaId,
  MediaInteraction,
  MediaItem,
  PlayedMedia,
  PlayedMediaOptions,
} from '#/MediaLibrary/types';
import {
  IMediaLibraryEventsServiceType,
  IToggleFavouriteMediaUseCaseType,
  MediaInteractionActionsDTO,
  ShareLink,
  type IGetPlayedMediaUseCase,
  type IMediaLibraryEventsService,
  type IToggleFavouriteMediaUseCase,
} from '../types';
import { createControls, createDownload } from './createInteractions';

type Lists = Pick<PlayedMedia, 'interactions' | 'secondaryInteractions'>;

/** What matters to every caller. A recording that plays reports its position all the time. */
const FIELDS = [
  'id',
  'isExpanded',
  'playback_progress',
  'favourite',
  'url',
  'downloadState',
  'downloadedUrl',
  'isPlaying',
  'collection',
  'progress',
] as const satisfies Array<keyof PlayedMedia>;

@injectable({
  dependencies: [
    IMediaRepositoryType,
    IDebugRepositoryType,
    ICreateShareLinkUseCaseType,
    IShareUseCaseType,
    IToggleFavouriteMediaUseCaseType,
    IImagesRepositoryType,
    IMediaLibraryEventsServiceType,
  ],
})
export class GetPlayedMediaUseCase implements IGetPlayedMediaUseCase {
  private readonly media = new Observable<PlayedMedia | null>(null);
  private following: Handle | undefined;
  /** Where the recording went on from a download or without it, and the beginning that it had. */
  private moved: { to: number | undefined; from: number | undefined } | undefined;

  constructor(
    private readonly repository: IMediaRepository,
    private readonly debug: IDebugRepository,
    private readonly createShareLink: ICreateShareLinkUseCase,
    private readonly share: IShareUseCase,
    private readonly toggleFavourite: IToggleFavouriteMediaUseCase,
    private readonly images: IImagesRepository,
    private readonly events: IMediaLibraryEventsService,
  ) {}

  async execute({ updateOnLoading, updateOnProgress }: PlayedMediaOptions = {}): Promise<
    Observable<PlayedMedia | null>
  > {
    const fields: Array<keyof PlayedMedia> = [...FIELDS];
    if (updateOnLoading) fields.push('loading');
    if (updateOnProgress) fields.push('position');
    this.following?.unsubscribe();
    this.following = this.repository.getPlayedMedia().observe(this, (played) => this.follow(played, fields));
    return this.media;
  }

  async prepare(id: MediaId): Promise<MediaItem> {
    const limit = this.repository.getPreloadTimeout() / 1000;
    const download = (pictures: ImageSource[]) =>
      waitForImages(this.images.downloadImages(pictures, { preload: true }), limit);
    const loading = this.repository.getMedia(id);
    // The player's icons are known before the recording.
    const icons = download(this.repository.getMediaAssets());
    const media = await loading;
    await Promise.all([icons, download([media.background_image_url, media.list_image_url])]);
    return media;
  }

  /** The controls of the player, and the actions in its header. */
  getInteractions(
    media: PlayedMedia | null | undefined,
    collection: MediaCollection | null | undefined,
    hasFavourite: boolean,
  ): Lists {
    if (!media) return {};
    const interactions = createControls(media, collection);
    const secondaryInteractions = [this.createShare(media), ...this.createDownloads(media)];
    if (hasFavourite) secondaryInteractions.push(this.createFavourite(media));
    return {
      interactions: keepSame(media.interactions, interactions),
      secondaryInteractions: keepSame(media.secondaryInteractions, secondaryInteractions),
    };
  }

  private follow(played: PlayedMedia | null, fields: Array<keyof PlayedMedia>): void {
    const last = this.media.value;
    if (!played) {
      if (last) this.media.next(null);
      return;
    }
    const next = { ...played, playback_progress: this.getStart(played, last) };
    if (last && fields.every((field) => last[field] === next[field])) return;
    this.media.next({ ...next, ...this.getInteractions(played, played.collection, true) });
  }

  /** The player begins anew when it has to take a recording from elsewhere: that goes on where it was. */
  private getStart(played: PlayedMedia, last: PlayedMedia | null): number | undefined {
    const { position, playback_progress: from } = played;
    const isSame = last?.id === played.id;
    if (!isSame || from !== this.moved?.from) this.moved = undefined;
    if (isSame && getPlayedUrl(last) !== getPlayedUrl(played)) this.moved = { to: position ?? from, from };
    return this.moved ? this.moved.to : from;
  }

  private createShare(media: MediaItem): MediaInteraction {
    return { type: 'tertiary', action: MediaInteractionActionsDTO.share, onPress: () => this.shareLink(media) };
  }

  private async shareLink(media: MediaItem): Promise<unknown> {
    const { id, title, description, author, list_image_url: image } = media;
    const link = await this.createShareLink.execute({
      screen: ShareLink,
      query: { id },
      params: { title, description, image },
    });
    const name = [title, author].filter(Boolean).join(' - ');
    const result = await this.share.execute({ text: link.shortLink, title: name, subject: name });
    this.events.sendShareMediaEvent(media).catch(reportError);
    return result;
  }

  private createDownloads(media: MediaItem): MediaInteraction[] {
    if (media.live_playback) return [];
    if (media.mime_type) return media.download_url ? [createDownload(media)] : [];
    this.debug.send({ type: 'media_error', data: { message: `Missing mime type in media ${media.id}!` } });
    return [];
  }

  private createFavourite(media: PlayedMedia): MediaInteraction {
    return {
      type: 'tertiary',
      action: MediaInteractionActionsDTO.favourite,
      value: !!media.favourite,
      onPress: () => this.toggleFavourite.execute(media),
    };
  }
}

/** Gives the former list when nothing in it has changed, so that callers know it by being the same. */
const keepSame = (own: MediaInteraction[] | undefined, built: MediaInteraction[]): MediaInteraction[] =>
  own && JSON.stringify(own) === JSON.stringify(built) ? own : built;
