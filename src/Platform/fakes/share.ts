import type { ShareContent } from '../types';

/** What the share sheet was opened with, oldest first. */
export const shared: ShareContent[] = [];

export const share = async (content: ShareContent): Promise<void> => void shared.push(content);

export const reset = (): void => void (shared.length = 0);
