/*
 * Draws a small dark badge over an item: a spinner while it loads, otherwise a wave for the item
 * in the player, a playlist icon, or both side by side. All of it follows from flags on the
 * prepared item, and nothing is drawn when none of them applies.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { PreparedTemplateItem } from '#/App/Domain/Templates/types';
import type { ImageReference } from '#/Core/Frame/Contracts/configuration';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { WaveView } from '#/MediaLibrary';
import type { TemplateItemStyle } from './types';

interface ItemIndicatorsProps {
  item: PreparedTemplateItem;
  style: TemplateItemStyle;
  playlistIcon: ImageReference | undefined;
}

/** What the player does with the item, and whether there is more than one medium behind it. */
export function ItemIndicators({ item, style, playlistIcon }: ItemIndicatorsProps) {
  // `show_play_indicator` decides whether the wave is there at all, `is_playing_media` only
  // whether it is started. An item with the first flag alone therefore keeps a wave that is not
  // started.
  const { loading, show_play_indicator: isPlayed, is_playing_media: isPlaying, is_playlist: isPlaylist } = item;
  // False for a single medium and undefined for a playlist without a configured icon. Either way
  // the check below returns null, unless the item loads or has a wave, so no empty badge is left
  // on the picture.
  const icon = isPlaylist && playlistIcon;
  if (!loading && !isPlayed && !icon) return null;
  return (
    <View style={style.overlay}>
      <View style={styles.ground}>
        {loading ? (
          <ActivityIndicator aria-hidden size="small" color="#fff" />
        ) : (
          <>
            {isPlayed && <WaveView color="#fff" started={isPlaying} />}
            {icon && (
              <AnimatedImageView
                image={icon}
                icon="play"
                color="#fff"
                resizeMode="cover"
                removeSkeleton
                containerStyle={style.icon}
              />
            )}
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // What is white cannot be seen on a bright picture.
  ground: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    padding: 6,
    borderRadius: RADIUS,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
});
