import type { ViewInstance } from 'react-native';

/** Whether the keyboard has its focus in a view. A mouse leaves the focus where it has pressed, which does not count. */
export async function isSteppedThrough(view: ViewInstance | null): Promise<boolean> {
  const { activeElement } = document;
  return !!(view as unknown as HTMLElement | null)?.contains(activeElement) && activeElement!.matches(':focus-visible');
}
