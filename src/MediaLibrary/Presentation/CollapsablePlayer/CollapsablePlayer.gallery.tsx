import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { MediaPlayerHeaderView } from './MediaPlayerHeaderView';
import { MediaPlayerPanelView } from './MediaPlayerPanelView';

const nothing = () => {};

const Bar = (props: Partial<ComponentProps<typeof MediaPlayerPanelView>>) => (
  <View style={styles.bar}>
    <MediaPlayerPanelView
      visible
      loading={false}
      isPlayed={false}
      title="Sleep story"
      onTogglePlay={nothing}
      onOpenPress={nothing}
      {...props}
    />
  </View>
);

export const gallery: Gallery = {
  title: 'Mini-player',
  states: {
    'bar on pause, title alone': () => <Bar />,
    'bar playing, long texts': () => (
      <Bar
        isPlayed
        title="A walk along the canal with nobody else around"
        description="Twenty-five minutes, and nobody has heard the end of it"
      />
    ),
    'bar loading': () => <Bar loading description="A walk along the canal" />,
    header: () => (
      <View style={styles.header}>
        <MediaPlayerHeaderView
          interactions={[
            { type: 'tertiary', action: 'share' },
            { type: 'tertiary', action: 'favourite', value: true },
          ]}
          onCollapsePress={nothing}
          onDismissPress={nothing}
        />
      </View>
    ),
  },
};

const styles = StyleSheet.create({ bar: { minHeight: 92 }, header: { backgroundColor: '#000' } });
