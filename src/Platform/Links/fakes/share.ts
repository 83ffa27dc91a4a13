import type { ShareContent } from '../types';

/** What the share sheet was opened with, oldest first. */
export const shared: ShareContent[] = [];

export const share = async (content: ShareContent): Promise<boolean> => {
  shared.push(content);
  return false;
};

export const reset = (): void => void (shared.length = 0);
