import type { View } from 'react-native';

/** Keeps the Tab key from what is drawn and not shown. */
export function setInert(view: View, isInert: boolean): void {
  (view as unknown as HTMLElement).inert = isInert;
}
