import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ChoiceItem } from '#/Book/types';
import { ItemGroup } from '#/Core/Presentation/Components/Choices/ItemGroup';
import { FadeView } from '#/Core/Presentation/Components/Motion/FadeView';
import { AddressView } from './AddressView';
import { type ChangeItem, changeWithin } from './changeItem';
import { CrossSellChoiceItemView } from './CrossSellChoiceItemView';
import { CardsGroupView, MediaGroupView, PictureGroupView, QuestionView } from './FormGroupViews';
import {
  AttachmentRowView,
  FieldRowView,
  OptionRowView,
  ServiceView,
  StepperRowView,
  TextAreaView,
  TimeslotView,
} from './FormRowViews';
import { MultiselectView } from './MultiselectView';
import { PickUnitRadioView } from './PickUnitRadioView';
import type { Form, FormItemProps } from './types';

type ItemView = ComponentType<FormItemProps>;

const AddOnView: ItemView = ({ item, change }) => (
  <CrossSellChoiceItemView value={item} onPress={(changed) => change(() => changed)} />
);

const UnitView: ItemView = ({ item, change }) => (
  <PickUnitRadioView value={item} onPress={(changed) => change(() => changed)} />
);

/** The question for the time has no words of its own. */
const BareGroupView: ItemView = ({ drawItems }) => drawItems();

const Nothing: ItemView = () => null;

/** The views of items by their type. All others are rows with the kit's control. */
const views = new Map<string, ItemView>([
  ['default', QuestionView],
  ['video', MediaGroupView],
  ['audio', MediaGroupView],
  ['image', PictureGroupView],
  ['cross_sell', CardsGroupView],
  ['pick_unit', CardsGroupView],
  ['text_field', TextAreaView],
  ['multiselect', MultiselectView],
  ['availability', BareGroupView],
  ['timeslot', TimeslotView],
  ['attachment', AttachmentRowView],
  ['address', AddressView],
  ['hours', StepperRowView],
  ['stepper', StepperRowView],
  ['search', ServiceView],
  ['input', FieldRowView],
  ['text', FieldRowView],
  // The tip and the sign-in have screens of their own.
  ['tip', Nothing],
  ['authorization', Nothing],
]);

/** On cards, where their group asks for it. */
const cards = new Map<string | undefined, ItemView>([
  ['pick_unit', UnitView],
  ['cross_sell', AddOnView],
]);

const findView = ({ type }: ChoiceItem, parent?: ChoiceItem): ItemView =>
  ((type === 'radio' || type === 'checkbox') && cards.get(parent?.type)) || views.get(type) || OptionRowView;

/** Lists with one of these show whatever their parent's answer is. */
const lasting = new Set(['availability', 'timeslot', 'cross_sell', 'pick_unit']);

interface Props {
  items?: readonly ChoiceItem[];
  /** What they belong to. */
  parent?: ChoiceItem;
  isShown?: boolean;
  style?: StyleProp<ViewStyle>;
  form: Form;
  change: ChangeItem;
}

/** One list of the tree, and all that its items hold. */
export function FormItemsView({ items = [], parent, isShown = true, style, form, change }: Props) {
  if (!items.length) return null;
  const drawn = items.map((item) => {
    if (!item.visible) return null;
    const ItemView = findView(item, parent);
    const drawItems: FormItemProps['drawItems'] = (itemsStyle, areShown) => (
      <FormItemsView
        items={item.choice_items}
        parent={item}
        isShown={areShown}
        style={itemsStyle}
        form={form}
        change={(id, make) => change(item.id, changeWithin(id, make))}
      />
    );
    return (
      <ItemView
        key={item.id}
        item={item}
        list={items}
        form={form}
        change={(make) => change(item.id, make)}
        drawItems={drawItems}
      />
    );
  });
  if (items.some(({ type }) => lasting.has(type))) return drawn;
  const list = (
    <FadeView visible={isShown} appear={false} duration={150} style={[form.style.container, style]}>
      {drawn}
    </FadeView>
  );
  return parent ? (
    <ItemGroup items={items} title={parent.title} aria-hidden={!isShown}>
      {list}
    </ItemGroup>
  ) : (
    list
  );
}
