import type { View } from 'react-native';

interface Covered {
  /** How many overlays lie on it. */
  overlays: number;
  /** What in it had the focus before. */
  focused?: HTMLElement;
}

const covers = new WeakMap<Element, Covered>();

/** The result ends it, and the user types on where they were. */
function cover(below: HTMLElement[]): () => void {
  const focused = document.activeElement as HTMLElement;
  for (const element of below) {
    const covered = covers.get(element) ?? { overlays: 0 };
    covers.set(element, covered);
    covered.overlays++;
    if (element.contains(focused)) covered.focused = focused;
    element.inert = true;
  }
  return () => {
    for (const element of below) {
      const covered = covers.get(element)!;
      element.inert = --covered.overlays > 0;
      if (element.inert || !covered.focused) continue;
      giveFocusBack(covered.focused);
      covered.focused = undefined;
    }
  };
}

function giveFocusBack(focused: HTMLElement): void {
  // React may be about to show what was covered: what cannot be seen takes no focus.
  queueMicrotask(() => {
    const around = focused.closest('[inert]');
    const covered = around && covers.get(around);
    // What a press has opened may lie there by now, though the loading ends only after that.
    if (covered) covered.focused ??= focused;
    else if (document.activeElement === document.body) focused.focus({ preventScroll: true });
  });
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
