import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import type { MediaInteraction } from '#/MediaLibrary/types';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';
import { MediaPlayerInteractionView } from '../Player/MediaPlayerInteractionView';

interface HeaderProps {
  interactions: readonly MediaInteraction[];
  onCollapsePress: () => unknown;
  /** Ends the recording. */
  onDismissPress: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The buttons are larger than their pictures by this on each side. */
const ROOM = 11;

const getStyle = () => ({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: getScreenOffset().value.top + 20 - ROOM,
    paddingBottom: 20 - ROOM,
    paddingHorizontal: 20 - ROOM,
  } as ViewStyle,
  end: { flexDirection: 'row', alignItems: 'center' } as ViewStyle,
  image: { width: 16, height: 16 } as ViewStyle,
});

/** Above the expanded player: its way out, what can be done with the recording, and the way back to the bar. */
export const MediaPlayerHeaderView = mediaView(
  MediaLibraryConfiguration.ComponentNames.mediaPlayerHeader,
  getStyle,
)((props: HeaderProps & BoundProps<typeof getStyle>) => {
  const { style, containerStyle, interactions, onDismissPress, onCollapsePress } = props;
  const draw = (interaction: MediaInteraction) => (
    <MediaPlayerInteractionView key={interaction.action} interaction={interaction} imageStyle={style.image} />
  );
  return (
    <View style={[style.container, containerStyle]}>
      {draw({ type: 'tertiary', action: 'dismiss', onPress: async () => onDismissPress() })}
      <View style={style.end}>
        {interactions.map(draw)}
        {draw({ type: 'tertiary', action: 'collapse', onPress: async () => onCollapsePress() })}
      </View>
    </View>
  );
});
