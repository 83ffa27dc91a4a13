import { View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { IconComponent } from '../Images/IconComponent';
import { kitView } from '../Kit/kitView';
import { ThemedText } from './AnimatedTextView';
import type { TextProps } from './TextBase';

interface TextRowProps {
  /** A glyph of the icon font. */
  icon?: string;
  iconColor?: ColorValue;
  iconSize?: number;
  value?: string;
  textStyle?: TextProps['textStyle'];
  containerStyle?: StyleProp<ViewStyle>;
}

const style = {
  // Grows without `flex: 1`, which would leave it no height in a column that is as high as its content.
  container: { flexDirection: 'row', alignItems: 'center', gap: 11, flexGrow: 1, flexShrink: 1 },
  textContainer: { flexShrink: 1 },
  text: { fontSize: 15, lineHeight: 20 },
} as const;

/** A line of text behind a glyph that tells what it is about. */
export const TextRowView = kitView(
  Configuration.ComponentNames.textRow,
  style,
)((props: TextRowProps & BoundProps<typeof style>) => (
  <View style={[props.style.container, props.containerStyle]}>
    {props.icon ? <IconComponent name={props.icon} size={props.iconSize} color={props.iconColor} /> : null}
    <View style={props.style.textContainer}>
      <ThemedText textStyle={[props.style.text, props.textStyle]}>{props.value}</ThemedText>
    </View>
  </View>
));
