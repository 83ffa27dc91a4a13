/*
 * Draws one recording as layers: the playback engine at the back, a press area over it, and the
 * fading controls on top. The record goes to the view model through `init`, which lets the engine
 * be drawn; the engine then hands itself over through `takeEngine`, and its reports come back as
 * `viewData`. `PlayerControls` stands between touches, hovering or the host and the visibility
 * held by the view model. Position reports redraw this component often, so what the engine gets is
 * memoised.
 */
import { useEffect, useMemo, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewProps, type ViewStyle, type ViewInstance } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';
import { FadeView } from '#/Core/Presentation/Components/Motion/FadeView';
import type { MediaPlayerConfiguration } from '#/MediaLibrary/Data/types';
import { getPlayedUrl } from '#/MediaLibrary/getPlayedUrl';
import { isVideo } from '#/MediaLibrary/mimeTypes';
import type { MediaInteraction } from '#/MediaLibrary/types';
import { isSteppedThrough } from '#/Platform/Focus/isSteppedThrough';
import { hoverProps } from '#/Platform/Press/hoverProps';
import { PressArea } from '#/Platform/Press/PressArea';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';
import { MediaPlayerBodyView } from './MediaPlayerBodyView';
import { MediaPlayerFooterView } from './MediaPlayerFooterView';
import { PlaybackView } from './Playback/PlaybackView';
import { PlaybackView_Deprecated } from './Playback/PlaybackView_Deprecated';
import { PlayerControls } from './PlayerControls';
import {
  IMediaPlayerViewModelType,
  type IMediaPlayerViewModel,
  type MediaPlayback,
  type MediaPlayerProps,
  type PlaybackEngine,
  type PlaybackSource,
  type PlayerValue,
} from './types';

const style = {
  container: { flex: 1, backgroundColor: '#000' } as ViewStyle,
  overlay: { backgroundColor: 'rgba(0, 0, 0, 0.8)' } as ViewStyle,
};

/**
 * Both answers are constants of their modules, so the element type stays the same from render to
 * render. A flag that flips while a recording is open changes the type, and React then mounts a
 * new engine.
 */
const getEngine = ({ legacy_player }: MediaPlayerConfiguration): PlaybackEngine =>
  legacy_player ? PlaybackView_Deprecated : PlaybackView;

/**
 * The order matters: `url` and `type` come after the spread so that they replace what the record
 * holds. A type in the record wins over the MIME type, and a record that has neither a type nor a
 * video MIME type is played as audio.
 */
const getSource = (value: PlayerValue, interactions: MediaInteraction[]): PlaybackSource => ({
  ...value,
  url: getPlayedUrl(value),
  type: value.type ?? (isVideo(value.mime_type) ? 'video' : 'audio'),
  interactions,
});

type Props = MediaPlayerProps & BoundProps<typeof style> & { viewModel: IMediaPlayerViewModel };

/** Plays one recording in the area that its host gives it, with the controls over it. */
export const MediaPlayerComponent = mediaView(MediaLibraryConfiguration.ComponentNames.mediaPlayer, style, {
  viewModel: IMediaPlayerViewModelType,
})((props: Props) => {
  const { value, viewModel, onComponentRef, style: look } = props;
  const { viewData } = viewModel;
  const { configuration, isVisibleControls, loading, isPlayed, resizeMode } = viewData;

  // Read inside the callback below, at the time of the question, because it is still null while
  // the first render runs.
  const area = useRef<ViewInstance>(null);
  const tell = useSteadyCallback((isVisible: boolean) => props.onToggleControls?.(isVisible));
  // One object for as long as the view model and `tell` stay the same. A new one would run all the
  // effects below again, `init` included.
  const controls = useMemo(
    () => new PlayerControls(viewModel, tell, () => isSteppedThrough(area.current)),
    [viewModel, tell],
  );
  // `stop` itself is the cleanup, called at unmount or when the controls are replaced. Like
  // `focus`, `blur` and `tap` below it is passed on bare, so it has to work without its object in
  // front.
  useEffect(() => controls.stop, [controls]);
  // Runs at the mount, and again when playback starts or stops and when loading begins or ends.
  useEffect(() => controls.blur(), [controls, isPlayed, loading]);
  // The host gets the controls after the mount, and again whenever it passes another callback.
  useEffect(() => {
    onComponentRef?.(controls);
  }, [controls, onComponentRef]);

  // Until the first run `isPlayerLoaded` is false and no engine is drawn. A new title or duration
  // does not start it again; a new id, address, downloaded address or type does.
  useEffect(() => {
    viewModel.init(value);
    controls.blur();
    // The rest of the record changes while it plays.
    // eslint-disable-next-line react/exhaustive-deps
  }, [viewModel, controls, value.id, value.url, value.downloadedUrl, value.type]);

  // The position is deliberately not among the dependencies: the list keeps its identity while
  // time passes, so neither the buttons nor the source change with each report.
  const interactions = useMemo(
    () => viewModel.getInteractions(props.interactions),
    // It reads the last two from the view model.
    // eslint-disable-next-line react/exhaustive-deps
    [viewModel, props.interactions, loading, isPlayed],
  );
  // A new object here is a new `value` for the engine, so it is made only when the record or the
  // controls change.
  const source = useMemo(() => getSource(value, interactions), [value, interactions]);
  // The view model comes first, so that a host which uses the engine at once finds it already
  // listening.
  const takeEngine = useSteadyCallback((playback: MediaPlayback) => {
    viewModel.setRef(playback);
    props.onRef?.(playback);
  });
  // The host hears of a seek once `onSeekTo` has settled. It gets the position as it was chosen,
  // before the view model fits it to the length.
  const seek = useSteadyCallback((position: number) => {
    void viewModel.onSeekTo(position).then(() => props.onSeek?.(position));
  });

  // Both have to agree. The host's wish leaves the state in the view model as it is, so the
  // controls return to that state when the wish is withdrawn.
  const isVisible = isVisibleControls && !props.hideControls;
  const Engine = getEngine(configuration);
  // Later children lie over earlier ones, so the press area catches what the overlay lets through.
  // The separate spinner is for hidden controls only, as visible ones show loading on their own
  // button. A message from the view model goes before the one in the record.
  return (
    <View
      ref={area}
      style={[look.container, props.containerStyle]}
      {...hoverProps(controls.focus, controls.blur)}
      {...noticeTouches(controls.blur)}
    >
      {viewData.isPlayerLoaded && (
        <Engine
          // Two recordings can have the same address.
          key={`${value.id} ${value.url}`}
          value={source}
          resizeMode={props.resizeMode ?? resizeMode}
          imageResizeMode={props.imageResizeMode}
          delay={props.delay}
          onRef={takeEngine}
          onError={props.onError}
        />
      )}
      <PressArea
        // Also the way back to hidden controls for keyboards and screen readers.
        role="button"
        aria-label={props.localization.controls || 'Player controls'}
        aria-expanded={isVisible}
        aria-busy={loading}
        aria-hidden={props.hideControls}
        tabIndex={props.hideControls ? -1 : 0}
        style={StyleSheet.absoluteFill}
        onPress={controls.tap}
      />
      {loading && !isVisible && !props.hideControls && (
        <View aria-hidden style={styles.waiting}>
          <View style={styles.spinner}>
            <ActivityIndicator color="#fff" size="large" />
          </View>
        </View>
      )}
      <FadeView visible={isVisible} appear={false} duration={200} style={styles.overlay}>
        {props.header ? <View style={look.overlay}>{props.header}</View> : null}
        <MediaPlayerBodyView title={value.title} description={value.description} hideContent={props.hideContent} />
        <View style={look.overlay}>
          <MediaPlayerFooterView
            message={viewData.message || value.message}
            disabled={value.live_playback}
            interactions={interactions}
            onChange={seek}
            duration={viewData.endTime}
            value={viewData.currentTime}
            containerStyle={props.footerContainerStyle}
          />
        </View>
      </FadeView>
    </View>
  );
});

/** Tells of fingers wherever they press or move, and leaves them to what they press. */
const noticeTouches = (notice: () => void): ViewProps => {
  // The capture phase asks the outer view before the inner ones, so the notice comes even when a
  // button or the slider then takes the touch. Returning true would take the touch away from them.
  const pass = (): boolean => {
    notice();
    return false;
  };
  // The first covers a finger that is put down, the second one that is dragged, for instance along
  // the slider.
  return { onStartShouldSetResponderCapture: pass, onMoveShouldSetResponderCapture: pass };
};

/**
 * `box-none` lets presses between the controls fall through to the press area, and `none` does the
 * same for the whole waiting layer. The large indicator is 36 points wide, so with 17 on both
 * sides the spinner's box is 70 wide and a radius of 35 makes it a circle.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  waiting: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  // The picture below it may be white.
  spinner: { padding: 17, borderRadius: 35, backgroundColor: 'rgba(0, 0, 0, 0.55)' },
});
