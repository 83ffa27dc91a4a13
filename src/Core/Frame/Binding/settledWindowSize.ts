import { Observable } from '../Observables/Observable';
import { getWindowSize, type Size, type WindowSize } from '../Theme/screen';
import { debounce } from '../Timing/debounce';

let settled: Observable<WindowSize> | undefined;

const isSame = (a: Size, b: Size): boolean => a.width === b.width && a.height === b.height;

/** The size of the window once it has stopped changing: the steps in between would redraw everything for nothing. */
export function getSettledWindowSize(): Observable<WindowSize> {
  if (settled) return settled;
  const size = (settled = new Observable(getWindowSize().value));
  const settle = debounce((next: WindowSize) => {
    if (!isSame(next.window, size.value.window) || !isSame(next.screen, size.value.screen)) size.next(next);
  });
  getWindowSize().subscribe((next) => void settle(next));
  return size;
}
