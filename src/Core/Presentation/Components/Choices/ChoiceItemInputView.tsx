import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { kitView } from '../Kit/kitView';
import { getTestID } from './getTestID';
import { ItemField } from './ItemField';
import type { ItemProps } from './types';

const layout = { input: { minWidth: 240, minHeight: 48 }, inputText: { fontSize: 16, lineHeight: 18 } };

/** An item of the type "input". */
export const ChoiceItemInputView = kitView(
  Configuration.ComponentNames.choiceItemInput,
  layout,
)(({ style, ...item }: ItemProps & BoundProps<typeof layout>) => (
  <ItemField
    item={item}
    name={getTestID(item)}
    keyboardType={item.customize?.keyboardType}
    containerStyle={style.input}
    affixStyle={style.inputText}
  />
));
