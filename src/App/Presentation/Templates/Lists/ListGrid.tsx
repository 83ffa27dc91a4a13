/*
 * Draws a titled list with optional buttons and puts its items on screen in portions.
 * `useDrawnCount` says how many to draw and supplies a ref for a marker below them; the items up
 * to that count become memoized cells. A missing `value` gives an empty list.
 */
import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleRecord } from '#/Core/Frame/Contracts/configuration';
import { PressableButtonView } from '#/Core/Presentation/Components/Buttons/PressableButtonView';
import { H4View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { useDrawnCount } from '../useDrawnCount';
import { ListItemView } from './ListItemView';
import type { ListProps } from './types';

/** What fills a phone's window. */
const FIRST = 6;

/** Items one below the other, in wide windows two in a row. */
export function ListGrid({
  value,
  onPress,
  containerStyle,
  defaultDatetimeFormatting,
  style,
  interactions,
}: ListProps) {
  const { title, item_style: itemStyle } = value?.content ?? {};
  const items = value?.content?.items ?? [];
  const { drawn, end } = useDrawnCount(items.length, FIRST);
  // Spread into each cell instead of passed as one object: this object is new on every drawing and
  // would defeat `memo`. The functions and styles in it must keep their identity for cells to be
  // skipped.
  const given = { itemStyle, onPress, defaultDatetimeFormatting };
  return (
    <View style={[style.container, containerStyle]}>
      <View style={style.header}>
        {title ? (
          <H4View aria-level={2} textStyle={style.title}>
            {title}
          </H4View>
        ) : null}
        {interactions && (
          <View style={style.interactions}>
            {interactions.map((interaction) => (
              <PressableButtonView key={interaction.action} {...interaction} />
            ))}
          </View>
        )}
      </View>
      <View style={style.content}>
        {items.slice(0, drawn).map((item) => (
          <Cell key={item.id} {...given} value={item} boxStyle={style.item} />
        ))}
      </View>
      {end && <View ref={end} />}
    </View>
  );
}

/** The cell's margins count in its share of the row, or two halves would not stand side by side. */
const Cell = memo(function Cell({
  boxStyle: { width, ...box },
  ...item
}: ComponentProps<typeof ListItemView> & { boxStyle: StyleRecord }) {
  return (
    <View style={{ width }}>
      <View style={[styles.box, box]}>
        <ListItemView {...item} />
      </View>
    </View>
  );
});

/**
 * Lets the inner box fill the height of its cell, so that a short item ends level with a taller
 * neighbour when the row stretches both.
 */
const styles = StyleSheet.create({ box: { flexGrow: 1 } });
