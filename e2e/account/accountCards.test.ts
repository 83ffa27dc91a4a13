import type { APIRequestContext, Page } from '@playwright/test';
import { button, expect, test } from '../fixtures';
import { holdTimers } from '../holdTimers';

test.use({ viewport: { width: 1280, height: 900 } });

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const alert = (page: Page) => page.getByRole('alertdialog');

async function openSettings(page: Page): Promise<void> {
  await page.goto('/');
  await button(page, 'Settings').click();
  await button(page, 'Account').click();
  await expect(page.getByText('Your account')).toBeVisible();
}

async function changePassword(page: Page, old: string, next: string, confirmed = next): Promise<void> {
  await field(page, 'Old password').fill(old);
  await field(page, 'New password').fill(next);
  await field(page, 'Confirm password').fill(confirmed);
  await field(page, 'Confirm password').press('Enter');
}

async function expectRefusal(page: Page, message: string): Promise<void> {
  await expect(alert(page)).toContainText(message);
  await alert(page).getByRole('button').click();
  await expect(alert(page)).toBeHidden();
}

/** What a password needs in this studio. */
const setRule = (request: APIRequestContext, regex: string) =>
  request.post('/control/record', {
    data: { kind: 'validation', id: 'register', patch: { fields: [{ name: 'password', regex, required: true }] } },
  });

test('name, addresses and phone numbers are still changed after a reload', async ({ page }) => {
  await openSettings(page);
  await button(page, 'Edit: Name').click();
  await field(page, 'First name').fill('Benjamin');
  await field(page, 'Last name').fill('Łuczak-O’Neill');
  // What else changes leaves the typed name alone.
  await page.getByRole('switch', { name: 'Letter' }).click();
  await expect(page.getByRole('switch', { name: 'Letter' })).toBeChecked();
  await field(page, 'Last name').press('Enter');
  await expect(page.getByText('Benjamin Łuczak-O’Neill')).toBeVisible();

  await button(page, 'Add address').click();
  await expect(field(page, 'Flat or house number')).toBeFocused();
  await page.keyboard.type('12');
  await page.keyboard.press('Enter');
  await page.keyboard.type('Canal Reach');
  await page.keyboard.press('Enter');
  await page.keyboard.type('N1 9GU');
  await page.keyboard.press('Enter');
  const added = page.getByRole('radio', { name: 'Default: 12, Canal Reach, N1 9GU' });
  await expect(added).not.toBeChecked();
  await added.click();
  await expect(added).toBeChecked();
  await button(page, 'Delete: 90 Tanner Street, SE1 7PB').click();

  // The customer has no number yet, so the form is there already.
  await field(page, 'Add your phone number').fill('7700 900456');
  await field(page, 'Add your phone number').press('Enter');
  await expect(page.getByRole('radio', { name: 'Default: +447700900456' })).toBeChecked();

  await openSettings(page);
  await expect(page.getByText('Benjamin Łuczak-O’Neill')).toBeVisible();
  await expect(page.getByRole('radio', { name: /^Default/ })).toHaveCount(2);
  await expect(added).toBeChecked();
  await expect(page.getByText('+447700900456')).toBeVisible();
});

test('pressed twice, "Save" adds one address and "Delete" takes one away; what the studio refuses stays in the form', async ({
  page,
}) => {
  await openSettings(page);
  await button(page, 'Add address').click();
  const save = page.getByRole('group', { name: 'Add your address details' }).getByRole('button');
  await save.click();
  await expectRefusal(page, 'Please enter the street.');
  await field(page, 'Street name').fill('Canal Reach');
  await save.dblclick();
  await expect(page.getByRole('radio', { name: /^Default/ })).toHaveCount(2);
  await expect(button(page, 'Add address')).toBeVisible();

  // The second row moves up under the finger, which presses on, however busy the machine is.
  await holdTimers(page, 500);
  await button(page, 'Delete: 90 Tanner Street, SE1 7PB').evaluate(async (first: HTMLElement) => {
    const nextFrame = () => new Promise(requestAnimationFrame);
    first.click();
    while (first.isConnected) await nextFrame();
    for (let presses = 0; presses < 20; presses++) {
      document.querySelector<HTMLElement>('[aria-label^="Delete"]')?.click();
      await nextFrame();
    }
  });
  await page.waitForTimeout(500);
  await expect(page.getByRole('radio', { name: /^Default/ })).toHaveCount(1);
});

test('an address that lacks its post code shows what there is of it', async ({ page, request }) => {
  const addresses = [{ id: 5, address_line_one: 'Canal Reach', default: true }];
  await request.post('/control/record', { data: { kind: 'user', id: 2, patch: { addresses } } });
  await openSettings(page);
  await expect(page.getByRole('radio', { name: 'Default: Canal Reach', exact: true })).toBeVisible();
});

test('a photo replaces the initials; one that is too large says so, and the old one stays', async ({ page }) => {
  await openSettings(page);
  const choose = async (buffer: Buffer) => {
    await button(page, 'Change photo').click();
    const chooser = page.waitForEvent('filechooser');
    await alert(page).getByRole('button', { name: 'Gallery' }).click();
    await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
  };
  const pixel = Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  );
  await button(page, 'Change photo').click();
  await alert(page).getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByText('BC', { exact: true })).toBeVisible();
  await choose(pixel);
  await expect(page.getByText('BC', { exact: true })).toBeHidden();
  await choose(Buffer.concat([pixel, Buffer.alloc(10 * 1024 * 1024)]));
  await expectRefusal(page, 'The file is larger than 10 MB.');
  await openSettings(page);
  await expect(page.getByText('BC', { exact: true })).toBeHidden();
});

test('a password that is older than the rules can be changed, and the studio says what is wrong', async ({
  page,
  request,
}) => {
  await setRule(request, '');
  await openSettings(page);
  await button(page, 'Edit: Password').click();
  await changePassword(page, 'Lumet-2024', 'four');
  await expect(field(page, 'Old password')).toBeHidden();

  await setRule(request, '^.{8,}$');
  await openSettings(page);
  await button(page, 'Edit: Password').click();
  await changePassword(page, 'four', 'short');
  await expect(page.getByRole('alert').first()).toHaveText('A password has at least eight characters.');
  await expect(field(page, 'New password')).toBeFocused();
  await changePassword(page, 'fuor', 'long enough');
  await expectRefusal(page, 'The old password is wrong.');
  await changePassword(page, 'four', 'long enough', 'long enoguh');
  await expectRefusal(page, 'The two new passwords differ.');
  await changePassword(page, 'four', 'long enough');
  await expect(field(page, 'Old password')).toBeHidden();
  await button(page, 'Edit: Password').click();
  await expect(field(page, 'Old password')).toHaveValue('');
});

test('a host places the account details and the change of the password', async ({ page, request }) => {
  await setRule(request, '');
  await page.goto('/?host');
  await expect(button(page, 'Settings')).toBeVisible();
  await button(page, 'Change the password').click();
  await changePassword(page, 'Lumet-2024', 'four');
  await expect(field(page, 'Old password')).toHaveValue('');

  await setRule(request, '^.{8,}$');
  await page.goto('/?host');
  await expect(button(page, 'Settings')).toBeVisible();
  await button(page, 'Change the password').click();
  await changePassword(page, 'fuor', 'long enough');
  await expectRefusal(page, 'The old password is wrong.');
  await field(page, 'Old password').fill('');
  await expect(page.getByRole('alert')).toHaveText('Please enter your old password.');
  await changePassword(page, 'four', 'long enough');
  await expect(field(page, 'Old password')).toHaveValue('');

  await button(page, 'Account details').click();
  await expect(page.getByText('Ben Cole')).toBeVisible();
});
