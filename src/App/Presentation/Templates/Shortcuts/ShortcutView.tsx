/*
 * Draws one shortcut: a button with a title and, for some types, a picture. `getStyle` picks one
 * of two fixed looks by the `type` prop and adds what depends on the device, namely the shadow,
 * the greatest width and the ground. The component then decides by the same `type` whether a
 * picture is drawn, and hands the whole `value` back to `onPress`.
 */
import { type ColorValue, PixelRatio, type PressableProps, type TextStyle, type ViewStyle } from 'react-native';
import type { TemplateItem } from '#/App/Data/types';
import { AppConfiguration } from '#/App/Presentation/AppConfiguration';
import { appView } from '#/App/Presentation/appView';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { ImageReference } from '#/Core/Frame/Contracts/configuration';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import type { Size } from '#/Core/Frame/Theme/screen';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';

/**
 * Wider than the item of a section, so that a button made in the application can bring a picture
 * from the assets.
 */
type Shortcut = Omit<TemplateItem, 'image_url'> & { image_url?: ImageReference };

interface ShortcutProps extends Pick<PressableProps, 'aria-expanded'> {
  value: Shortcut;
  /** "card" or "card_no_image"; small and round otherwise. */
  type?: string;
  containerStyle?: ViewStyle;
  /** Of the picture, which has its own colours without one. */
  color?: ColorValue;
  /**
   * Without it the button is disabled, though it keeps its full opacity.
   */
  onPress?: (value: Shortcut) => void;
}

interface ShortcutStyle {
  container: ViewStyle;
  image: ViewStyle;
  title: TextStyle;
}

const chip: ShortcutStyle = {
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 20,
  },
  image: { width: 20, height: 20, marginRight: 5 },
  title: { flexShrink: 1, marginBottom: 0, fontSize: 14 },
};

const card: ShortcutStyle = {
  container: { justifyContent: 'center', minWidth: 100, padding: 10, borderRadius: RADIUS },
  image: { width: 40, height: 40, alignSelf: 'center', marginBottom: 5 },
  title: { marginBottom: 0, fontSize: 14, textAlign: 'center' },
};

const getStyle = (_theme: StyleTheme, _media: MediaQuery, _window: Size, { type }: ShortcutProps): ShortcutStyle => {
  // Any unknown type falls back to the chip as well, not just a missing one.
  const look = type === 'card' || type === 'card_no_image' ? card : chip;
  const { scheme, colors } = getColorScheme().value;
  // The page is of the same colour, and on a dark one shadows are not seen.
  const backgroundColor = scheme === 'dark' ? 'rgba(255, 255, 255, 0.12)' : colors.background;
  // Grows with the font of the device but never shrinks below 160: a font scale of 1.5 gives 240,
  // one of 0.85 still gives 160.
  const maxWidth = 160 * Math.max(PixelRatio.getFontScale(), 1);
  // Makes new objects, since `chip` and `card` are shared by all shortcuts and must not take on
  // the colours of one scheme.
  return { ...look, container: { ...look.container, ...Shadow.level(1), maxWidth, backgroundColor } };
};

/**
 * `undefined` is listed because a section may name no type, and its chips have pictures. A type
 * that is not listed, such as "card_no_image", shows its title alone.
 */
const WITH_IMAGE: Array<string | undefined> = [undefined, 'chips', 'card'];

/** A small button to one of the studio's places. */
export const ShortcutView = appView(
  AppConfiguration.ComponentNames.shortcut,
  getStyle,
)((props: ShortcutProps & BoundProps<typeof getStyle>) => {
  // An empty `image_url` counts as a missing one: the home logo from the assets then takes its
  // place.
  const { value, type, containerStyle, color, onPress, style, assets } = props;
  return (
    <SimpleButtonView
      aria-expanded={props['aria-expanded']}
      hitSlop={7}
      disabled={!onPress}
      disabledOpacity={1}
      onPress={() => onPress?.(value)}
      containerStyle={[style.container, containerStyle]}
    >
      {WITH_IMAGE.includes(type) && (
        <AnimatedImageView
          image={value.image_url || assets.images?.home_logo_url}
          color={color}
          resizeMode="contain"
          containerStyle={style.image}
        />
      )}
      <ThemedText numberOfLines={1} textStyle={style.title}>
        {value.title}
      </ThemedText>
    </SimpleButtonView>
  );
});
