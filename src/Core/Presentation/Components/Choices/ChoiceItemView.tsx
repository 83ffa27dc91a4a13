import { type ComponentType, type ReactNode, useEffect } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { kitView } from '../Kit/kitView';
import { useSteadyCallback } from '../Kit/useSteadyCallback';
import { FadeView } from '../Motion/FadeView';
import { ChoiceItemCheckboxView } from './ChoiceItemCheckboxView';
import { ChoiceItemInputView } from './ChoiceItemInputView';
import { ChoiceItemSelectView } from './ChoiceItemSelectView';
import { ChoiceItemStepperView } from './ChoiceItemStepperView';
import { ChoiceItemSwitchView } from './ChoiceItemSwitchView';
import { ChoiceItemTextView } from './ChoiceItemTextView';
import { ItemGroup } from './ItemGroup';
import type { ChoiceItemProps, ItemProps } from './types';
import { withItem } from './withItem';

const views = new Map<string, ComponentType<ItemProps>>([
  ['checkbox', ChoiceItemCheckboxView],
  ['check', ChoiceItemSwitchView],
  ['select', ChoiceItemSelectView],
  ['radio', ChoiceItemSelectView],
  ['input', ChoiceItemInputView],
  ['text', ChoiceItemTextView],
  ['stepper', ChoiceItemStepperView],
]);

const layout = { list: { marginTop: 10, gap: 15 } as ViewStyle };

/** An item as its type is drawn, and below it, while it has a value, the items that belong to it. */
export const ChoiceItemView = kitView(
  Configuration.ComponentNames.choiceItem,
  layout,
)((props: ChoiceItemProps & BoundProps<typeof layout>): ReactNode => {
  const { value: item, light, style, onChange, onItemChange } = props;
  const changeNested = useSteadyCallback((changed: ChoiceItem) => onItemChange?.(withItem(item, changed)));
  const ItemView = views.get(item.type);
  if (!ItemView) return <Unknown item={item} />;
  return (
    <View>
      <ItemView
        {...item}
        light={light}
        testID={props.testID}
        aria-label={props['aria-label']}
        onChange={(id, value) => {
          onChange?.(id, value);
          onItemChange?.({ ...item, value });
        }}
      >
        {props.children}
      </ItemView>
      {item.choice_items?.length ? (
        <FadeView visible={Boolean(item.value)} appear={false} duration={200}>
          <ItemGroup items={item.choice_items} title={item.title || props['aria-label']} style={style.list}>
            {item.choice_items.map((nested) => (
              <ChoiceItemView key={nested.id} value={nested} light={light} onItemChange={changeNested} />
            ))}
          </ItemGroup>
        </FadeView>
      ) : null}
    </View>
  );
});

/** A server may be ahead of the application. */
function Unknown({ item }: { item: ChoiceItem }) {
  useEffect(() => console.warn(`Their is no component for choice item ${JSON.stringify(item)}`), [item]);
  return null;
}
