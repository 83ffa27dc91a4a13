import type { View } from 'react-native';

/** How many overlays lie on an element. */
const covers = new WeakMap<HTMLElement, number>();

function change(element: HTMLElement, by: 1 | -1): void {
  const count = (covers.get(element) ?? 0) + by;
  covers.set(element, count);
  element.inert = count > 0;
}

/** The result ends it, and the user types on where they were. */
function cover(below: HTMLElement[]): () => void {
  const focused = document.activeElement;
  for (const covered of below) change(covered, 1);
  return () => {
    for (const covered of below) change(covered, -1);
    if (!(focused instanceof HTMLElement && below.some((covered) => covered.contains(focused)))) return;
    // React may be about to show what was covered: what cannot be seen takes no focus.
    queueMicrotask(() => document.activeElement === document.body && focused.focus({ preventScroll: true }));
  };
}

/**
 * Keeps the keyboard from what an overlay lies on, its older siblings: Enter would press a button there once more.
 * The result ends it, and the user types on where they were.
 */
export function coverBelow(overlay: View): () => void {
  const element = overlay as unknown as HTMLElement;
  const siblings = [...element.parentElement!.children] as HTMLElement[];
  return cover(siblings.slice(0, siblings.indexOf(element)));
}

/**
 * The same for a whole screen below another one, its header included. The navigator hides such a screen from screen
 * readers, by which it is found from `content`, any view in it.
 */
export function coverScreen(content: View): () => void {
  const screen = (content as unknown as HTMLElement).closest<HTMLElement>('[aria-hidden="true"]');
  return cover(screen ? [screen] : []);
}
