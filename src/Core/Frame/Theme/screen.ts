import { Observable } from '../Observables/Observable';
import { raiseStyleVersion } from './styleInputs';
import type { ScreenOffset } from './types';

const offset = new Observable<ScreenOffset>({ top: 0, bottom: 0, left: 0, right: 0 });
const landscape = new Observable(false);

/** Zeros until the first screen has been measured, which is after its first render. */
export const getScreenOffset = (): Observable<ScreenOffset> => offset;

export const getIsLandscape = (): Observable<boolean> => landscape;

/** Only the view that owns the navigation container calls this. */
export function updateOffset({ top, bottom, left, right }: ScreenOffset): void {
  const last = offset.value;
  if (top === last.top && bottom === last.bottom && left === last.left && right === last.right) return;
  raiseStyleVersion();
  offset.next({ top, bottom, left, right });
}

export interface Size {
  width: number;
  height: number;
}

/** The application's window, and the whole screen that it is on. */
export interface WindowSize {
  window: Size;
  screen: Size;
}

const empty: Size = { width: 0, height: 0 };
const windowSize = new Observable<WindowSize>({ window: empty, screen: empty });
const uncoveredWindow = new Observable(empty);

/** Publishes each step of a window that is being resized. */
export const getWindowSize = (): Observable<WindowSize> => windowSize;

/** The application's window as it is without a keyboard: while customers type, the page stays as it was laid out. */
export const getUncoveredWindow = (): Observable<Size> => uncoveredWindow;

/** Such as phones held sideways, and browsers whose customers have enlarged the page. */
export const isLow = (): boolean => uncoveredWindow.value.height < 480;

/** Takes up a new size of the window. `followWindowSize` calls it. */
export function updateWindowSize(window: Size, screen: Size = window): void {
  raiseStyleVersion();
  const { width, height } = uncoveredWindow.value;
  // In a phone's browser, which is as wide as the screen, the keyboard takes so much height that an upright window is
  // wider than high. It never changes the width; turning the phone always does.
  if (window.width !== width || window.width < screen.width || window.height > height) {
    uncoveredWindow.next(window);
    const isLandscape = window.width > window.height;
    if (isLandscape !== landscape.value) landscape.next(isLandscape);
  }
  windowSize.next({ window, screen });
}
