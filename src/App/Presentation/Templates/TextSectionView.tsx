/*
 * Draws a section's title above its text. The style object gives the defaults and their type, so
 * the render function reads the bound style under the same three keys.
 */
import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { H2View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { TemplateSectionProps } from '../types';

const style = {
  container: { paddingHorizontal: 10, paddingBottom: 10 } as ViewStyle,
  title: { marginTop: 10, marginBottom: 10, fontSize: 22, textAlign: 'center' } as TextStyle,
  text: { fontSize: 16, lineHeight: 24 } as TextStyle,
};

export const TextSectionView = appView(
  AppConfiguration.ComponentNames.textSection,
  style,
)((props: TemplateSectionProps & BoundProps<typeof style>) => {
  // A section without a value or content still draws: both names are then undefined, and the
  // heading and the text stay without words.
  const { title, text } = props.value?.content ?? {};
  return (
    <View style={props.style.container}>
      <H2View textStyle={props.style.title}>{title}</H2View>
      <ThemedText textStyle={props.style.text}>{text}</ThemedText>
    </View>
  );
});
