import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { DatetimeFormatting, TemplateItem, TemplateTextLine } from '#/App/Data/types';
import { parseString, removeHTML } from '#/Core/Frame/Helpers/serverTexts';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import type { TemplateItemStyle } from './types';

interface ItemLinesProps {
  item: TemplateItem;
  lines: readonly TemplateTextLine[] | undefined;
  style: TemplateItemStyle;
  /** Of the box around the lines. */
  boxStyle: ViewStyle | undefined;
  defaultDatetimeFormatting?: DatetimeFormatting | null;
}

/** Texts of an item, one below the other. Draw it within a bound view. */
export function ItemLines({ item, lines, style, boxStyle, defaultDatetimeFormatting }: ItemLinesProps) {
  if (!lines?.length) return null;
  const options = { datetime_formatting: item.datetime_formatting ?? defaultDatetimeFormatting };
  return (
    <View style={boxStyle}>
      {lines.map(({ text, placeholders, style_class = '', number_of_lines }, place) => (
        <ThemedText
          // Lines have nothing else to be known by.
          // eslint-disable-next-line react/no-array-index-key
          key={place}
          numberOfLines={number_of_lines}
          textStyle={place < lines.length - 1 ? style[style_class] : [style[style_class], styles.last]}
        >
          {removeHTML(parseString(text, placeholders ?? item.placeholders, options))}
        </ThemedText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ last: { marginBottom: 0 } });
