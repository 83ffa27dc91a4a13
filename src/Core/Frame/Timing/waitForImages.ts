import { noLongerThan } from './noLongerThan';

/**
 * Completes with what the downloads give, or with an empty list when they fail or take longer than `seconds`: pictures
 * hold nothing up for good.
 */
export const waitForImages = async <T>(downloads: Promise<T[]>, seconds: number): Promise<T[]> =>
  (await noLongerThan(seconds, downloads).catch(() => undefined)) ?? [];
