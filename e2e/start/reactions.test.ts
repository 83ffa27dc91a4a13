import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';

const home = (page: Page) => page.getByRole('heading', { name: 'Breathe with us' });
const menu = (page: Page, name: string) => page.getByRole('navigation').getByText(name, { exact: true });

/** The browser hides the page and shows it again. */
const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { get: () => state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

test.beforeEach(({ page }) => page.setViewportSize({ width: 390, height: 844 }));

test('a customer whose session the studio has ended comes to the sign-up, and without it back to the menus', async ({
  page,
  request,
}) => {
  await page.goto('/');
  await expect(home(page)).toBeVisible();
  await request.post('/control/session/end');
  await menu(page, 'More').click();
  await page.getByText('Account', { exact: true }).click();
  const register = page.getByRole('button', { name: 'Sign up', exact: true });
  await expect(register).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(home(page)).toBeVisible();
  // The customer is a guest by now, whom the studio refuses nothing.
  await menu(page, 'More').click();
  await expect(page.getByTestId('login')).toBeVisible();
  await expect(register).toHaveCount(0);
});

test('a customer who comes back finds new menus, and what they were typing', async ({ page, request }) => {
  await request.post('/control/config', { data: { application: { settings: { refresh_time: 0 } } } });
  await page.goto('/');
  await menu(page, 'More').click();
  await page.getByText('Account', { exact: true }).click();
  await page.getByRole('button', { name: 'Edit: Name' }).click();
  const name = page.getByRole('textbox', { name: 'First name' });
  await name.fill('Benjamin');
  await page.evaluate(() => {
    const observer = new MutationObserver(() => {
      if (document.querySelector('[role=progressbar]')) console.error('The page shows that it is loading');
    });
    observer.observe(document.body, { subtree: true, childList: true });
  });
  await request.post('/control/record', { data: { kind: 'menu', id: 2, patch: { title: 'Practice' } } });
  await request.post('/control/config', { data: { application: { components: { menu_stack: { more: 'Others' } } } } });
  await leaveAndReturn(page);
  await expect(menu(page, 'Practice')).toBeVisible();
  await expect(menu(page, 'Others')).toBeVisible();
  await expect(name).toHaveValue('Benjamin');
  await expect(name).toBeFocused();
});

test('a customer who has flown to another time zone reads the times of a class there', async ({ page }) => {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setTimezoneOverride', { timezoneId: 'Europe/London' });
  const shown = page.getByText(/^\w{3} \d+ \w{3}, \d\d:\d\d$/).filter({ visible: true });
  await page.goto('/');
  const onPage = await shown.first().innerText();
  await page.getByRole('button', { name: /Morning flow/ }).click();
  await expect(page.getByRole('heading', { name: 'Morning flow' })).toBeVisible();
  const ofClass = await shown.first().innerText();

  await devTools.send('Emulation.setTimezoneOverride', { timezoneId: 'Asia/Tokyo' });
  await leaveAndReturn(page);
  await expect(page.getByText(ofClass)).toHaveCount(0);
  await page.goBack();
  await expect(shown.first()).not.toHaveText(onPage);
});

test('a newer application is announced, and comes back when it has to be taken', async ({ page, request }) => {
  await page.goto('/');
  await expect(home(page)).toBeVisible();
  const update = page.getByRole('heading', { name: 'Update' });
  await request.post('/control/version', { data: { build: 9000, force_update: false } });
  await menu(page, 'Sessions').click();
  await expect(update).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('heading', { name: 'Sessions' })).toBeVisible();
  await request.post('/control/version', { data: { build: 9001, force_update: true } });
  await menu(page, 'Search').click();
  await expect(update).toBeVisible();
  await page.goBack();
  await expect(update).toBeVisible();
});

test('a notification that the customer taps leads to what it is about', async ({ page, request }) => {
  await page.addInitScript(() => localStorage.setItem('push_permission', 'granted'));
  const patch = { preferences: { allow_mk_push_notification: true } };
  await request.post('/control/record', { data: { kind: 'user', id: 2, patch } });
  await page.goto('/');
  await expect(home(page)).toBeVisible();
  const custom = JSON.stringify({ cta_button: { deep_link: 'screen=menu&element_id=30' } });
  await request.post('/control/push', { data: { opened: true, data: { action: 22, custom } } });
  await expect(page.getByRole('heading', { name: 'Seven calm evenings' })).toBeVisible();
});
