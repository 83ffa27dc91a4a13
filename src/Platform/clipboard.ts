import { setStringAsync } from 'expo-clipboard';

/** Whether the text was copied. In the browser only over https and on localhost. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text);
