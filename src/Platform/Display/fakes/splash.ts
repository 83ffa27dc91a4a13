/**
 * Acts as if the splash screen were already gone, so tasks run immediately.
 */
export const isSplashUp = (): boolean => false;

export const whenUncovered = (task: () => void): void => task();

export const hideSplash = async (): Promise<void> => {};

export const useIsUncovered = (): boolean => true;
