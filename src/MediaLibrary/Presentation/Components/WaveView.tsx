import { View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import type { Size } from '#/Core/Frame/Theme/screen';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';
import { WaveBar } from './WaveBar';

interface WaveProps {
  /** The medium plays. */
  started?: boolean;
  /** On dark pages it is white all the same. */
  color?: string;
}

const getStyle = ({ colors }: StyleTheme, _media: MediaQuery, _window: Size, { color }: WaveProps) => ({
  container: { flexDirection: 'row', height: 20 } as ViewStyle,
  bar: {
    width: 1,
    marginRight: 1,
    backgroundColor: getColorScheme().value.scheme === 'dark' ? '#fff' : color || colors?.primary_color || '#f1f1f1',
  } as ViewStyle,
});

/** In milliseconds: each bar waits a little longer than the one before it. */
const delays = Array.from({ length: 12 }, (_, place) => place * 100);

/** Marks what the player holds. */
export const WaveView = mediaView(
  MediaLibraryConfiguration.ComponentNames.wave,
  getStyle,
)(({ started, style }: WaveProps & BoundProps<typeof getStyle>) => (
  <View aria-hidden style={style.container}>
    {delays.map((delay) => (
      <WaveBar key={delay} started={started} delay={delay} style={style.bar} />
    ))}
  </View>
));
