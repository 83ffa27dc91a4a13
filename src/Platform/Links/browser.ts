import { openBrowserAsync } from 'expo-web-browser';

/** Shows a web page above the application. */
export const openBrowser = async (url: string): Promise<void> => {
  await openBrowserAsync(url);
};
