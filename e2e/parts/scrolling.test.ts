import { expect, test } from '../fixtures';

// Only a browser lays lists out, and tells what of them is in view.

test('a section opens at an item that is far outside of what it draws at first', async ({ page }) => {
  await page.goto('/?gallery=section');
  const section = page.getByRole('group', { name: 'opens far inside a long list' });
  await expect(section.getByText('No. 61')).toBeInViewport({ ratio: 1 });
  await expect(section.getByText('No. 60')).not.toBeInViewport();
  await expect.poll(() => section.getByText(/^No\./).count()).toBeLessThan(40);

  // A customer who scrolls on at once is not held back.
  await section.getByText('No. 61').hover();
  await page.mouse.wheel(-1000, 0);
  await expect(section.getByText('No. 54')).toBeInViewport({ ratio: 1 });
  await page.waitForTimeout(200);
  await expect(section.getByText('No. 61')).not.toBeInViewport();
});

test('the arrows of a section lead to its end, and on when further items come', async ({ page }) => {
  await page.goto('/?gallery=section');
  const section = page.getByRole('group', { name: 'gets further items' });
  const next = section.getByRole('button', { name: 'Next' });
  await expect(section.getByRole('button', { name: 'Previous' })).toBeDisabled();
  await next.focus();
  for (let step = 1; step <= 3; step++) {
    await page.keyboard.press('Enter');
    await expect(section.getByRole('heading', { name: `Went to ${step}` })).toBeVisible();
  }
  await expect(next).toBeDisabled();
  // One more than needed: the focus stays there, and nothing happens.
  await page.keyboard.press('Enter');
  await expect(next).toBeFocused();
  await expect(section.getByText('No. 5')).toBeInViewport();
  await expect(section.getByRole('heading', { name: 'Went to 3' })).toBeVisible();

  await section.getByRole('button', { name: 'More than 5' }).click();
  await expect(next).toBeEnabled();
});

test('with reduced motion the arrows of a strip jump', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/');
  const item = page.getByRole('button', { name: 'Rain on leaves' });
  const getPlace = async () => (await item.boundingBox())!.x;
  const start = await getPlace();
  await page.getByRole('button', { name: 'Next' }).first().press('Enter');
  const place = await getPlace();
  expect(place).toBeLessThan(start);
  for (let frame = 0; frame < 5; frame++) await item.evaluate(() => new Promise(requestAnimationFrame));
  expect(await getPlace()).toBe(place);
});

test('tabs are chosen with the keyboard, and keep what was typed when they are to stay alive', async ({ page }) => {
  await page.goto('/?gallery=tabs');
  const panel = page.getByRole('group', { name: 'at the left, keeps what was typed' });
  await panel.getByRole('textbox').fill('Window seat');
  await panel.getByRole('tab', { name: 'Visits' }).focus();
  for (const key of ['ArrowRight', 'Space']) await page.keyboard.press(key);
  await expect(panel.getByRole('tab', { selected: true })).toHaveText('Tips');
  await expect(panel.getByRole('textbox')).toHaveValue('');
  for (const key of ['ArrowLeft', 'Enter']) await page.keyboard.press(key);
  await expect(panel.getByRole('textbox')).toHaveValue('Window seat');
});

test('a row of tabs that fits its place stays there', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/?gallery=tabs');
  const row = page.getByRole('group', { name: 'begins with the second' }).getByRole('tablist');
  const getRoom = (tabs: Element) => {
    const view = tabs.parentElement!.parentElement!;
    return view.scrollWidth - view.clientWidth;
  };
  expect(await row.evaluate(getRoom)).toBe(0);
});
