import { useEffect, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type GestureResponderEvent, type TextStyle, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { PressArea } from '#/Platform/Press/PressArea';
import { AnimatedImageView } from '../Images/AnimatedImageView';
import { Ground } from '../Kit/Ground';
import { kitView } from '../Kit/kitView';
import { useAnimation } from '../Motion/useAnimation';
import { ThemedText } from '../Texts/AnimatedTextView';

export interface ChipsProps {
  title?: string;
  /** A picture's address. */
  image?: string;
  /** Draws the picture in place of `image`. */
  icon?: () => ReactNode;
  onPress?: (event: GestureResponderEvent) => void;
  /** Without it there is no delete button. */
  onDelete?: (event: GestureResponderEvent) => void;
  containerStyle?: ViewStyle;
  imageContainerStyle?: ViewStyle;
  textStyle?: TextStyle;
  /** The name of a chip that has no title. */
  'aria-label'?: string;
}

const getStyle = (_theme: StyleTheme, _media: MediaQuery, _window: Size, props: ChipsProps) => ({
  container: {
    minHeight: 32,
    padding: 4,
    borderRadius: 16,
    backgroundColor: '#F0F3F7',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    ...props.containerStyle,
  } as ViewStyle,
  image: { width: 24, height: 24, overflow: 'hidden', borderRadius: 12, ...props.imageContainerStyle } as ViewStyle,
  textContainer: { flexShrink: 1, marginHorizontal: 8, justifyContent: 'center' } as const,
  text: { fontSize: 14, lineHeight: 24, ...props.textStyle } as TextStyle,
  btn: {
    width: 16,
    height: 16,
    borderRadius: RADIUS,
    backgroundColor: '#A3B3C6',
    alignItems: 'center',
    justifyContent: 'center',
  } as const,
  btnText: { color: '#F0F3F7', fontSize: 12, lineHeight: 16 },
});

/** A small tag: a round picture, a title and a button to take it away. */
export const ChipsView = kitView(
  Configuration.ComponentNames.chips,
  getStyle,
)((props: ChipsProps & BoundProps<typeof getStyle>) => {
  const { title, image, icon, onPress, onDelete, style } = props;
  const label = props['aria-label'] ?? title;
  return (
    <Ground style={style.container}>
      {onPress && (
        // Behind the content, to cover the whole chip. Around it it had to grow, and phones then draw each chip as wide as
        // the line that it stands in.
        <PressArea
          role="button"
          aria-label={label}
          testID={`button-${title}`}
          hitSlop={6}
          onPress={onPress}
          style={[StyleSheet.absoluteFill, { borderRadius: style.container.borderRadius }]}
        />
      )}
      <View aria-hidden={Boolean(onPress)} style={[styles.content, onPress && styles.untouchable]}>
        {image || icon ? <Picture image={image} icon={icon} style={style.image} /> : null}
        {title ? (
          <View style={style.textContainer}>
            <ThemedText textStyle={style.text}>{title}</ThemedText>
          </View>
        ) : null}
      </View>
      {onDelete && (
        <PressArea
          role="button"
          aria-label={label ? `Delete ${label}` : 'Delete'}
          hitSlop={14}
          onPress={onDelete}
          style={style.btn}
        >
          <ThemedText allowFontScaling={false} textStyle={style.btnText}>
            x
          </ThemedText>
        </PressArea>
      )}
    </Ground>
  );
});

/** Fades in as soon as there is something to see, and stays. */
function Picture({ image, icon, style }: Pick<ChipsProps, 'image' | 'icon'> & { style: ViewStyle }) {
  const [opacity, fade] = useAnimation({ duration: 200, nativeDriver: false });
  useEffect(() => {
    if (icon) void fade(1);
  }, [icon, fade]);
  return (
    <Animated.View aria-hidden style={[style, { opacity }]}>
      {icon ? (
        icon()
      ) : (
        <AnimatedImageView
          removeSkeleton
          image={image}
          resizeMode="cover"
          containerStyle={styles.picture}
          onLoad={() => void fade(1)}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  content: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  untouchable: { pointerEvents: 'none' },
  picture: { width: '100%', height: '100%' },
});
