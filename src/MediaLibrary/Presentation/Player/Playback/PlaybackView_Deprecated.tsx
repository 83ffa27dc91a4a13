import { IImagesRepositoryType } from '#/Core/Frame/Contracts/images';
import { MediaLibraryConfiguration } from '#/MediaLibrary/Presentation/MediaLibraryConfiguration';
import { mediaView } from '#/MediaLibrary/Presentation/mediaView';
import { createPlayer } from '#/Platform/player';
import type { PlaybackFailure } from '../types';
import { BasePlaybackView, playbackStyle } from './BasePlaybackView';
import { PolledPlayback } from './PolledPlayback';

/** For studios with `legacy_player`. */
export const PlaybackView_Deprecated = mediaView(MediaLibraryConfiguration.ComponentNames.playback, playbackStyle, {
  images: IImagesRepositoryType,
})(
  class Playback extends BasePlaybackView<PolledPlayback> {
    private delay?: ReturnType<typeof setTimeout>;

    override componentWillUnmount(): void {
      clearTimeout(this.delay);
      super.componentWillUnmount();
    }

    protected load(): void {
      clearTimeout(this.delay);
      if (this.playback) return void this.createPlayback(this.playback);
      this.delay = setTimeout(() => {
        const playback = this.createRef();
        void this.createPlayback(playback);
        // The host gets the handle while the recording loads, too: a customer who pauses it then does not want to hear
        // it.
        this.props.onRef?.(playback);
      }, this.props.delay);
    }

    private createRef(): PolledPlayback {
      const { value, images } = this.props;
      const playback = new PolledPlayback(images, (error) => this.props.onError?.(error));
      this.playback = playback;
      if (value.type === 'video') {
        const player = createPlayer();
        void playback.setPlayback(player);
        this.setState({ player });
      }
      return playback;
    }

    private async createPlayback(playback: PolledPlayback): Promise<void> {
      try {
        await playback.load(this.props.value);
        if (this.playback === playback) this.setState({ hasBegun: true });
      } catch (error) {
        if (this.playback === playback) this.props.onError?.(error as PlaybackFailure);
      }
    }
  },
);
