import { expect, test } from '../fixtures';

test('a label makes room for what the browser fills in by itself', async ({ page }) => {
  await page.goto('/?gallery=fields');
  const field = page.getByRole('textbox', { name: 'Password' });
  const label = page.getByText('Password', { exact: true });
  const distance = async () => (await label.boundingBox())!.y - (await field.boundingBox())!.y;
  await expect(field).toBeVisible();
  expect(await distance()).toBeGreaterThan(0);

  const session = await page.context().newCDPSession(page);
  await session.send('DOM.enable');
  await session.send('CSS.enable');
  const { root } = await session.send('DOM.getDocument');
  const { nodeId } = await session.send('DOM.querySelector', {
    nodeId: root.nodeId,
    selector: '[aria-label="Password"]',
  });
  await session.send('CSS.forcePseudoState', { nodeId, forcedPseudoClasses: ['autofill'] });
  await expect.poll(distance).toBeLessThan(0);
});

test('who types through a form in a hurry is not held back', async ({ page }) => {
  await page.goto('/?gallery=fields');
  await page.getByRole('textbox', { name: 'Name', exact: true }).focus();
  for (const key of ['Maren', 'Tab', 'm@example.com', 'Tab', 'secret', 'Tab', 'Tab']) {
    await (key === 'Tab' ? page.keyboard.press(key) : page.keyboard.type(key));
  }
  const button = page.getByRole('button', { name: 'Sign in' });
  await expect(button).toBeFocused();
  await page.waitForTimeout(400);
  await expect(button).toBeFocused({ timeout: 1 });
  await expect(page.getByRole('textbox', { name: 'E-mail' }).first()).toHaveValue('m@example.com');
  await expect(page.getByLabel('Password')).toHaveValue('secret');
});
