import { Component, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { IImagesRepositoryType, type IImagesRepository } from '#/Core/Frame/Contracts/images';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { MediaLibraryConfiguration } from '#/MediaLibrary/Presentation/MediaLibraryConfiguration';
import { mediaView } from '#/MediaLibrary/Presentation/mediaView';
import { createPlayer, PlayerView } from '#/Platform/player';
import type { Player, Subscription } from '#/Platform/types';
import { ResizeMode, type PlaybackProps } from '../types';
import { VideoPlayback } from './VideoPlayback';

const style = {
  container: StyleSheet.absoluteFill as ViewStyle,
  // The film has another shape, and its first picture is there before it begins.
  poster: { backgroundColor: '#000' } as ViewStyle,
};

type Props = PlaybackProps & BoundProps<typeof style> & { images: IImagesRepository };

interface State {
  /** Of a film: a sound needs no view. */
  player?: Player;
  /** There is more to see of the film than its poster. */
  hasBegun: boolean;
}

/** Plays one recording, whose address may change to that of its download. Another recording needs another view. */
export const PlaybackView = mediaView(MediaLibraryConfiguration.ComponentNames.playback, style, {
  images: IImagesRepositoryType,
})(
  class Playback extends Component<Props, State> {
    state: State = { hasBegun: false };
    private playback?: VideoPlayback;
    private beginning?: Subscription;

    override componentDidMount(): void {
      this.load();
    }

    /** The position and the controls, which change all the time, are not drawn here. */
    override shouldComponentUpdate({ value, resizeMode, imageResizeMode }: Props, state: State): boolean {
      const { props } = this;
      return (
        value.url !== props.value.url ||
        value.type !== props.value.type ||
        resizeMode !== props.resizeMode ||
        imageResizeMode !== props.imageResizeMode ||
        state !== this.state
      );
    }

    override componentDidUpdate({ value }: Props): void {
      if (value.url !== this.props.value.url) this.load();
    }

    override componentWillUnmount(): void {
      void this.playback?.destroy();
      this.playback = undefined;
    }

    private load(): void {
      const { value, images, onRef } = this.props;
      if (!value.url) return;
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

    override render(): ReactNode {
      const { value, style: styles, resizeMode, imageResizeMode } = this.props;
      const { player, hasBegun } = this.state;
      if (!value.url) return null;
      const isFilm = value.type === 'video';
      return (
        <View style={styles.container}>
          {isFilm && player && <PlayerView player={player} fit={resizeMode} style={StyleSheet.absoluteFill} />}
          {!(isFilm && hasBegun) && (
            <AnimatedImageView
              image={value.background_image_url}
              resizeMode={value.background_image_resize_mode ?? imageResizeMode ?? ResizeMode.CONTAIN}
              containerStyle={[StyleSheet.absoluteFill, isFilm && styles.poster]}
              removeSkeleton
            />
          )}
        </View>
      );
    }
  },
);
