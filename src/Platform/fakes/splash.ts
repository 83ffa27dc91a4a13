export const hideSplash = async (): Promise<void> => {};
