import type { APIRequestContext, Page } from '@playwright/test';
import { expect } from './fixtures';

/** Through all questions of the booking on screen, up to the press that pays. */
export async function answerAll(page: Page): Promise<void> {
  const consent = page.getByRole('checkbox', { name: /^I have read/ });
  await expect(async () => {
    if (!(await consent.isVisible())) await page.getByTestId('button-Next').click({ timeout: 1000 });
    await expect(consent).toBeVisible({ timeout: 1000 });
  }).toPass();
  await consent.click();
}

/** A sound bath at £12.00, up to the press that pays. `set`: the ways to pay that the studio offers. */
export async function comeToPayment(page: Page, request: APIRequestContext, set = 'card'): Promise<void> {
  await request.post('/control/payment', { data: { set } });
  await page.goto('/');
  const baths = page.getByRole('button', { name: /^Sound bath/ });
  await baths.first().click();
  await answerAll(page);
}
