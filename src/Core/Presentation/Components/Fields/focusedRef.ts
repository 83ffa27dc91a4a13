import type { TextInputProps } from 'react-native';

/** Tells which text field has the focus, for whoever makes room for the keyboard. */
export interface FocusedField {
  props: Pick<TextInputProps, 'testID' | 'keyboardType' | 'placeholder' | 'textContentType'> & { label?: string };
}

/** The text field that has the focus; `current` is absent while none has it. Written by the text fields alone. */
export const focusedRef: { current?: FocusedField } = {};
