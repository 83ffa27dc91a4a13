import type { ViewProps, ViewInstance } from 'react-native';

/** An element with the focus, then all that it lies in: it may be gone by the time that it gets the focus back. */
type Place = HTMLElement[];

interface Covered {
  /** How many overlays lie on it. */
  overlays: number;
  /** What in it had the focus before. */
  focused?: Place;
}

const PAGE = '[role=main], [aria-modal]';

const covers = new WeakMap<Element, Covered>();

export function getPlace(element: Element | null): Place {
  const place = [];
  for (let next = element; next; next = next.parentElement) place.push(next as HTMLElement);
  return place;
}

/** The result ends it, and the user types on where they were. */
function cover(below: HTMLElement[]): () => void {
  const focused = getPlace(document.activeElement);
  for (const element of below) {
    const covered = covers.get(element) ?? { overlays: 0 };
    covers.set(element, covered);
    covered.overlays++;
    if (focused.includes(element)) covered.focused = focused;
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

/**
 * After an overlay, unless something else has taken the focus meanwhile, such as another overlay above it. What was
 * pressed may have gone with its own success: the user goes on where it was.
 */
export function giveFocusBack(place: Place): void {
  // React may be about to show what was covered: what cannot be seen takes no focus.
  queueMicrotask(() => {
    const around = place.find((element) => element.isConnected && covers.get(element)?.overlays);
    const covered = around && covers.get(around);
    if (covered) {
      // What a press has opened lies there by now, though the loading ends only after that.
      covered.focused ??= place;
      focusPage();
    } else if (isFocusLost()) {
      place[0]?.focus({ preventScroll: true });
      if (isFocusLost()) focusNear(place);
    } else {
      // An alert about what was waited for may open before the wait is taken away, and finds no focus to give back.
      const alert = document.activeElement!.closest('dialog');
      alert?.addEventListener('close', () => giveFocusBack(place), { once: true });
    }
  });
}

/** The focus goes to an element that the Tab key passes by. */
export function focusOn(element: HTMLElement): void {
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}

/** As `focusOn`, but while overlays lie on the element or around it, it waits until the last has gone. */
export function moveFocusTo(element: HTMLElement): void {
  focusOn(element);
  const place = getPlace(element);
  for (const around of place) {
    const covered = covers.get(around);
    if (!covered?.overlays) continue;
    covered.focused = place;
    // A button beside the overlay would keep it, such as the one that has led back. The menu may.
    const focused = document.activeElement as HTMLElement;
    if (element.closest(PAGE)?.contains(focused)) focused.blur();
  }
}

const isShown = (element: HTMLElement): boolean =>
  element.getClientRects().length > 0 && !element.closest('[inert], [aria-hidden=true]');

const findHeading = (within: HTMLElement): HTMLElement | undefined =>
  [...within.querySelectorAll<HTMLElement>('h1, h2')].find(isShown);

/** Whether something in a page gets the focus as soon as it is no longer covered. */
const isWaiting = (page: HTMLElement): boolean =>
  [...page.querySelectorAll('[inert]')].some((part) => covers.get(part)?.focused);

/**
 * What is left of a place takes the focus, by its heading if it has one. When its whole page has gone, the next page has
 * it. What a host has placed by itself lies in none.
 */
function focusNear(place: Place): void {
  const near = place.find((element) => element.isConnected && isShown(element) && element.textContent);
  const isOutside = near !== document.body && !place.some((element) => element.matches(PAGE));
  if (near && (isOutside || near.closest(PAGE))) focusOn(findHeading(near) ?? near);
  else focusPage();
}

/** A page has opened whose script is still on its way. */
let isPageAwaited = false;

/**
 * A page that has opened above another takes the focus from it, by its heading. A menu beside them keeps it. While the page
 * itself is loading, that covers the heading, too.
 */
function focusPage(): void {
  isPageAwaited = false;
  if (!isFocusLost()) return;
  const page = [...document.querySelectorAll<HTMLElement>('[role=main]')].find(isShown);
  isPageAwaited = !page;
  const heading = page && findHeading(page);
  if (heading) return focusOn(heading);
  if (!page || isWaiting(page)) return;
  const title = page.querySelector('h1:not([hidden])');
  const covered = title && covers.get(title.closest('[inert]')!);
  if (covered) covered.focused = getPlace(title);
}

/**
 * Keeps the keyboard from what an overlay lies on, its older siblings: Enter would press a button there once more.
 * The result ends it, and the user types on where they were.
 */
export function coverBelow(overlay: ViewInstance): () => void {
  const element = overlay as unknown as HTMLElement;
  const siblings = [...element.parentElement!.children] as HTMLElement[];
  return cover(siblings.slice(0, siblings.indexOf(element)));
}

/**
 * The same for a whole screen below another one, its header included. The navigator hides such a screen from screen
 * readers, by which it is found from `content`, any view in it. The page above takes the focus from it.
 */
export function coverScreen(content: ViewInstance): () => void {
  const screen = (content as unknown as HTMLElement).closest<HTMLElement>('[aria-hidden="true"]');
  // What the press waits for may have taken the focus already.
  const hadFocus = screen && (isWaiting(screen) || screen.contains(document.activeElement));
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
  if (isPageAwaited) queueMicrotask(focusPage);
}
