/**
 * Completes with what the downloads give, or with an empty list when they fail or take longer than `seconds`: pictures
 * hold nothing up for good. The downloads themselves go on.
 */
export async function waitForImages<T>(downloads: Promise<T[]>, seconds: number): Promise<T[]> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeIsUp = new Promise<T[]>((resolve) => {
    timer = setTimeout(() => resolve([]), seconds * 1000);
  });
  const images = await Promise.race([downloads.catch(() => []), timeIsUp]);
  clearTimeout(timer);
  return images;
}
