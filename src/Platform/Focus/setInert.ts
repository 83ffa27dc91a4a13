import { TextInput, type ViewInstance } from 'react-native';

/** Lets the focus out of what is no longer shown: the keyboard would stay, and write into a field that nobody sees. */
export function setInert(view: ViewInstance, isInert: boolean): void {
  const field = isInert && TextInput.State.currentlyFocusedInput();
  if (field && view.contains(field)) field.blur();
}
