import { showAlert } from '../Display/alert';
import { copyText } from './clipboard';
import { isAddress } from './isAddress';
import type { ShareContent } from './types';

/** Shows the text with a button that copies it, in browsers without a share sheet. */
const shareByHand = ({ url, title, buttons }: ShareContent): Promise<boolean> =>
  new Promise((resolve, reject) => {
    showAlert({
      title,
      message: url,
      buttons: [
        { text: buttons.copy, onPress: () => void copyText(url).then(resolve, reject) },
        { text: buttons.close, isWayOut: true, onPress: () => resolve(false) },
      ],
    });
  });

/**
 * Opens the system's share sheet and settles when it is closed, whatever the user chose. Says whether the text was copied
 * instead, which nothing has told the user.
 */
export const share = async (shared: ShareContent): Promise<boolean> => {
  const { url, title, subject = title } = shared;
  const content = { title: subject, ...(isAddress(url) ? { url } : { text: url }) };
  if (!navigator.canShare?.(content)) return shareByHand(shared);
  try {
    await navigator.share(content);
  } catch (error) {
    if ((error as Error).name !== 'AbortError') throw error;
  }
  return false;
};
