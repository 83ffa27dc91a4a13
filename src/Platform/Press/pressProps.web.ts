import type { KeyboardEvent } from 'react';
import type { TextProps } from 'react-native';

/** Properties that make a text a button, beside its `onPress`. The browser knows no key for a text. */
export const pressProps = (onPress: TextProps['onPress']): TextProps => {
  const onKeyDown = (event: KeyboardEvent) => {
    if ((event.key !== 'Enter' && event.key !== ' ') || event.target !== event.currentTarget) return;
    event.preventDefault();
    onPress?.(event as never);
  };
  return { role: 'button', onKeyDown } as TextProps;
};
