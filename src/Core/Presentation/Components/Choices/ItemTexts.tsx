import { View, type TextStyle } from 'react-native';
import { ThemedText } from '../Texts/AnimatedTextView';
import { HTMLView } from '../Texts/Html/HTMLView';
import { objectToStyle } from '../Texts/Html/inlineStyle';
import { isHTML } from '../Texts/Html/parseHtml';
import type { RowStyle } from './rowStyles';
import type { ItemProps } from './types';

interface ItemTextsProps {
  item: ItemProps;
  style: Omit<RowStyle, 'container'>;
}

/** What stands beside a control: the item's texts, as far as there are any, or what the caller draws in their place. */
export function ItemTexts({ item, style }: ItemTextsProps) {
  const { title, description, light, children } = item;
  const price = style.caption && item.display_price;
  if (!children && !title && !description && !price) return null;
  const draw = (text: string | undefined, textStyle: TextStyle | undefined) =>
    text ? (
      <ThemedText light={light} textStyle={textStyle}>
        {text}
      </ThemedText>
    ) : null;
  return (
    <View style={style.end}>
      {children ?? (
        <>
          {draw(title, style.title)}
          {isHTML(description) ? (
            <Markup item={item} style={style.description} />
          ) : (
            draw(description, style.description)
          )}
          {draw(price, style.caption)}
        </>
      )}
    </View>
  );
}

function Markup({ item: { description, light }, style }: { item: ItemProps; style: TextStyle }) {
  const look = objectToStyle(light ? { ...style, color: '#fff' } : style);
  return <HTMLView value={`<small style="${look}">${description}</small>`} />;
}
