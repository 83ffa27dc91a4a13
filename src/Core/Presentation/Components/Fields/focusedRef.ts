import type { TextInputProps } from 'react-native';

/** What scroll views read of the focused field when they make room for the keyboard. */
export interface FocusedField {
  props: Pick<TextInputProps, 'testID' | 'keyboardType' | 'placeholder' | 'textContentType'> & { label?: string };
}

/** The text field that has the focus; `current` is absent while none has it. Written by the text fields alone. */
export const focusedRef: { current?: FocusedField } = {};
