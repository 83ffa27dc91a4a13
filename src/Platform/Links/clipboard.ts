import { setStringAsync } from 'expo-clipboard';

/** Whether the text was copied. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text);
