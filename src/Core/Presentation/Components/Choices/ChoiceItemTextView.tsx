import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { kitView } from '../Kit/kitView';
import { ItemField } from './ItemField';
import type { ItemProps } from './types';

const layout = { inputText: { fontSize: 16, lineHeight: 18 } };

/** An item of the type "text". It may ask for a number that is not too small. */
export const ChoiceItemTextView = kitView(
  Configuration.ComponentNames.choiceItemText,
  layout,
)(({ style, ...item }: ItemProps & BoundProps<typeof layout>) => {
  const { testID, min_value: least } = item;
  const { label, placeholder, validation_error_message: message } = item.customize ?? {};
  const verify = (text: string) => {
    // An empty field is no number: whether it may stay empty is not for the field to say.
    const isTooSmall = typeof least === 'number' && text.trim() !== '' && Number(text) < least;
    return isTooSmall ? message || `Minimum value is ${least}` : undefined;
  };
  return (
    <ItemField
      item={item}
      name={testID || label || placeholder}
      affixStyle={style.inputText}
      validateOnBlur
      verify={verify}
    />
  );
});
