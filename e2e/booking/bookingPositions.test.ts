import type { APIRequestContext, Page } from '@playwright/test';
import { button, expect, read, test } from '../fixtures';

test.use({ customer: 'anna@lumet.test' });

const place = (page: Page) => page.getByRole('region', { name: 'What the host places' });

const readSaves = async (request: APIRequestContext, path: string) =>
  (await read(request, `requests?method=POST&path=booking_transactions/${path}`)).map(({ data }) => data);

test('a host has a booking reviewed and paid, and that once', async ({ page, request }) => {
  await page.goto('/?host');
  await button(page, 'Review a booking and pay').click();
  const submit = button(page, 'Complete booking');
  await expect(place(page).getByText('Visa')).toBeVisible();
  // The narrowest window with two columns has room for the payment beside the booking.
  await page.setViewportSize({ width: 576, height: 800 });
  const cards = place(page).getByRole('radiogroup', { name: 'Saved cards' });
  await expect.poll(async () => (await cards.boundingBox())!.width).toBeGreaterThan(250);
  await submit.click();
  await expect(place(page).getByRole('alert')).toHaveText('We cannot go on without your consent.');
  await expect(place(page).getByRole('alert')).toBeInViewport();
  const consent = page.getByRole('checkbox', { name: /^I have read/ });
  await expect(consent).toBeFocused();
  await expect(consent).toBeInViewport();

  await button(page, 'Add promo code').click();
  await page.getByRole('textbox', { name: 'Promo code' }).fill('WELCOME10');
  await button(page, 'Apply').click();
  await expect(place(page).getByText('£43.20')).toHaveCount(2);
  await consent.click();
  await submit.dblclick();
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('Your booking is confirmed.');
  await alert.getByRole('button').click();
  // There is nothing left to pay.
  await expect(place(page)).toHaveCount(0);
  expect(await readSaves(request, '9003/checkout')).toHaveLength(1);
});

test('a host has a booking shown at its position, where it is only saved', async ({ page, request }) => {
  await page.goto('/?host');
  await button(page, 'A booking that has only begun').click();
  await button(page, 'Save').click();
  await expect.poll(() => readSaves(request, '9004')).toEqual([{}]);
  await page.goBack();
  await expect(place(page)).toHaveCount(0);
});
