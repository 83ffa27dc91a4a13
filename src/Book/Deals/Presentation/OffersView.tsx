import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnimatedTextView } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import type { DealItem } from '../types';
import { DealCardView } from './DealCardView';
import { getColumnCount, toRows } from './layOut';
import { LoadMoreView } from './LoadMoreView';

export interface OffersProps {
  offers: readonly DealItem[];
  /** Each has a line, also when it is empty, and none when it is absent. */
  title?: string;
  description?: string;
  loadText?: string;
  loadMoreOption?: boolean;
  /** For offers without a picture. */
  fallbackImage?: string;
  headerStyle?: ViewStyle;
  onSelected?: (item: DealItem) => void;
  onLoadMore: () => void;
}

/** One list of offers: as many side by side as there is room for. */
export function OffersView(props: OffersProps) {
  const { offers, title, description, loadText, loadMoreOption, fallbackImage, onSelected, onLoadMore } = props;
  /** None until the list has been measured. */
  const [columns, setColumns] = useState(0);
  const rows = useMemo(() => toRows(offers, columns), [offers, columns]);
  /** The list that the customer has asked for more of. A new one is the answer. */
  const [extended, setExtended] = useState<readonly DealItem[]>();
  const loadMore = () => {
    onLoadMore();
    setExtended(offers);
  };
  return (
    <FlatList
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
      // A hidden list measures nothing.
      onLayout={({ nativeEvent: { layout } }) => layout.width && setColumns(getColumnCount(layout.width))}
      data={rows}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item: row }) => (
        <View style={styles.row}>
          {row.map((offer) => (
            <View key={offer.id} style={[styles.cell, { width: `${100 / columns}%` }]}>
              <DealCardView config={offer} fallbackImage={fallbackImage} onPress={() => onSelected?.(offer)} />
            </View>
          ))}
        </View>
      )}
      ListHeaderComponent={
        <View style={[styles.header, props.headerStyle]}>
          {title !== undefined && (
            <AnimatedTextView role={title ? 'heading' : undefined} fontWeight="bold" textStyle={styles.title}>
              {title}
            </AnimatedTextView>
          )}
          {description !== undefined && (
            <AnimatedTextView textStyle={styles.description}>{description}</AnimatedTextView>
          )}
        </View>
      }
      ListFooterComponent={
        loadMoreOption ? <LoadMoreView loading={extended === offers} text={loadText} onPress={loadMore} /> : undefined
      }
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 10, paddingBottom: 20 },
  header: { paddingHorizontal: 10, paddingBottom: 10, gap: 8 },
  title: { minHeight: 20, fontSize: 15, lineHeight: 20, textTransform: 'uppercase' },
  description: { minHeight: 24, fontSize: 15, lineHeight: 24 },
  row: { flexDirection: 'row' },
  cell: { padding: 10 },
});
