import { expect, test } from '../fixtures';

test.beforeEach(({ page }) => page.goto('/?gallery=choices'));

test('options are chosen by keyboard, and a link in their words without choosing them', async ({ page }) => {
  for (const [role, name] of [
    ['switch', 'Evening'],
    ['radio', 'Evening From 18 to 21 £12'],
    ['checkbox', 'Evening From 18 to 21'],
    ['checkbox', 'I have read and agree with the terms'],
  ] as const) {
    const option = page.getByRole(role, { name, exact: true }).first();
    await option.focus();
    await page.keyboard.press('Space');
    await expect(option).toBeChecked();
  }

  const consent = page.getByRole('checkbox', { name: 'I have read and agree with the terms' });
  const terms = page.getByRole('button', { name: 'terms' });
  await page.keyboard.press('Tab');
  await expect(terms).toBeFocused();
  await page.keyboard.press('Enter');
  await terms.click();
  await expect(consent).toBeChecked();
  await page.getByText('I have read and agree with the').click();
  await expect(consent).not.toBeChecked();
});

test('long texts stand whole beside their control, on a narrow phone too', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 700 });
  const state = page.getByRole('group', { name: 'long texts' });
  const room = (await state.boundingBox())!;
  const texts = await state.getByText(/^I would like/).all();
  expect(texts).toHaveLength(6);
  for (const text of texts) {
    const box = (await text.boundingBox())!;
    expect(box.x).toBeGreaterThan(room.x + 35);
    expect(box.x + box.width).toBeLessThan(room.x + room.width);
    expect(await text.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight)).toBeLessThan(2);
  }
});

test('a group has two columns in wide windows, unless they would be too narrow for its words', async ({ page }) => {
  const top = async (name: string) => (await page.getByRole('switch', { name, exact: true }).boundingBox())!.y;
  for (const [width, isBeside] of [
    [767, false],
    [800, false],
    [1000, true],
  ] as const) {
    await page.setViewportSize({ width, height: 700 });
    await expect.poll(async () => (await top('Post')) === (await top('Phone'))).toBe(isBeside);
  }
});
