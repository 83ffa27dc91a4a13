import { useSyncExternalStore } from 'react';
import { isSplashUp, onUncovered, uncover } from './splashState';

export { isSplashUp, whenUncovered } from './splashState';

/** The splash screen stands in `public/index.html`, so that it is there before the application is. */
export const hideSplash = async (): Promise<void> => {
  const splash = document.getElementById('splash');
  if (splash) {
    splash.style.pointerEvents = 'none';
    void splash.animate({ opacity: 0 }, 200).finished.then(() => splash.remove());
  }
  uncover();
};

const follow = (redraw: () => void) => {
  const subscription = onUncovered(redraw);
  return () => subscription.remove();
};

/** What lies below the splash screen can still be drawn while it fades. */
export const useIsUncovered = (): boolean => !useSyncExternalStore(follow, isSplashUp);
