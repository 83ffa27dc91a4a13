import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ImageReference } from '#/Core/Frame/Contracts/configuration';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { TurningView } from '#/Core/Presentation/Components/Progress/TurningView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { DownloadStates } from '#/MediaLibrary/Data/Downloads/types';
import type { MediaInteraction } from '#/MediaLibrary/types';
import { getColor, getPicture } from './interactionLooks';

interface PictureProps {
  interaction: MediaInteraction;
  images?: Record<string, ImageReference>;
  /** Of a control that is on. */
  activeColor?: string;
  imageStyle: StyleProp<ViewStyle>;
}

/** In the middle of the circle these two do not look as if they were. */
const shifts: Record<string, ViewStyle> = { pause: { left: 1 }, play: { left: 4 } };

/** What stands on a control of the player: its picture, or what goes on. */
export function InteractionPicture({ interaction, images, activeColor, imageStyle }: PictureProps) {
  const { action = '', loading, options } = interaction;
  const isDownload = action === 'download';
  if (isDownload && loading && options?.state === DownloadStates.downloading) {
    return (
      <View aria-hidden style={styles.progress}>
        <TurningView duration={1400} style={styles.ring} />
        <ThemedText light allowFontScaling={false} textStyle={styles.percentage}>
          {`${Math.floor(options.progress ?? 0)}%`}
        </ThemedText>
      </View>
    );
  }
  const isWhite = isDownload || (action === 'favourite' && interaction.value);
  const color = isWhite ? '#fff' : getColor(interaction, activeColor);
  if (loading) return <ActivityIndicator aria-hidden color={color} style={isDownload && styles.waiting} />;
  const picture = getPicture(interaction, images);
  return (
    picture && (
      <AnimatedImageView {...picture} removeSkeleton color={color} containerStyle={[imageStyle, shifts[action]]} />
    )
  );
}

const RING = 34;

const styles = StyleSheet.create({
  waiting: { opacity: 0.8 },
  // The kit's ring has letters that are too small to be read on a phone.
  progress: { width: RING, height: RING, alignItems: 'center', justifyContent: 'center' },
  ring: {
    ...StyleSheet.absoluteFill,
    borderRadius: RING / 2,
    borderWidth: 2,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    borderTopColor: '#fff',
  },
  percentage: { fontSize: 11, lineHeight: 14, fontVariant: ['tabular-nums'] },
});
