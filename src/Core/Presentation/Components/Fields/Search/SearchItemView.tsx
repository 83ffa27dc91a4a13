/*
 * Draws one row of a list to pick from, as a button when it has something to do on a press and as
 * plain text otherwise. Mouse and arrow keys drive one shared motion from 0 to 1, and both the
 * ground and the text take their colours from it, so they change together.
 */
import { useMemo } from 'react';
import { type PressableProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { withAlpha } from '#/Core/Presentation/Components/Buttons/Base/shades';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { ownPropsWithout } from '#/Core/Presentation/Components/Kit/ownProps';
import { useHover } from '#/Core/Presentation/Components/Kit/useHover';
import { AnimatedPressable } from '#/Core/Presentation/Components/Motion/AnimatedPressable';
import { blend, useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';

/**
 * The row makes these four itself or does without them: its press handler, for one, gets the value
 * and not the event.
 */
type Handed = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'disabled'>;

export interface SearchItemProps extends Handed {
  value?: any;
  getItem: (value: any) => string;
  /** Without it the row only tells something. */
  onPress?: (value: any) => void;
  /** Drawn as under a mouse: the arrow keys have come to it. */
  isReached?: boolean;
}

const getStyle = ({ colors }: StyleTheme) => ({
  container: { padding: 15 } as ViewStyle,
  text: { fontSize: 16, lineHeight: 24 } as TextStyle,
  blur: { backgroundColor: '#fff' } as ViewStyle,
  hover: { backgroundColor: colors?.secondary_color ? withAlpha(colors.secondary_color, 0.4) : '#F1F4F9' } as ViewStyle,
  // Of the text; themes know them by this name.
  blurText: { backgroundColor: '#394E66' } as ViewStyle,
  hoverText: { backgroundColor: colors?.secondary_color || '#1155CC' } as ViewStyle,
});

/**
 * These mean nothing to a pressable. What remains is spread after the role, which a caller may
 * thus replace, but before the hover handlers, the style and the press, which win over a caller's.
 */
const handedOn = ownPropsWithout('value', 'getItem', 'isReached');

/** A row of something to pick from. */
export const SearchItemView = kitView(
  Configuration.ComponentNames.searchItem,
  getStyle,
)((props: SearchItemProps & BoundProps<typeof getStyle>) => {
  const { value, getItem, onPress, isReached, style } = props;
  // Made anew only for another value or another function, so an item that is changed in place
  // keeps its old text.
  const text = useMemo(() => getItem(value), [getItem, value]);
  const [isHovered, hover] = useHover();
  const marked = useMotionTo(isHovered || isReached ? 1 : 0);
  // Themes give the text's colours as backgrounds too, so the same blend serves both the row and
  // its text.
  const between = (idle: ViewStyle, hovered: ViewStyle) => blend(marked, idle.backgroundColor, hovered.backgroundColor);

  const content = (
    <ThemedText textStyle={[style.text, { color: between(style.blurText, style.hoverText) }]}>{text}</ThemedText>
  );
  // The hooks above have to run before this return, as their order must not depend on the props.
  // Such a row gets no hover handlers and none of the handed props.
  if (!onPress) return <View style={[style.container, style.blur]}>{content}</View>;
  return (
    <AnimatedPressable
      role="button"
      {...handedOn(props)}
      {...hover}
      style={[style.container, { backgroundColor: between(style.blur, style.hover) }]}
      onPress={() => onPress(value)}
    >
      {content}
    </AnimatedPressable>
  );
});
