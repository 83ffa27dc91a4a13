/** The web pages that were shown, oldest first. */
export const openedPages: string[] = [];

export const openBrowser = async (url: string): Promise<void> => void openedPages.push(url);

export const reset = (): void => void (openedPages.length = 0);
