import type { Page } from '@playwright/test';

/** Pays in the open window of GoCardless, which takes the money. Its answer stays away. */
export async function payUnanswered(page: Page): Promise<void> {
  const pay = page.frameLocator('iframe').getByRole('button', { name: 'Pay' });
  await pay.waitFor();
  const isPaid = new Promise<void>((resolve) => {
    void page.route('**/gocardless/flows', (route) => route.fetch().then(() => resolve()), { times: 1 });
  });
  await pay.click();
  await isPaid;
}
