import { View, type TextStyle, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Choice, ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { Size } from '#/Core/Frame/Theme/screen';
import { LINE } from '#/Core/Frame/Theme/shapes';
import { kitView } from '../Kit/kitView';
import { useSteadyCallback } from '../Kit/useSteadyCallback';
import { ThemedText } from '../Texts/AnimatedTextView';
import { ChoiceItemView } from './ChoiceItemView';
import { ItemGroup } from './ItemGroup';
import { withItem } from './withItem';

interface ChoiceProps {
  value: Choice;
  /** Two columns in wide windows, where the group is wide enough for them, and no lines between the items. */
  inline?: boolean;
  /**
   * Gets the group with the change in its place, then the id and the value of its item that has changed. That is the
   * value it had before when the change is one of the items below it.
   */
  onChange?(this: void, choice: Choice, id: ChoiceItem['id'], value: unknown): void;
}

const getStyle = (_theme: StyleTheme, media: MediaQuery, _window: Size, { inline }: ChoiceProps) => {
  const isWide = inline && media.md({}) !== null;
  return {
    header: { gap: 5, marginBottom: 15 } as ViewStyle,
    title: { fontSize: 16, lineHeight: 20, fontWeight: 'bold' } as TextStyle,
    description: { fontSize: 15, lineHeight: 20 } as TextStyle,
    list: (isWide ? { flexDirection: 'row', flexWrap: 'wrap', columnGap: 30 } : {}) as ViewStyle,
    item: (inline
      ? { paddingBottom: 15 }
      : { paddingBottom: 7.5, marginBottom: 7.5, borderBottomWidth: 1, borderBottomColor: LINE }) as ViewStyle,
    lastItem: { paddingBottom: 0, marginBottom: 0, borderBottomWidth: 0 } as ViewStyle,
    // Three never fit into a row, and two only with room for a longer word beside each switch.
    column: (isWide ? { flexGrow: 1, flexBasis: '40%', minWidth: 170 } : {}) as ViewStyle,
  };
};

/** A titled group of items. */
export const ChoiceView = kitView(
  Configuration.ComponentNames.choice,
  getStyle,
)(({ value: choice, style, onChange }: ChoiceProps & BoundProps<typeof getStyle>) => {
  const { title, description } = choice;
  const items = choice.choice_items ?? [];
  const change = useSteadyCallback((changed: ChoiceItem) =>
    onChange?.(withItem(choice, changed), changed.id, changed.value),
  );
  return (
    <ItemGroup items={items} title={title}>
      {title || description ? (
        <View style={style.header}>
          {title ? <ThemedText textStyle={style.title}>{title}</ThemedText> : null}
          {description ? <ThemedText textStyle={style.description}>{description}</ThemedText> : null}
        </View>
      ) : null}
      <View style={style.list}>
        {items.map((item, index) => (
          <View key={item.id} style={[style.item, style.column, index === items.length - 1 && style.lastItem]}>
            <ChoiceItemView value={item} onItemChange={change} />
          </View>
        ))}
        {/* The last of an odd number keeps to its column. */}
        {items.length % 2 ? <View style={style.column} /> : null}
      </View>
    </ItemGroup>
  );
});
