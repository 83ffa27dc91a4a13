import { IImagesRepositoryType } from '#/Core/Frame/Contracts/images';
import { MediaLibraryConfiguration } from '#/MediaLibrary/Presentation/MediaLibraryConfiguration';
import { mediaView } from '#/MediaLibrary/Presentation/mediaView';
import { createPlayer } from '#/Platform/Playback/player';
import type { Subscription } from '#/Platform/types';
import { BasePlaybackView, playbackStyle } from './BasePlaybackView';
import { VideoPlayback } from './VideoPlayback';

/** Loads at once, and goes on trying by itself for as long as that makes sense. */
export const PlaybackView = mediaView(MediaLibraryConfiguration.ComponentNames.playback, playbackStyle, {
  images: IImagesRepositoryType,
})(
  class Playback extends BasePlaybackView<VideoPlayback> {
    private beginning?: Subscription;

    protected load(): void {
      const { value, images, onRef } = this.props;
      if (this.playback) return void this.playback.load(value);
      const player = createPlayer();
      const playback = new VideoPlayback(images, (error) => this.props.onError?.(error));
      this.playback = playback;
      void playback.setPlayback(player);
      void playback.load(value);
      this.setState({ player });
      this.waitForPicture(playback);
      onRef?.(playback);
    }

    private waitForPicture(playback: VideoPlayback): void {
      let start: number | undefined;
      this.beginning = playback.onPositionUpdate((position) => {
        start ??= position;
        if (position === start) return;
        this.beginning?.remove();
        this.setState({ hasBegun: true });
      });
    }
  },
);
