import { StyleSheet } from 'react-native';
import { getWindowSize } from '#/Core/Frame/Theme/screen';
import { createSectionView } from '#/Core/Presentation/Components/Scrolling/createSectionView';
import { countFitting, getArrowPosition, mergeItemStyle } from './itemStyles';
import { ListItemView } from './ListItemView';
import type { ListProps } from './types';

const ItemsView = createSectionView(ListItemView);

/** Items side by side, which scroll sideways. */
export function ListStrip({ value, onPress, containerStyle, style, interactions, ...props }: ListProps) {
  const { title, items, item_style: itemStyle, datetime_formatting } = value?.content ?? {};
  const defaultDatetimeFormatting = datetime_formatting ?? props.defaultDatetimeFormatting;
  const look = mergeItemStyle(ListItemView.getStyle(), itemStyle);
  return (
    <ItemsView
      values={items ?? []}
      title={title}
      interactions={interactions}
      itemProps={{ itemStyle, defaultDatetimeFormatting }}
      onPress={onPress}
      listOptions={{
        contentContainerStyle: styles.items,
        initialNumToRender: countFitting(look, getWindowSize().value.window.width),
        // The others come in small steps, between which the page moves on.
        maxToRenderPerBatch: 3,
      }}
      btnTopPosition={getArrowPosition(look, style.item)}
      containerStyle={{ ...style.container, ...containerStyle }}
      contentStyle={style.content}
      titleStyle={style.title}
      itemStyle={style.item}
    />
  );
}

// The first item begins where the title does.
const styles = StyleSheet.create({ items: { paddingHorizontal: 5 } });
