import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { borderStyleOf, getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { getCover } from '#/MediaLibrary/getCover';
import type { MediaItem } from '#/MediaLibrary/types';
import { PressArea } from '#/Platform/Press/PressArea';
import { describeMedia, type PlayState } from '../Components/describeMedia';
import { WaveView } from '../Components/WaveView';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';

interface MediaProps extends PlayState {
  value: MediaItem;
  onPress: (item: MediaItem) => unknown;
  onLike: (item: MediaItem) => unknown;
}

const style = {
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 70,
    paddingHorizontal: 20,
    paddingVertical: 10,
  } as ViewStyle,
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', marginRight: 10 } as ViewStyle,
  image: { width: 50, height: 50, borderRadius: RADIUS, marginRight: 10, overflow: 'hidden' } as ViewStyle,
  texts: { flexGrow: 1, flexShrink: 1 } as ViewStyle,
  title: { marginBottom: 0 } as TextStyle,
  description: { fontSize: 12, lineHeight: 16, marginBottom: 0 } as TextStyle,
  wave: { marginRight: 10 } as ViewStyle,
  heart: { width: 20, height: 20 } as ViewStyle,
};

/** One recording of a list, which a press plays. */
export const MediaView = mediaView(
  MediaLibraryConfiguration.ComponentNames.media,
  style,
)((props: MediaProps & BoundProps<typeof style>) => {
  const { value, isActive, isPlaying, onPress, onLike, style, assets, localization } = props;
  const { title = '', description, favourite } = value;
  const scheme = getColorScheme().value;
  const [heart, glyph] = favourite ? ['heart_full', 'kq-add-to-favourites-full'] : ['heart', 'kq-add-to-favourites'];
  return (
    <View style={[style.container, borderStyleOf(scheme)]}>
      <PressArea
        role="button"
        aria-label={describeMedia(value, props, localization)}
        onPress={() => onPress(value)}
        style={({ pressed }) => [style.row, pressed && styles.pressed]}
      >
        <AnimatedImageView image={getCover(value)} resizeMode="cover" containerStyle={style.image} />
        <View style={style.texts}>
          <ParagraphView numberOfLines={1} ellipsizeMode="tail" textStyle={style.title}>
            {title}
          </ParagraphView>
          {!!description && (
            <SmallView numberOfLines={1} ellipsizeMode="tail" textStyle={style.description}>
              {description}
            </SmallView>
          )}
        </View>
      </PressArea>
      {isActive && (
        <View style={style.wave}>
          <WaveView started={isPlaying} />
        </View>
      )}
      <PressArea
        role="switch"
        aria-checked={!!favourite}
        aria-label={`${localization.favourite || 'Favourite'}, ${title}`}
        hitSlop={12}
        onPress={() => onLike(value)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <AnimatedImageView
          image={assets.images?.[`${heart}_url`]}
          icon={(assets.images?.[`${heart}_icon`] as string | undefined) || glyph}
          color={scheme.colors.text}
          removeSkeleton
          containerStyle={style.heart}
        />
      </PressArea>
    </View>
  );
});

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
