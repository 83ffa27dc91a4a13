import type { Page } from '@playwright/test';

/** Of the answers that the device has written down for its next start. */
export const getCachedKeys = async (page: Page): Promise<string[]> => {
  const index = await page.evaluate(
    () =>
      new Promise<string>((resolve) => {
        indexedDB.open('files').addEventListener('success', ({ target }) => {
          const store = (target as IDBOpenDBRequest).result.transaction('files').objectStore('files');
          const request = store.get('file:///cache/json_cache.json');
          request.addEventListener('success', () => resolve(request.result?.content ?? '[]'));
        });
      }),
  );
  return JSON.parse(index).map(({ key }: { key: string }) => JSON.parse(key));
};
