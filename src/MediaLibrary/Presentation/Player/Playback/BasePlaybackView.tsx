import { Component, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import type { IImagesRepository } from '#/Core/Frame/Contracts/images';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { FadeView } from '#/Core/Presentation/Components/Motion/FadeView';
import { PlayerView } from '#/Platform/Playback/player';
import type { Player } from '#/Platform/Playback/types';
import { ResizeMode, type MediaPlayback, type PlaybackProps } from '../types';

export const playbackStyle = {
  container: StyleSheet.absoluteFill as ViewStyle,
  // The film has another shape, and its first picture is there before it begins.
  poster: { backgroundColor: '#000' } as ViewStyle,
};

export type EngineProps = PlaybackProps & BoundProps<typeof playbackStyle> & { images: IImagesRepository };

interface State {
  /** Of a film: a sound needs no view. */
  player?: Player;
  /** There is more to see of the film than its poster. */
  hasBegun: boolean;
}

/** Plays one recording, whose address may change to that of its download. Another recording needs another view. */
export abstract class BasePlaybackView<Playback extends MediaPlayback> extends Component<EngineProps, State> {
  override state: State = { hasBegun: false };
  protected playback?: Playback;

  /** Of the address that is new. */
  protected abstract load(): void;

  override componentDidMount(): void {
    if (this.props.value.url) this.load();
  }

  /** The position and the controls, which change all the time, are not drawn here. */
  override shouldComponentUpdate({ value, resizeMode, imageResizeMode }: EngineProps, state: State): boolean {
    const { props } = this;
    return (
      value.url !== props.value.url ||
      value.type !== props.value.type ||
      resizeMode !== props.resizeMode ||
      imageResizeMode !== props.imageResizeMode ||
      state !== this.state
    );
  }

  override componentDidUpdate({ value }: EngineProps): void {
    const { url } = this.props.value;
    if (url && url !== value.url) this.load();
  }

  override componentWillUnmount(): void {
    void this.playback?.destroy();
    this.playback = undefined;
  }

  override render(): ReactNode {
    const { value, style, resizeMode, imageResizeMode } = this.props;
    const { player, hasBegun } = this.state;
    if (!value.url) return null;
    const isFilm = value.type === 'video';
    return (
      <View style={style.container}>
        {isFilm && player && <PlayerView player={player} fit={resizeMode} style={StyleSheet.absoluteFill} />}
        <FadeView visible={!(isFilm && hasBegun)} duration={150} style={styles.picture}>
          <AnimatedImageView
            image={value.background_image_url}
            resizeMode={value.background_image_resize_mode ?? imageResizeMode ?? ResizeMode.CONTAIN}
            containerStyle={[StyleSheet.absoluteFill, isFilm && style.poster]}
            removeSkeleton
          />
        </FadeView>
      </View>
    );
  }
}

const styles = StyleSheet.create({ picture: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
