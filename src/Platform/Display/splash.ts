import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import { uncover } from './splashState';

export { isSplashUp, whenUncovered } from './splashState';

// Asked as soon as this file is loaded: the splash screen goes away with the first view.
void preventAutoHideAsync().catch(() => undefined);

export const hideSplash = (): Promise<void> => {
  uncover();
  return hideAsync();
};

/** Whether a view that the splash screen covers is to be drawn. Here it goes at once, so that the view has to be ready. */
export const useIsUncovered = (): boolean => true;
