import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle, type ScrollViewInstance } from 'react-native';
import { areSame } from '#/Core/Frame/Binding/properties';
import { type SearchItemProps, SearchItemView } from './SearchItemView';

export interface Items {
  /** Text of an item. */
  getItem: (item: any) => string;
  getKey: (item: any, index: number) => string | number;
}

interface ItemListProps extends Items {
  items: readonly unknown[];
  onPress: (item: any) => void;
  /** Drawn when there are no items. */
  emptyText?: string | false;
  /** Of the item to be seen at the top; the list's beginning when it is -1. */
  position: number;
  getRowProps: (item: unknown, index: number) => Partial<SearchItemProps>;
  style?: StyleProp<ViewStyle>;
}

/** Items to pick from, in a list that scrolls inside of others. Its children stand below them. */
export function ItemList(props: PropsWithChildren<ItemListProps>) {
  const { getItem, getKey, onPress, emptyText, position, getRowProps, style, children } = props;
  const list = useRef<ScrollViewInstance>(null);
  // Callers may make the same list anew with each drawing: it must not jump then.
  const [items, setItems] = useState(props.items);
  if (!areSame({ items }, { items: props.items })) setItems(props.items);
  /** Of all rows, whose texts may be large. */
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const row = items.length && height / items.length;
    list.current?.scrollTo({ y: Math.max(position, 0) * row, animated: false });
  }, [height, position, items]);

  return (
    // The browser's Tab key would stop at a list that scrolls.
    <ScrollView ref={list} tabIndex={-1} nestedScrollEnabled keyboardShouldPersistTaps="handled" style={style}>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {items.map((item, index) => (
          <SearchItemView
            key={getKey(item, index)}
            value={item}
            getItem={getItem}
            onPress={onPress}
            {...getRowProps(item, index)}
          />
        ))}
      </View>
      {items.length === 0 && emptyText ? <SearchItemView getItem={() => emptyText} /> : null}
      {children}
    </ScrollView>
  );
}
