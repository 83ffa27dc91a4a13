import { StyleSheet, View } from 'react-native';
import type { BookingTransaction } from '#/Book/types';
import { H4View, ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { CardStyle } from './cardStyle';

interface Props {
  price?: BookingTransaction['price'];
  /** Keeps the place of the rows, and tells no amount. */
  isOutdated?: boolean;
  style: CardStyle;
}

/** What it costs, in the server's words: nothing is counted here. */
export function PriceView({ price, isOutdated, style }: Props) {
  const { price_breakdown: rows = [], note } = price ?? {};
  return (
    <View style={style.footer}>
      {rows.map(({ type, name, value, description }, index) => {
        const isTotal = type === 'total';
        const Line = isTotal ? H4View : ParagraphView;
        const isHidden = isOutdated && !isTotal;
        return (
          // eslint-disable-next-line react/no-array-index-key -- two rows may be equal
          <View key={index} aria-hidden={isHidden} style={[style.breakdown, isHidden && styles.hidden]}>
            <View style={style.row}>
              <Line role="none" textStyle={style.item_text}>
                {name}
              </Line>
              <Line role="none" textStyle={style.item_price}>
                {isOutdated && isTotal ? '…' : value}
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

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
