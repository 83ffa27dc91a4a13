import type { ViewInstance } from 'react-native';
import { getPlace, giveFocusBack } from './coverBelow.web';

/** Keeps the Tab key from what is drawn and not shown. The focus goes on beside it, unless the caller leads it elsewhere. */
export function setInert(view: ViewInstance, isInert: boolean): void {
  const element = view as unknown as HTMLElement;
  const focused = document.activeElement;
  element.inert = isInert;
  if (isInert && element.contains(focused)) giveFocusBack(getPlace(focused));
}
