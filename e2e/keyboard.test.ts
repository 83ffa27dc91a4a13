import type { Page } from '@playwright/test';
import { button, expect, openFromMore, read, test } from './fixtures';

test.use({ customer: 'anna@lumet.test', viewport: { width: 390, height: 844 } });

const next = (page: Page) => page.getByTestId('button-Next').press('Enter');
const question = (page: Page, name: string) => expect(page.getByRole('heading', { name, exact: true })).toBeVisible();

async function openSummary(page: Page): Promise<void> {
  await page.goto('/?qv_screen=book&qv_element_id=102');
  await question(page, 'How many are you, and for how long?');
  await next(page);
  await expect(page.getByRole('radio', { name: /^\d\d:\d\d, £/, checked: true })).toBeVisible();
  await next(page);
  await question(page, 'One more thing');
  await next(page);
  await question(page, 'Contact details');
}

test('a key that is held presses once, though what it presses opens an alert with buttons of its own', async ({
  page,
  request,
}) => {
  await page.goto('/');
  await openFromMore(page, 'Membership');
  await button(page, 'Cancel membership').press('Enter');
  await page.getByRole('radio', { name: 'Something else' }).press(' ');
  const reason = page.getByRole('textbox', { name: 'Please specify' });
  await reason.focus();
  for (const key of ['a', ' ', ' ']) await page.keyboard.down(key);
  await page.keyboard.up(' ');
  await expect(reason).toHaveValue('a  ');
  // The host's page may have an editor of its own.
  await reason.evaluate((field) => field.insertAdjacentHTML('afterend', '<pre contenteditable role="note"></pre>'));
  const note = page.getByRole('note');
  await note.click();
  for (const key of ['a', ' ', ' ', 'b']) await page.keyboard.down(key);
  await page.keyboard.up(' ');
  await expect(note).toHaveText('a  b');
  await button(page, 'Continue').focus();
  await page.keyboard.down('Enter');
  const alert = page.getByRole('alertdialog');
  await expect(button(alert, 'Cancel membership')).toBeFocused();
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await expect(alert).toBeVisible();
  expect(await read(request, 'requests?method=POST&path=cancel_membership')).toHaveLength(0);
  await page.keyboard.press('Enter');
  await expect.poll(() => read(request, 'requests?method=POST&path=cancel_membership')).toHaveLength(1);
});

test('a customer whose button has gone with its press goes on where it was', async ({ page }) => {
  await openSummary(page);
  await button(page, 'Add a new phone').press('Enter');
  await expect(page.getByRole('textbox', { name: 'Phone number' })).toBeFocused();

  const addresses = page.locator(':focus', { has: button(page, 'Add a new address') });
  const title = page.getByRole('heading', { level: 1 });
  await button(page, 'Add a new address').press('Enter');
  await button(page, 'Cancel').press('Enter');
  await expect(addresses).toBeVisible();
  await page.getByRole('button', { name: /^Edit: Flat 3/ }).press('Enter');
  await button(page, 'Confirm address').press('Enter');
  await expect(addresses).toBeVisible();
  await expect(addresses.filter({ has: title })).toHaveCount(0);

  await next(page);
  await expect(page.getByRole('checkbox', { name: /^I have read/ })).toBeVisible();
  await page.getByRole('button', { name: /^£40.00/ }).press('Enter');
  await button(page, 'Add promo code').press('Enter');
  await page.getByRole('textbox', { name: 'Promo code' }).fill('WELCOME10');
  await button(page, 'Apply').press('Enter');
  const success = 'Promo code applied';
  await expect(page.getByRole('status').filter({ hasText: success })).toHaveCount(1);
  await expect(page.locator(':focus', { has: button(page, 'Remove') })).toBeVisible();
});

test('a press that takes its button away, or uses it up, leaves the keyboard at the place', async ({
  page,
  request,
}) => {
  const focus = page.locator(':focus');
  const menu = page.getByRole('navigation');
  await page.goto('/');
  await button(menu, 'More').press('Enter');
  await button(page, 'Account').press('Enter');
  await expect(page.getByRole('heading', { name: 'Account', level: 1 })).toBeFocused();
  await button(page, 'Add card').press('Enter');
  await expect(focus.filter({ has: page.getByRole('radio', { name: /Visa/ }) })).toBeVisible();
  // What goes with the account stands before the reasons.
  await button(page, 'Delete account').press('Enter');
  await expect(page.getByRole('dialog', { name: 'Delete account' })).toBeFocused();
  await page.keyboard.press('Escape');

  await button(menu, 'Sessions').press('Enter');
  const recording = page.getByRole('main').getByRole('button', { name: /^Sun salutation/ });
  await recording.press('Enter');
  await expect(page.getByRole('region', { name: 'Player' }).getByRole('heading')).toBeFocused();
  await button(page, 'Minimise player').press('Enter');
  await expect(recording).toBeFocused();

  // A question beside its picture shows no title of its own.
  const choice_items = [{ id: 10511, type: 'radio', title: 'On a mat', value: 1 }];
  const place = { id: 1051, type: 'image', positions: ['configurator'], title: 'Your place', value: 1, choice_items };
  await request.post('/control/record', { data: { kind: 'service', id: 105, patch: { choices: [place] } } });
  await page.goto('/?qv_screen=book&qv_element_id=105');
  await expect(page.getByRole('radiogroup', { name: 'Your place' })).toBeFocused();

  await page.goto('/?qv_screen=book&qv_element_id=102');
  const more = button(page, 'More People');
  for (let people = 1; people < 6; people++) await more.press('Enter');
  await expect(more).toBeDisabled();
  await expect(more).toBeFocused();
  await next(page);
  await expect(page.getByRole('heading', { name: 'Time', exact: true })).toBeFocused();
  await button(page, 'Back').press('Enter');
  await expect(page.getByRole('heading', { name: 'How many are you, and for how long?' })).toBeFocused();
});

test('a closed day leads to the next open one, which is told, on to its times and to the payment', async ({
  page,
  request,
}) => {
  const focus = page.locator(':focus');
  const heading = (name: string) => page.getByRole('heading', { name, exact: true });
  await page.goto('/?qv_screen=book&qv_element_id=102');
  await question(page, 'How many are you, and for how long?');
  await next(page);
  await expect(heading('Time')).toBeFocused();
  for (const key of ['Tab', 'Enter']) await page.keyboard.press(key);
  const calendar = page.getByRole('dialog');
  const nextMonth = button(calendar, 'Next month');
  const getX = async () => (await nextMonth.boundingBox())!.x;
  const x = await getX();
  // What helps customers to press it may scroll there, as far as anything does.
  await nextMonth.evaluate((arrow) => arrow.scrollIntoView({ inline: 'center' }));
  expect(await getX()).toBe(x);
  await nextMonth.press('Enter');
  await request.post('/control/rule', { data: { path: 'availability', delay: 1000 } });
  const sunday = calendar.getByRole('button', { name: /^Sunday, 1\d / }).first();
  await sunday.press('Enter');
  // Of what lies below the sign of loading nothing is read out.
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(page.getByRole('main').locator('[inert] [role=status]')).toHaveCount(0);
  await expect(page.getByRole('status').filter({ hasText: /^Next open day: Monday 1\d / })).toBeAttached();

  for (const [key, name] of [
    ['Tab', /^Monday, 1\d /],
    ['ArrowRight', /^Tuesday, 1\d /],
    ['Space', /^Tuesday, 1\d /],
    ['Tab', /^\d\d:\d\d, £.* Tuesday 1\d /],
  ] as const) {
    await page.keyboard.press(key);
    await expect(focus).toHaveAccessibleName(name);
  }
  await page.keyboard.press('Space');
  await expect(focus).toBeChecked();
  for (const name of ['One more thing', 'Contact details', 'Payment']) {
    await next(page);
    await expect(heading(name)).toBeFocused();
  }
});

test('of all that scrolls, Firefox stops only at what holds nothing to press', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Take a seat').evaluate((seat) => {
    const text = 'Breathe in, and out. '.repeat(100);
    seat.insertAdjacentHTML('beforebegin', `<p style="height: 40px; overflow: auto">${text}</p>`);
  });
  /** It stops at each that has no number of its own. */
  const getStops = () =>
    page.locator('#root :not([tabindex])').evaluateAll((elements) =>
      elements
        .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflow))
        .filter((element) => element.scrollWidth > element.clientWidth || element.scrollHeight > element.clientHeight)
        .map(({ tagName }) => tagName),
    );
  const getStopsOfKey = async () => {
    await page.keyboard.down('Tab');
    const stops = await getStops();
    await page.keyboard.up('Tab');
    return stops;
  };
  await expect.poll(getStops).toContain('DIV');
  // More may be loading.
  await expect.poll(getStopsOfKey).toEqual(['P']);
  // Otherwise they would take the focus from the mouse.
  expect(await getStops()).toContain('DIV');
});

test.describe('staff', () => {
  test.use({ customer: 'staff@lumet.test' });

  test('who pick a service by key go on from its field, and look for another one there', async ({ page }) => {
    await page.goto('/?host');
    await button(page, 'A new appointment').press('Enter');
    const field = page.getByRole('textbox', { name: 'Service Name', exact: true });
    const massage = button(page, 'Deep tissue massage');
    await field.focus();
    await expect(massage).toBeVisible();
    for (const key of ['ArrowDown', 'Enter']) await page.keyboard.press(key);
    await expect(massage).toHaveCount(0);
    await expect(field).toHaveValue('Deep tissue massage');
    await expect(field).toBeFocused();
    await page.keyboard.type('yoga');
    await expect(field).toHaveValue('yoga');
    await expect(massage).toHaveCount(0);
    await expect(button(page, 'Yoga at your home')).toBeVisible();
    for (const key of ['ArrowDown', 'Enter']) await page.keyboard.press(key);
    await expect(field).toHaveValue('Yoga at your home');
    await field.click();
    await expect(massage).toBeVisible();
  });
});

test.describe('a visitor', () => {
  test.use({ customer: null });
  test('comes from the welcome into the form, and back', async ({ page }) => {
    await page.goto('/');
    for (const name of ['Sign up', 'Sign in']) {
      await button(page, name).press('Enter');
      await expect(page.getByRole('heading', { name, level: 1 })).toBeFocused();
      await page.goBack();
      await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
    }
  });
});
