/*
 * Sends events about recordings to the repository under fixed names. The named events go through
 * `send`, which wraps the recording by `getEventParams`; exceptions and screen events go to the
 * repository directly. Progress is thinned out: `sendProgressEvent` compares the position with the
 * last one it kept and lets through only what `isStep` accepts. The kept position is shared by all
 * callers of the singleton, so it follows one recording at a time.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import {
  IMediaLibraryEventsRepositoryType,
  type IMediaLibraryEventsRepository,
  type MediaEventName,
} from '../Data/types';
import type { MediaId, MediaItem } from '../types';
import type { IMediaLibraryEventsService } from './types';

/** In percent of the recording: how far the position moves from one event to the next. */
const STEP = 20;

/** Tells the business's server what customers do with its recordings. */
@injectable({ type: 'singleton', dependencies: [IMediaLibraryEventsRepositoryType] })
export class MediaLibraryEventsService implements IMediaLibraryEventsService {
  /** Where the last event about the position was sent, or where the recording began, in percent. */
  private last_progress_media: { media: MediaItem; progress: number } | undefined;

  constructor(private readonly repository: IMediaLibraryEventsRepository) {}

  async getEventParams(media: MediaItem): Promise<{ media: MediaItem }> {
    return { media };
  }

  sendMediaException(error: Error & { code?: unknown }, id?: MediaId): unknown {
    return this.repository.sendMediaException(error, id);
  }

  sendMediaScreenEvent(media: MediaItem): Promise<unknown> {
    return this.repository.sendMediaScreenEvent(media);
  }

  sendCompletedEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_completed', media);
  }

  /**
   * The first report of a recording only sets the point to count from; later ones send an event
   * once they are a step away. From 0, reports at 10 and 19 percent send nothing and 20 sends one.
   */
  async sendProgressEvent(media: MediaItem): Promise<void> {
    const { id, duration, progress: position = 0 } = media;
    const last = isSameId(this.last_progress_media?.media.id, id) ? this.last_progress_media : undefined;
    // Forgets another recording even if this one has no length, so coming back to the former
    // begins anew.
    this.last_progress_media = last;
    // A live stream has no length.
    if (!duration) return;
    // Whole percents, capped at the end: of 200 seconds, position 39 gives 19 and 260 gives 100.
    const progress = Math.min(100, Math.floor((position * 100) / duration));
    if (last && !isStep(last.progress, progress)) return;
    // Kept before the await, so a report that comes while the event is being sent is compared with
    // the new position. An event that fails is not sent again for the same position.
    this.last_progress_media = { media, progress };
    // The event takes its time from `playback_progress`, so the current position has to replace
    // the stored one.
    if (last) await this.send('media_progress', { ...media, playback_progress: position });
  }

  sendSkippedEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_skipped', media);
  }

  sendStopEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_stopped', media);
  }

  sendSeekEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_seek', media);
  }

  sendDismissEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_dismissed', media);
  }

  sendMaximizedEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_maximized', media);
  }

  sendMinimizedEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_minimized', media);
  }

  sendStartEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_start', media);
  }

  sendPauseEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_pause', media);
  }

  sendLikeMediaEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_like', media);
  }

  sendDislikeMediaEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_dislike', media);
  }

  sendShareMediaEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_share', media);
  }

  sendDownloadMediaEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_downloaded', media);
  }

  sendDeleteDownloadedMediaEvent(media: MediaItem): Promise<unknown> {
    return this.send('media_delete_download', media);
  }

  private async send(name: MediaEventName, media: MediaItem): Promise<unknown> {
    return this.repository.sendMediaEvent(name, await this.getEventParams(media));
  }
}

/** Whether the recording has moved on so far that the server hears of it: always at its beginning and its end. */
function isStep(last: number, progress: number): boolean {
  // The bounds stop at 0 and 100 and the comparison is strict, so the ends count even when nearer
  // than a step: from 85 the upper bound is 100, not 105, and 100 is a step.
  const isNear = progress > Math.max(0, last - STEP) && progress < Math.min(100, last + STEP);
  // At an end `isNear` is false even for the same position, so equality is ruled out separately:
  // 100 after 100 is no step.
  return progress !== last && !isNear;
}
