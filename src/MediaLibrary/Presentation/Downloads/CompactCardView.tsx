/*
 * Draws one row with two separate press areas: picture and texts report to `onPress`, the control
 * at the end to `onStatePress`, and both pass on the whole recording. The `downloadState` is
 * turned into an interaction by `createDownload`, and from that come the control's label, its
 * picture and whether a spinner takes the picture's place. The card holds no state, so whoever
 * draws it decides through `isActive` and `isPlaying` how it looks.
 */
import { ActivityIndicator, StyleSheet, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { createDownload } from '#/MediaLibrary/Domain/Player/createInteractions';
import { getCover } from '#/MediaLibrary/getCover';
import type { MediaItem } from '#/MediaLibrary/types';
import { describeMedia, type PlayState } from '../Components/describeMedia';
import { WaveView } from '../Components/WaveView';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';
import { getName, getPicture } from '../Player/interactionLooks';

interface CompactCardProps extends PlayState {
  /** With its `downloadState`. */
  value: MediaItem;
  /**
   * The results of both handlers are ignored. An asynchronous handler is welcome, but has to deal
   * with its own failures, since nobody here waits for its promise.
   */
  onPress: (media: MediaItem) => unknown;
  onStatePress: (media: MediaItem) => unknown;
  /** Of the row. Its `color` is that of the texts. */
  containerStyle?: StyleProp<ViewStyle & Pick<TextStyle, 'color'>>;
}

/**
 * The texts shrink, so a long title does not push the control out of the row. The icon of 20 in a
 * control of 44 leaves (44 - 20) / 2 = 12 on either side; the right margin of -12 takes that back,
 * so the icon ends level with the row while the press area stays large.
 */
const style = {
  container: { flexDirection: 'row', alignItems: 'center', marginBottom: 15 } as ViewStyle,
  media: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center' } as ViewStyle,
  image: { width: 80, height: 80, borderRadius: RADIUS, overflow: 'hidden', ...Shadow.level(1) } as ViewStyle,
  wave: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' } as ViewStyle,
  texts: { flexGrow: 1, flexShrink: 1, marginLeft: 15 } as ViewStyle,
  title: { marginBottom: 0 } as TextStyle,
  description: { marginTop: 2, fontWeight: '300' } as TextStyle,
  state: { width: 44, minHeight: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' } as ViewStyle,
  icon: { width: 20, height: 20 } as ViewStyle,
};

/** A downloaded recording, which a press plays, and the control of its download. */
export const CompactCardView = mediaView(
  MediaLibraryConfiguration.ComponentNames.compactCard,
  style,
)((props: CompactCardProps & BoundProps<typeof style>) => {
  // `props` is kept whole as well, because `describeMedia` reads the play state from it for the
  // label.
  const { value, isPlaying, onPress, onStatePress, style, assets, localization } = props;
  const { title = '', description, downloadState } = value;
  const download = createDownload({ downloadState });
  // A `View` has no text colour, so `color` is split off for the texts and the rest stays with the
  // row: of `{ color: '#a03050', marginTop: 4 }` the row gets only the margin. `flatten` gives
  // undefined when no style was passed, hence the empty object.
  const { color, ...containerStyle } = StyleSheet.flatten(props.containerStyle) ?? {};
  // False when there is no colour; style arrays skip it, and the texts keep their own.
  const textColor = !!color && { color };
  // The icon and the spinner follow the colour scheme, even where `containerStyle` gives the texts
  // another colour.
  const iconColor = getColorScheme().value.colors.text;
  // The wave lies over the picture as long as the recording is active, and `started` alone tells
  // playing from paused. The spinner replaces only the icon: the control around it can still be
  // pressed during a transfer.
  return (
    <View style={[style.container, containerStyle]}>
      <SimpleButtonView
        aria-label={describeMedia(value, props, localization)}
        containerStyle={style.media}
        onPress={() => onPress(value)}
      >
        <View>
          <AnimatedImageView image={getCover(value)} resizeMode="cover" containerStyle={style.image} />
          {props.isActive && (
            <View style={style.wave}>
              <View style={styles.ground}>
                <WaveView started={isPlaying} color="#fff" />
              </View>
            </View>
          )}
        </View>
        <View style={style.texts}>
          <ParagraphView numberOfLines={2} ellipsizeMode="tail" textStyle={[style.title, textColor]}>
            {title}
          </ParagraphView>
          {!!description && (
            <SmallView numberOfLines={2} ellipsizeMode="tail" textStyle={[style.description, textColor]}>
              {description}
            </SmallView>
          )}
        </View>
      </SimpleButtonView>
      <SimpleButtonView
        aria-label={`${getName(download, localization)}, ${title}`}
        containerStyle={style.state}
        onPress={() => onStatePress(value)}
      >
        {download.loading ? (
          <ActivityIndicator aria-hidden size="small" color={iconColor} />
        ) : (
          <AnimatedImageView
            {...getPicture(download, assets.images)}
            color={iconColor}
            removeSkeleton
            containerStyle={style.icon}
          />
        )}
      </SimpleButtonView>
    </View>
  );
});

/**
 * Stands below the component, which reads it only when it draws, after the module has run to its
 * end.
 */
const styles = StyleSheet.create({
  // What is white cannot be seen on a bright picture.
  ground: { padding: 6, borderRadius: RADIUS, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
});
