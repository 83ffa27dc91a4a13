import type { MouseEvent } from 'react';
import type { ViewProps } from 'react-native';

const onMouseDown = (event: MouseEvent) => {
  if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
};

/** Properties of a view around a text field: whatever else is pressed in it, the field keeps the focus. */
export const keepFocus = { onMouseDown } as unknown as ViewProps;
