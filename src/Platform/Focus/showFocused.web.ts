import type { FocusEvent } from 'react';
import type { ViewProps } from 'react-native';

const onFocus = ({ target, currentTarget }: FocusEvent<HTMLElement>) => {
  // A mouse has pressed what can be seen, and must not find it moved.
  if (!target.matches(':focus-visible')) return;
  currentTarget.style.scrollMargin = '10px';
  currentTarget.scrollIntoView({ block: 'nearest', inline: 'nearest' });
};

/** Properties of an item in a list: with the keyboard's focus it is seen whole. The browser is content with an edge. */
export const showFocused = { onFocus } as unknown as ViewProps;
