import { StyleSheet, View } from 'react-native';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { HeaderButtonView } from '#/Core/Presentation/Navigation/ScreenFrame/HeaderButtonView';
import { DownloadStates } from '#/MediaLibrary/Data/Downloads/types';
import type { MediaInteraction } from '#/MediaLibrary/types';
import { API_URL } from '#/Platform/Device/environment';
import { MediaPlayerComponent } from './MediaPlayerComponent';
import { MediaPlayerInteractionView } from './MediaPlayerInteractionView';
import { MediaPlayerViewModel } from './MediaPlayerViewModel';
import type { IMediaPlayerViewModel, MediaPlayerProps, MediaPlayerViewData } from './types';

const title = 'Breathing into the evening';
const description = 'Ten quiet minutes to let go of the day, with your hands on your ribs and nowhere to be.';

function createViewModel(viewData: Partial<MediaPlayerViewData>): IMediaPlayerViewModel {
  const configuration = { visibility_duration: 0, legacy_player: false };
  const viewModel = new MediaPlayerViewModel({ execute: () => configuration });
  viewModel.updateViewData({ endTime: 600, currentTime: 75, isPlayed: true, ...viewData });
  // Nothing plays here, so the state stays as it is.
  return Object.assign(viewModel, { init: () => {} });
}

interface StateProps extends Partial<MediaPlayerProps> {
  state?: Partial<MediaPlayerViewData>;
  picture?: string;
}

const Player = ({ state = {}, picture, value, ...props }: StateProps) => (
  <View style={styles.player}>
    {picture && (
      <AnimatedImageView
        image={`${API_URL}/files/${picture}`}
        resizeMode="cover"
        containerStyle={StyleSheet.absoluteFill}
      />
    )}
    <MediaPlayerComponent
      viewModel={createViewModel(state)}
      value={{ title, description, ...value }}
      containerStyle={picture ? styles.clear : undefined}
      {...props}
    />
  </View>
);

const inCollection: MediaInteraction[] = [
  { type: 'tertiary', action: 'prev', disabled: true, invisible: true },
  { type: 'secondary', action: 'backward', options: { interval: 15 } },
  { type: 'primary', action: 'play' },
  { type: 'secondary', action: 'forward', options: { interval: 15 } },
  { type: 'secondary', action: 'changePlaybackPosition' },
  { type: 'tertiary', action: 'next' },
];

const live: MediaInteraction[] = [
  { type: 'secondary', action: 'backward', disabled: true },
  { type: 'primary', action: 'play' },
  { type: 'secondary', action: 'forward', disabled: true },
];

const Header = ({ download }: { download: MediaInteraction }) => (
  <View style={styles.header}>
    <HeaderButtonView isDismissButton forceShow tintColor="#fff" />
    <MediaPlayerInteractionView interaction={{ type: 'tertiary', action: 'download', ...download }} />
  </View>
);

const { downloaded, downloading, error } = DownloadStates;

export const gallery: Gallery = {
  title: 'Player',
  states: {
    playing: () => <Player interactions={inCollection} />,
    'paused, sound with a picture': () => <Player state={{ isPlayed: false }} picture="sunrise-tall.jpg" />,
    'loading, on a bright picture': () => <Player state={{ loading: true }} picture="dunes-tall.jpg" />,
    'loading in the middle': () => (
      <Player state={{ loading: true, isVisibleControls: false }} picture="dunes-tall.jpg" />
    ),
    live: () => <Player interactions={live} value={{ live_playback: true, title: 'Live from the studio' }} />,
    'download running': () => (
      <Player header={<Header download={{ loading: true, options: { state: downloading, progress: 42 } }} />} />
    ),
    'download failed': () => <Player header={<Header download={{ options: { state: error } }} />} />,
    'download finished': () => <Player header={<Header download={{ options: { state: downloaded } }} />} />,
    'failed to play': () => (
      <Player state={{ isPlayed: false, message: 'This recording can’t be played at the moment.' }} />
    ),
    'long texts': () => (
      <Player
        interactions={inCollection}
        value={{
          title: 'A long evening practice for everybody who has been sitting, standing and waiting all day long',
          description: `${description} `.repeat(8),
        }}
      />
    ),
    'film without texts': () => <Player hideContent picture="night-tall.jpg" />,
  },
};

const styles = StyleSheet.create({
  player: { height: 560, overflow: 'hidden', borderRadius: 12 },
  clear: { backgroundColor: 'transparent' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 20 },
});
