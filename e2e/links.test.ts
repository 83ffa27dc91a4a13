import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { receiveLink } from './receiveLink';
import { startQuietly } from './startQuietly';

test.use({ viewport: { width: 390, height: 844 } });

const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const menu = (page: Page, name: string) => page.getByRole('navigation').getByRole('button', { name });
const evenings = (page: Page) => page.getByRole('button', { name: /Seven calm evenings/ });

test('a slow page does not pull the customer back from where they have gone since', async ({ page, request }) => {
  const answered = page.waitForResponse('**/menus/30/content');
  await request.post('/control/rule', { data: { path: 'menus/30/content', delay: 3000 } });
  await page.goto('/');
  const asked = page.waitForRequest('**/menus/30/content');
  await evenings(page).click();
  await asked;
  await menu(page, 'More').click();
  await expect(page.getByTestId('languages')).toBeVisible();
  await page.goBack();
  // Nothing is on its way any more.
  await expect(evenings(page)).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await answered;
  await page.waitForTimeout(500);
  await expect(evenings(page)).toBeVisible();
  await evenings(page).click();
  await expect(title(page, 'Seven calm evenings')).toBeVisible();
});

test('each linked page is one step back and one screen view, and comes in a new language', async ({
  page,
  request,
}) => {
  const write = (text: string) => {
    const item = { deep_link: 'screen=menu&element_id=31', content: { after: [{ type: 'title', text }] } };
    const answer = { data: [{ template: 'list', content: { items: [item] } }] };
    return request.post('/control/rule', { data: { path: 'menus/30/content', answer } });
  };
  await write('On');
  await page.goto('/');
  await evenings(page).click();
  await page.getByRole('button', { name: 'On', exact: true }).click();
  await expect(title(page, 'A kinder back')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(title(page, 'Seven calm evenings')).toBeVisible();

  const { data } = await (await request.get('/control/requests?method=POST&path=resource_events')).json();
  const views = data.map((entry: any) => entry.data.data?.view_path ?? entry.data.view_path);
  expect(views.slice(0, 3)).toEqual(['home?id=1', 'menu?id=30', 'menu?id=31']);

  await request.post('/control/record', { data: { kind: 'menu', id: 30, patch: { title: 'Sieben ruhige Abende' } } });
  await write('Weiter');
  await menu(page, 'More').click();
  await page.getByTestId('languages').click();
  await page.getByText('Deutsch').click();
  await expect(menu(page, 'Mehr')).toBeVisible();
  await page.goBack();
  await page.goBack();
  await expect(title(page, 'Sieben ruhige Abende')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Weiter' })).toBeVisible();
});

const alert = (page: Page) => page.getByRole('alertdialog');
const home = (page: Page) => title(page, 'Breathe with us');
const playing = (page: Page) => page.getByRole('button', { name: 'Minimise player' });

test('a shared recording opens in the player, at the start and while the application runs', async ({
  page,
  baseURL,
}) => {
  await page.goto(`/?url=${encodeURIComponent(`${baseURL}/media?id=601`)}`);
  await expect(playing(page)).toBeVisible();
  await page.goto('/');
  await expect(home(page)).toBeVisible();
  await receiveLink(page, '/media?id=601');
  await expect(playing(page)).toBeVisible();
});

test('a link opens what it names over the menus, or says why not', async ({ page }) => {
  await page.goto('/');
  await expect(home(page)).toBeVisible();
  await receiveLink(page, '/?qv_screen=event&qv_element_id=701');
  await expect(title(page, 'Morning flow')).toBeVisible();
  await receiveLink(page, '/?qv_screen=event&qv_element_id=799');
  await expect(alert(page)).toBeVisible();
  await alert(page).getByRole('button').click();
  await expect(home(page)).toBeVisible();
  // Customers who are signed in have no use for it.
  await receiveLink(page, '/?qv_screen=login');
  await page.waitForTimeout(1000);
  await expect(home(page)).toBeVisible();
});

test.describe('a guest', () => {
  test.use({ customer: null });

  test('whom an old link can not sign in stays who they were, and a new one signs them in', async ({
    page,
    request,
    baseURL,
  }) => {
    await startQuietly(page.context(), baseURL!, { guest: true });
    await page.goto('/');
    await expect(title(page, 'Welcome to Lumet')).toBeVisible();
    // Once at the welcome, and once where a refused session leads to the sign-up.
    for (const session of ['over', 'invented']) {
      await receiveLink(page, `/?qv_payload[authorization]=${session}`);
      await expect(alert(page)).toContainText('Please sign in again.');
      await alert(page).getByRole('button').click();
      await page.waitForTimeout(1000);
      await expect(home(page)).toBeVisible();
    }

    const { data } = await (await request.post('/control/session', { data: { email: 'anna@lumet.test' } })).json();
    await receiveLink(page, `/?qv_payload[authorization]=${data.sid}`);
    await menu(page, 'More').click();
    await expect(page.getByText('Anna Reed')).toBeVisible();
  });

  test('comes to what a link names once they have left the welcome', async ({ page }) => {
    await page.goto('/');
    await expect(title(page, 'Welcome to Lumet')).toBeVisible();
    await receiveLink(page, '/?qv_screen=event&qv_element_id=701');
    await page.getByRole('button', { name: 'Close' }).click();
    await expect(title(page, 'Morning flow')).toBeVisible();
  });
});
