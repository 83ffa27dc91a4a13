import { expect, openAsGuest, read, test } from '../fixtures';

test.use({ viewport: { width: 390, height: 844 } });

test('a customer takes a place in a class, and gives it back', async ({ page, request }) => {
  await page.goto('/');
  await page.getByRole('button', { name: /Morning flow/ }).click();
  await expect(page.getByRole('heading', { name: 'Morning flow' })).toBeVisible();
  const answer = page.getByRole('alertdialog').getByRole('button');

  await page.getByRole('button', { name: 'Take a place' }).dblclick();
  await answer.filter({ hasText: 'No' }).click();
  await page.getByRole('button', { name: 'Take a place' }).click();
  await answer.filter({ hasText: 'Yes' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('Your place is reserved.');
  await answer.click();
  await expect(page.getByText('12 people')).toBeVisible();

  await page.getByRole('button', { name: 'Leave the class' }).click();
  await answer.filter({ hasText: 'Yes' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('Your place is free again.');
  await answer.click();
  await expect(page.getByRole('button', { name: 'Take a place' })).toBeVisible();
  const data = await read(request, 'requests?path=events/701/*');
  expect(data.map(({ path }: { path: string }) => path)).toEqual(['events/701/enroll', 'events/701/unenroll']);
});

test.describe('a guest', () => {
  test.use({ customer: null });

  test('signs in before they get their place, and is back at the class either way', async ({ page }) => {
    await openAsGuest(page);
    await page.getByRole('button', { name: /Morning flow/ }).click();
    const takePlace = async () => {
      await page.getByRole('button', { name: 'Take a place' }).click();
      await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
    };
    await takePlace();
    // As long as by hand: the form comes in meanwhile.
    await page.getByRole('button', { name: 'Close', exact: true }).click({ delay: 150 });
    await takePlace();
    await page.getByRole('textbox', { name: 'Email', exact: true }).fill('ben@lumet.test');
    const password = page.getByRole('textbox', { name: 'Password', exact: true });
    await password.fill('Lumet-2024');
    let answer = () => {};
    const answered = new Promise<void>((resolve) => (answer = resolve));
    await page.route('**/events/701/enroll*', (route) => answered.then(() => route.continue()));
    const asked = page.waitForRequest('**/events/701/enroll*');
    await password.press('Enter');
    await asked;
    // Opened anew, the class does not offer again the place that is on its way.
    await page.goBack();
    await page.getByRole('button', { name: /Morning flow/ }).click();
    await expect(page.getByRole('heading', { name: 'Morning flow' })).toBeVisible();
    await expect(page.getByRole('progressbar')).toBeVisible();
    answer();
    await expect(page.getByRole('alertdialog')).toContainText('Your place is reserved.');
    await page.getByRole('alertdialog').getByRole('button').click();
    await expect(page.getByRole('button', { name: 'Leave the class' })).toBeVisible();
  });
});
