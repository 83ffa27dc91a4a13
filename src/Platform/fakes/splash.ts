export const isSplashUp = (): boolean => false;

export const hideSplash = async (): Promise<void> => {};

export const useIsUncovered = (): boolean => true;
