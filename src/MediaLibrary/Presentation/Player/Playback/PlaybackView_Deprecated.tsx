import { IImagesRepositoryType } from '#/Core/Frame/Contracts/images';
import { MediaLibraryConfiguration } from '#/MediaLibrary/Presentation/MediaLibraryConfiguration';
import { mediaView } from '#/MediaLibrary/Presentation/mediaView';
import { createPlayer } from '#/Platform/Playback/player';
import { AwaitedPlayback } from './AwaitedPlayback';
import { BasePlaybackView, playbackStyle } from './BasePlaybackView';

/** For studios with `legacy_player`. */
export const PlaybackView_Deprecated = mediaView(MediaLibraryConfiguration.ComponentNames.playback, playbackStyle, {
  images: IImagesRepositoryType,
})(
  class Playback extends BasePlaybackView<AwaitedPlayback> {
    private delay?: ReturnType<typeof setTimeout>;

    override componentWillUnmount(): void {
      clearTimeout(this.delay);
      super.componentWillUnmount();
    }

    protected load(): void {
      clearTimeout(this.delay);
      if (this.playback) return this.play(this.playback);
      // Behind the application Android has no timers, and the next recording is to follow there, too.
      if (this.props.delay) this.delay = setTimeout(() => this.begin(), this.props.delay);
      else this.begin();
    }

    private begin(): void {
      const playback = this.createRef();
      this.play(playback);
      // The host gets the handle while the recording loads, too: a customer who pauses it then does not want to hear it.
      this.props.onRef?.(playback);
    }

    private createRef(): AwaitedPlayback {
      const { value, images } = this.props;
      const playback = new AwaitedPlayback(images, (error) => this.props.onError?.(error));
      this.playback = playback;
      if (value.type === 'video') {
        const player = createPlayer();
        void playback.setPlayback(player);
        this.setState({ player });
      }
      return playback;
    }

    private play(playback: AwaitedPlayback): void {
      const show = () => {
        if (this.playback === playback) this.setState({ hasBegun: true });
      };
      // The engine tells by itself what fails.
      playback.load(this.props.value).then(show, () => undefined);
    }
  },
);
