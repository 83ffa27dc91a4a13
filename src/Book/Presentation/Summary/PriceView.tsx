import { View } from 'react-native';
import type { BookingTransaction } from '#/Book/types';
import { H4View, ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { CardStyle } from './cardStyle';

interface Props {
  price?: BookingTransaction['price'];
  style: CardStyle;
}

/** What it costs, in the server's words: nothing is counted here. */
export function PriceView({ price, style }: Props) {
  const { price_breakdown: rows = [], note } = price ?? {};
  return (
    <View style={style.footer}>
      {rows.map(({ type, name, value, description }, index) => {
        const Line = type === 'total' ? H4View : ParagraphView;
        return (
          // eslint-disable-next-line react/no-array-index-key -- two rows may be equal
          <View key={index}>
            <View style={style.row}>
              <Line role="none" textStyle={style.item_text}>
                {name}
              </Line>
              <Line role="none" textStyle={style.item_price}>
                {value}
              </Line>
            </View>
            {description ? <SmallView>{description}</SmallView> : null}
          </View>
        );
      })}
      {note ? <SmallView textStyle={style.note}>{note}</SmallView> : null}
    </View>
  );
}
