import type { Page } from '@playwright/test';

/** A link reaches the running application, as on a phone where another application hands it over. */
export const receiveLink = (page: Page, address: string): Promise<void> =>
  page.evaluate((url) => new BroadcastChannel('app-url').postMessage(url), new URL(address, page.url()).href);
