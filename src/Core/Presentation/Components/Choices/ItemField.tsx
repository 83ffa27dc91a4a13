import { type ComponentProps, useLayoutEffect, useRef } from 'react';
import type { TextStyle } from 'react-native';
import type { FieldValue } from '../Fields/fieldRules';
import { InputView } from '../Fields/InputView';
import { ThemedText } from '../Texts/AnimatedTextView';
import type { ItemProps } from './types';

type FieldProps = Pick<
  ComponentProps<typeof InputView>,
  'keyboardType' | 'containerStyle' | 'validateOnBlur' | 'verify'
>;

interface ItemFieldProps extends FieldProps {
  item: ItemProps;
  /** What tests find it by. */
  name: string | undefined;
  /** Of prefix and suffix. */
  affixStyle: TextStyle;
}

/** A text field for the value of an item. */
export function ItemField({ item, name = '', affixStyle, ...field }: ItemFieldProps) {
  const { id, title, disabled, onChange } = item;
  const { label, placeholder, prefix, suffix } = item.customize ?? {};
  const value = (item.value ?? '') as FieldValue;
  const known = useRef(value);
  useLayoutEffect(() => {
    known.current = value;
  });
  const affix = (text: string | undefined) =>
    text
      ? () => (
          <ThemedText allowFontScaling={false} textStyle={affixStyle}>
            {text}
          </ThemedText>
        )
      : undefined;
  return (
    <InputView
      {...field}
      aria-label={item['aria-label'] || label || placeholder || title}
      testID={`choice-item-${name}`}
      label={label}
      placeholder={placeholder}
      before={affix(prefix)}
      after={affix(suffix)}
      disabled={disabled}
      value={value}
      onChangeText={(text) => {
        // The field also tells of a value that it has just been given. To the caller that would be an answer.
        if (known.current === value) onChange?.(id, text);
      }}
    />
  );
}
