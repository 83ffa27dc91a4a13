import { getPlace } from './coverBelow.web';
import { getStops } from './getStops.web';

const scrolls = ({ scrollWidth, clientWidth, scrollHeight, clientHeight }: HTMLElement): boolean =>
  scrollWidth > clientWidth || scrollHeight > clientHeight;

/**
 * Firefox's Tab key stops at all that scrolls. Where something in it takes the focus, that scrolls it, too, and the stop is
 * one too many; texts alone need it. Ends when the answer is called.
 */
export function passScrollViews(): () => void {
  const ended = new AbortController();
  let passed: HTMLElement[] = [];
  // With the attribute a view would take the focus from every press of the mouse.
  const giveBack = (): void => {
    for (const view of passed) view.removeAttribute('tabindex');
    passed = [];
  };
  const pass = ({ key }: KeyboardEvent): void => {
    giveBack();
    if (key !== 'Tab') return;
    const around = new Set(getStops(document.body).flatMap(({ parentElement }) => getPlace(parentElement)));
    passed = [...around].filter((view) => !view.hasAttribute('tabindex') && scrolls(view));
    for (const view of passed) view.tabIndex = -1;
  };
  document.addEventListener('keydown', pass, { signal: ended.signal });
  document.addEventListener('keyup', giveBack, { signal: ended.signal });
  return () => ended.abort();
}
