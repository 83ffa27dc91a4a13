import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

// Later is too late: the splash screen goes away with the first view.
void preventAutoHideAsync().catch(() => undefined);

export const hideSplash = (): Promise<void> => hideAsync();
