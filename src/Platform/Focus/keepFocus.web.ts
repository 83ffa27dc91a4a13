import type { MouseEvent } from 'react';
import type { BlurEvent, ViewProps } from 'react-native';

const onMouseDown = (event: MouseEvent) => {
  if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
};

/** Properties of a view around a text field: whatever else is pressed in it, the field keeps the focus. */
export const keepFocus = { onMouseDown, dataSet: { keepsFocus: true } } as unknown as ViewProps;

/** Whether a key has led to something else in the same view. */
export const isFocusKept = ({ nativeEvent }: BlurEvent): boolean => {
  const { target, relatedTarget } = nativeEvent as unknown as FocusEvent;
  const view = (target as Element).closest('[data-keeps-focus]');
  return Boolean(view?.contains(relatedTarget as Element | null));
};
