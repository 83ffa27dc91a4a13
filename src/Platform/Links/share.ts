import { Platform, Share } from 'react-native';
import { isAddress } from './isAddress';
import type { ShareContent } from './types';

/**
 * Opens the system's share sheet and settles when it is closed, whatever the user chose. Says whether the text was copied
 * instead, which nothing has told the user.
 */
export const share = async ({ url, title, subject }: ShareContent): Promise<boolean> => {
  // Android knows only the message; iOS would share an address twice if it stood there as well.
  const content = Platform.OS === 'ios' && isAddress(url) ? { url } : { message: url, title };
  await Share.share(content, { subject, dialogTitle: title });
  return false;
};
