/*
 * Turns one interaction into a button, a switch, an empty place or nothing at all. Its `type`
 * picks the styles and its `action` the name and the role. A press goes to the interaction's own
 * `onPress`, and what that rejects with ends in `reportError`, so callers need not handle it.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { getIsLandscape, type Size } from '#/Core/Frame/Theme/screen';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import type { MediaInteraction } from '#/MediaLibrary/types';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';
import { getName } from './interactionLooks';
import { InteractionPicture } from './InteractionPicture';

interface InteractionProps {
  interaction: MediaInteraction;
  /** Over the size of the picture. */
  imageStyle?: StyleProp<ViewStyle>;
}

const square = (size: number) => ({ width: size, height: size });
/**
 * `as const` keeps the values as literals; as plain strings they would not fit `ViewStyle`.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;

/** With the room around the buttons fingers get 44 points. */
const button: ViewStyle = { minWidth: 38, minHeight: 38, ...centered };
/**
 * Added on all four sides through `hitSlop`: 38 + 3 + 3 = 44.
 */
const ROOM = 3;

/**
 * The component looks these up by name, as `style[type]` and as the type followed by `Image`. A
 * new type therefore needs both entries, and renaming one here breaks the lookup.
 */
const getStyle = ({ colors }: StyleTheme, _media: MediaQuery, { height }: Size) => {
  // A large screen held sideways counts as small too, whatever its height.
  const isSmall = height < 600 || getIsLandscape().value;
  // The radius is half of this, 30 or 35, which makes the square round.
  const circle = isSmall ? 60 : 70;
  // Also the size of an `empty` place, which is thus as large as a picture and smaller than a
  // button.
  const secondary = square(isSmall ? 20 : 25);
  return {
    primary: { ...square(circle), ...centered, borderRadius: circle / 2, backgroundColor: '#fff' } as ViewStyle,
    secondary: button,
    tertiary: button,
    empty: secondary as ViewStyle,
    primaryImage: square(25) as ViewStyle,
    secondaryImage: secondary as ViewStyle,
    tertiaryImage: square(isSmall ? 15 : 20) as ViewStyle,
    text: { marginTop: 4, fontSize: 12, textAlign: 'center' } as TextStyle,
    active: { color: colors?.primary_color || '#fff' },
  };
};

/** One control of the player. */
export const MediaPlayerInteractionView = mediaView(
  MediaLibraryConfiguration.ComponentNames.mediaPlayerInteraction,
  getStyle,
)((props: InteractionProps & BoundProps<typeof getStyle>) => {
  const { interaction, imageStyle, style, assets, localization } = props;
  const { type, action, text, loading, disabled, invisible, value } = interaction;
  // Comes before the other checks because this type has no picture style to look up further down.
  if (type === 'empty') return <View style={style.empty} />;
  // The footer draws the position as a slider, so it must not appear as a button too. An
  // interaction without a type has no style and is left out.
  if (!type || action === 'changePlaybackPosition') return null;
  // Keeps its place.
  if (invisible) return <View style={style[type]} />;
  // The favourite is on or off, so it is announced as a switch with its state. For other actions
  // `aria-checked` stays undefined, as a plain button has no such state.
  const isHeart = action === 'favourite';
  // `onPress` may be missing, return nothing or return a promise; `Promise.resolve` makes one
  // promise of all three, so one `catch` will do. `imageStyle` stands last in its list and wins
  // over the style of the type. A text is drawn under the picture except on the primary button,
  // whose circle has a fixed size.
  return (
    <SimpleButtonView
      role={isHeart ? 'switch' : 'button'}
      aria-checked={isHeart ? !!value : undefined}
      aria-label={getName(interaction, localization)}
      aria-busy={loading}
      disabled={disabled}
      disabledOpacity={1}
      hitSlop={ROOM}
      containerStyle={style[type]}
      onPress={() => void Promise.resolve(interaction.onPress?.()).catch(reportError)}
    >
      <InteractionPicture
        interaction={interaction}
        images={assets.images}
        activeColor={style.active.color}
        imageStyle={[style[`${type}Image`], imageStyle]}
      />
      {text && type !== 'primary' ? (
        <ThemedText light textStyle={style.text}>
          {text}
        </ThemedText>
      ) : null}
    </SimpleButtonView>
  );
});
