import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

// Later is too late: the splash screen goes away with the first view.
void preventAutoHideAsync().catch(() => undefined);

let isUp = true;

/** Whether anything can be seen of the application yet. */
export const isSplashUp = (): boolean => isUp;

export const hideSplash = (): Promise<void> => {
  isUp = false;
  return hideAsync();
};

/** Whether a view that the splash screen covers is to be drawn. Here it goes at once, so that the view has to be ready. */
export const useIsUncovered = (): boolean => true;
