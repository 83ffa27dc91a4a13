import { useSyncExternalStore } from 'react';
import { Listeners } from './listeners';

let isUp = true;
const uncovered = new Listeners<void>();

export const isSplashUp = (): boolean => isUp;

/** It stands in `public/index.html`, so that it is there before the application is. */
export const hideSplash = async (): Promise<void> => {
  isUp = false;
  const splash = document.getElementById('splash');
  if (!splash) return;
  splash.style.pointerEvents = 'none';
  void splash.animate({ opacity: 0 }, 200).finished.then(() => splash.remove());
  uncovered.emit();
};

const follow = (redraw: () => void) => {
  const subscription = uncovered.add(redraw);
  return () => subscription.remove();
};

/** What lies below it can still be drawn while it fades. */
export const useIsUncovered = (): boolean => !useSyncExternalStore(follow, isSplashUp);
