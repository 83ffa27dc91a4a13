import type { Page } from '@playwright/test';
import { button, expect } from './fixtures';

/** Through the checkout, and away from the booking that is made. */
export async function payAtStudio(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Pay at the studio' }).click();
  await page.getByRole('checkbox', { name: /^I have read/ }).click();
  await page.getByTestId('button-Next').click();
  await expect(page.getByText(/LUMET-\d+/)).toBeVisible();
  await button(page, 'Back').click();
}
