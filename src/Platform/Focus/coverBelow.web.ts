import type { View, ViewProps } from 'react-native';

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

/** Nothing has the focus, or only an element that has just been covered or closed. */
function isFocusLost(): boolean {
  const focused = document.activeElement;
  return !focused || focused === document.body || focused.closest('[inert]') !== null;
}

/** After an overlay, unless something else has taken the focus meanwhile, such as another overlay above it. */
export function giveFocusBack(focused: HTMLElement): void {
  // React may be about to show what was covered: what cannot be seen takes no focus.
  queueMicrotask(() => {
    const around = focused.closest('[inert]');
    const covered = around && covers.get(around);
    if (covered) {
      // What a press has opened lies there by now, though the loading ends only after that.
      covered.focused ??= focused;
      focusPage();
    } else if (isFocusLost()) {
      focused.focus({ preventScroll: true });
      // What was pressed may have gone with its own success.
      focusPage();
    } else {
      // An alert about what was waited for may open before the wait is taken away, and finds no focus to give back.
      const alert = document.activeElement!.closest('dialog');
      alert?.addEventListener('close', () => giveFocusBack(focused), { once: true });
    }
  });
}

/** The focus goes to an element that the Tab key passes by. */
export function focusOn(element: HTMLElement): void {
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}

/** As `focusOn`, but while an overlay lies on the element it waits until that has gone. */
export function moveFocusTo(element: HTMLElement): void {
  focusOn(element);
  const covered = covers.get(element.closest('[inert]')!);
  if (covered) covered.focused = element;
}

/** A page that has opened above another takes the focus from it, by its heading. A menu beside them keeps it. */
function focusPage(): void {
  if (!isFocusLost()) return;
  const page = [...document.querySelectorAll('[role=main]')].find((main) => !main.closest('[inert]'));
  const headings = page?.querySelectorAll<HTMLElement>('h1:not([hidden])') ?? [];
  const heading = [...headings].find((shown) => !shown.closest('[inert]'));
  if (heading) focusOn(heading);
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
 * readers, by which it is found from `content`, any view in it. The page above takes the focus from it.
 */
export function coverScreen(content: View): () => void {
  const screen = (content as unknown as HTMLElement).closest<HTMLElement>('[aria-hidden="true"]');
  const hadFocus = screen?.contains(document.activeElement);
  const end = cover(screen ? [screen] : []);
  if (hadFocus) queueMicrotask(focusPage);
  return end;
}

/** Properties of the view that holds all of a screen's content. */
export const screenMark = { dataSet: { screen: true } } as ViewProps;

/** Makes the screen that a page fills, its header included, the main region. `element` is any in the page. */
export function markMain(element: HTMLElement): void {
  const content = element.closest('[data-screen]');
  // The gallery shows pages outside of any navigator.
  if (!content) return;
  // The navigator keeps the content in two boxes of its own, and the header beside them.
  const screen = content.parentElement!.parentElement!.parentElement!;
  // A page that draws other screens in itself is the one region for all of them.
  if (screen.parentElement!.closest('[role=main]')) return;
  for (const inner of screen.querySelectorAll('[role=main]')) inner.removeAttribute('role');
  screen.setAttribute('role', 'main');
}
