/*
 * Picks what a player control shows, and the order of the checks matters: first a progress circle
 * for a running download, then a spinner for anything else that loads, then the picture. If there
 * is no picture for the interaction, nothing is drawn.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ImageReference } from '#/Core/Frame/Contracts/configuration';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { CircleProgressView } from '#/Core/Presentation/Components/Progress/CircleProgressView';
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

/** The pictures of "pause" and "play" look as if they stood beside the middle of their circle. */
const shifts: Record<string, ViewStyle> = { pause: { left: 1 }, play: { left: 4 } };

/** What stands on a control of the player: its picture, or what goes on. */
export function InteractionPicture({ interaction, images, activeColor, imageStyle }: PictureProps) {
  const { action = '', loading, options } = interaction;
  const isDownload = action === 'download';
  // All three conditions are needed: a download that loads in another state falls through to the
  // spinner. A `progress` of 40 fills 40 of 100, and a missing one counts as 0.
  if (isDownload && loading && options?.state === DownloadStates.downloading) {
    return (
      <View aria-hidden>
        <CircleProgressView
          value={options.progress ?? 0}
          maxValue={100}
          height={34}
          textColor="#fff"
          borderColor="#fff"
        />
      </View>
    );
  }
  // Downloads are white in any state, a favourite only when it is on. Other controls get their
  // colour from `getColor`.
  const isWhite = isDownload || (action === 'favourite' && interaction.value);
  const color = isWhite ? '#fff' : getColor(interaction, activeColor);
  // Only the spinner of a download is dimmed; for other actions the style is false and is skipped.
  if (loading) return <ActivityIndicator aria-hidden color={color} style={isDownload && styles.waiting} />;
  const picture = getPicture(interaction, images);
  // Actions other than "pause" and "play" have no entry in `shifts`, and the undefined style
  // changes nothing. "play" moves 4 to the right.
  return (
    picture && (
      <AnimatedImageView {...picture} removeSkeleton color={color} containerStyle={[imageStyle, shifts[action]]} />
    )
  );
}

const styles = StyleSheet.create({ waiting: { opacity: 0.8 } });
