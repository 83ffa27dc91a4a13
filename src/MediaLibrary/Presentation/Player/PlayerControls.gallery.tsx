import { StyleSheet, View } from 'react-native';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { DownloadStates } from '#/MediaLibrary/Data/Downloads/types';
import type { MediaInteraction } from '#/MediaLibrary/types';
import { MediaPlayerInteractionView } from './MediaPlayerInteractionView';

const Row = ({ controls }: { controls: MediaInteraction[] }) => (
  <View style={styles.row}>
    {controls.map((interaction) => (
      <MediaPlayerInteractionView key={JSON.stringify(interaction)} interaction={interaction} />
    ))}
  </View>
);

const around = (play: MediaInteraction, change?: MediaInteraction): MediaInteraction[] => [
  { type: 'tertiary', action: 'prev', ...change },
  { type: 'secondary', action: 'backward', options: { interval: 15 }, ...change },
  { type: 'primary', ...play },
  { type: 'secondary', action: 'forward', options: { interval: 15 }, ...change },
  { type: 'tertiary', action: 'next', ...change },
];

const download = (state: keyof typeof DownloadStates, change?: MediaInteraction): MediaInteraction => ({
  type: 'tertiary',
  action: 'download',
  ...change,
  options: { state: DownloadStates[state], ...change?.options },
});

export const gallery: Gallery = {
  title: 'Player controls',
  states: {
    paused: () => <Row controls={around({ action: 'play' })} />,
    playing: () => <Row controls={around({ action: 'pause' })} />,
    'loading, others disabled': () => <Row controls={around({ action: 'play', loading: true }, { disabled: true })} />,
    'first of a collection': () => (
      <Row controls={[{ type: 'tertiary', action: 'prev', invisible: true }, ...around({ action: 'play' }).slice(1)]} />
    ),
    'share and heart, off and on': () => (
      <Row
        controls={[
          { type: 'tertiary', action: 'share' },
          { type: 'tertiary', action: 'favourite', value: false },
          { type: 'tertiary', action: 'favourite', value: true },
          { type: 'tertiary', action: 'share', text: 'Share' },
        ]}
      />
    ),
    'download: none, waits, runs, on pause, done, failed': () => (
      <Row
        controls={[
          download('not_downloaded'),
          download('pending', { loading: true }),
          download('downloading', { loading: true, options: { progress: 42.4 } }),
          download('paused'),
          download('downloaded'),
          download('error'),
        ]}
      />
    ),
  },
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    padding: 16,
    borderRadius: 12,
    backgroundColor: '#1b1b1f',
  },
});
