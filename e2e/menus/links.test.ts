/*
 * Browser tests of how pages open, close and stay when the customer follows a link inside the
 * application or one that reaches it from outside, all in a phone-sized window. Special states are
 * arranged on the server through /control requests or by a held route, and must be in place before
 * the page asks for them. A link then comes in through the url parameter of the address or through
 * receiveLink, and the heading, alert or player on screen tells where it led. The customer option
 * in the describe blocks decides who is using the application; the locators between the tests are
 * shared by those below them.
 */
import type { Page, Route } from '@playwright/test';
import { APPLICATION_TOKEN } from '../../server/studio';
import { createGate } from '../createGate';
import { expect, openAsGuest, read, test } from '../fixtures';
import { holdTimers, TOAST_TIME } from '../holdTimers';
import { receiveLink } from '../receiveLink';

test.use({ viewport: { width: 390, height: 844 } });

const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/**
 * Looks inside the navigation, so that a button of the same name on the page is not taken for a
 * menu entry.
 */
const menu = (page: Page, name: string) => page.getByRole('navigation').getByRole('button', { name });
/**
 * The pattern needs to match just a part of the button's name, whatever else the button says.
 */
const evenings = (page: Page) => page.getByRole('button', { name: /Seven calm evenings/ });

test('a slow page does not pull the customer back from where they have gone since', async ({ page }) => {
  // Created before the request can go out, but awaited after the gate opens: awaiting it here
  // would block, as the answer is held back until then.
  const answered = page.waitForResponse('**/menus/30/content');
  const line = createGate();
  // Keeps the request waiting at the gate. With times set to 1 this holds for the first request
  // alone, so the second press at the end of the test gets its page without the gate.
  const hold = async (route: Route) => {
    await line.opened;
    await route.continue();
  };
  await page.route('**/menus/30/content', hold, { times: 1 });
  await page.goto('/');
  // Listening starts before the click, because a request sent during the click would otherwise be
  // missed. Awaiting it afterwards makes sure that the page has been asked for before the customer
  // goes elsewhere.
  const asked = page.waitForRequest('**/menus/30/content');
  await evenings(page).click();
  await asked;
  await menu(page, 'More').click();
  await expect(page.getByTestId('languages')).toBeVisible();
  await page.goBack();
  // Nothing is on its way any more.
  await expect(evenings(page)).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  line.open();
  await answered;
  // That something does not happen can only be seen by giving it time. Without this pause the next
  // check would pass before the late page had a chance to open.
  await page.waitForTimeout(500);
  await expect(evenings(page)).toBeVisible();
  await evenings(page).click();
  await expect(title(page, 'Seven calm evenings')).toBeVisible();
});

test('each linked page is one step back and one screen view, and comes in a new language', async ({
  page,
  request,
}) => {
  // Replaces the content of page 30 by a list with one item that leads to page 31. The text
  // becomes the name of the button that the test looks for, so a second call with another text
  // shows whether the content was fetched again.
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

  const data = await read(request, 'requests?method=POST&path=resource_events');
  // The path may lie one level deeper in the recorded body; the outer one is the fallback.
  const views = data.map((entry: any) => entry.data.data?.view_path ?? entry.data.view_path);
  // One view for each screen opened so far. If page 30 were counted twice, the list would begin
  // with home, 30, 30 and fail. The slice leaves out what the step back may have added.
  expect(views.slice(0, 3)).toEqual(['home?id=1', 'menu?id=30', 'menu?id=31']);

  // The new title and button text are on the server before the language changes, so the page can
  // show them only if it is loaded again after the change.
  await request.post('/control/record', { data: { kind: 'menu', id: 30, patch: { title: 'Sieben ruhige Abende' } } });
  await write('Weiter');
  await menu(page, 'More').click();
  await page.getByTestId('languages').click();
  await page.getByText('Deutsch').click();
  await expect(menu(page, 'Mehr')).toBeVisible();
  // The first step leaves the languages, the second the More page. Page 30 was open beneath them
  // and has to come in the new language without being opened again.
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
  // The link has a query of its own, so it is encoded to travel as one value. Here it is a full
  // address, while receiveLink below gets just the path.
  await page.goto(`/?url=${encodeURIComponent(`${baseURL}/media?id=601`)}`);
  await expect(playing(page)).toBeVisible();
  // A fresh load ends the first player; otherwise the check after receiveLink could pass on the
  // player that was already open.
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
  // No class is expected under this number. Once the alert is closed the home page has to show,
  // not the class that the link before had opened.
  await receiveLink(page, '/?qv_screen=event&qv_element_id=799');
  await expect(alert(page)).toBeVisible();
  await alert(page).getByRole('button').click();
  await expect(home(page)).toBeVisible();
  // Customers who are signed in have no use for a link to the sign-in.
  await receiveLink(page, '/?qv_screen=login');
  // The link is to be ignored, so the test waits a second for a sign-in screen that must not come;
  // the home page is visible before the link, too.
  await page.waitForTimeout(1000);
  await expect(home(page)).toBeVisible();
});

/** Once a link has signed her in. */
async function findAnna(page: Page): Promise<void> {
  // Has to be called while the message about the sign-in still shows. Both callers therefore use
  // holdTimers with TOAST_TIME before they hand over the link.
  await expect(page.getByText('You are signed in as anna@lumet.test.')).toBeVisible();
  // The menus open anew, and may do so after the press.
  await expect(async () => {
    await menu(page, 'More').click();
    // The short limit ends an attempt whose press was lost when the menus opened anew, so that
    // toPass can press again.
    await expect(page.getByText('Anna Reed')).toBeVisible({ timeout: 2000 });
  }).toPass();
}

test.describe('a guest who has been there before', () => {
  test.use({ customer: 'guest' });

  test('whom an old link can not sign in stays who they were, and a new one signs them in', async ({
    page,
    request,
  }) => {
    await page.goto('/');
    await expect(title(page, 'Welcome to Lumet')).toBeVisible();
    // Once at the welcome, and once where a refused session leads to the sign-up.
    for (const session of ['over', 'invented']) {
      await receiveLink(page, `/?qv_payload[authorization]=${session}`);
      await expect(alert(page)).toContainText('Please sign in again.');
      await alert(page).getByRole('button').click();
      // Leaves time for a late change of screen, which would otherwise come after the check of the
      // home page.
      await page.waitForTimeout(1000);
      await expect(home(page)).toBeVisible();
    }

    // Makes a valid session on the server. Its sid goes into the same parameter as the two refused
    // values above, so the value alone makes the difference.
    const { data } = await (await request.post('/control/session', { data: { email: 'anna@lumet.test' } })).json();
    await holdTimers(page, TOAST_TIME);
    await receiveLink(page, `/?qv_payload[authorization]=${data.sid}`);
    await findAnna(page);
  });

  test('reads whose account a link leads to, and is asked first once they have saved something', async ({
    page,
    request,
  }) => {
    await page.goto('/');
    await page.getByRole('button', { name: 'Close' }).click();
    await menu(page, 'More').click();
    // With the sid read from the page, the requests below act for the same guest but go past the
    // page. The phone number saved this way is what makes the link ask first: in the test before,
    // where nothing is saved, the link signs the guest in without a question.
    const headers = {
      'X-Client-Token': APPLICATION_TOKEN,
      Authorization: await page.evaluate<string>('initParams.state.sid'),
    };
    // From another device.
    await request.post('/api/client/phones', { headers, data: { value: '+447700900300' } });
    await request.post('/api/client/request_auto_login_token', { headers, data: { email: 'anna@lumet.test' } });
    const mails = await read(request, 'mails?to=anna@lumet.test');

    // The newest mail is the one just asked for. Its link is used twice in this test, so declining
    // the first time must not use it up.
    await receiveLink(page, mails.at(-1).link);
    await expect(alert(page)).toContainText('Do you want to sign in as anna@lumet.test?');
    // Escape counts as a no: the login row is still there, so the guest has not been signed in.
    await page.keyboard.press('Escape');
    await expect(alert(page)).toBeHidden();
    await expect(page.getByTestId('login')).toBeVisible();

    await holdTimers(page, TOAST_TIME);
    await receiveLink(page, mails.at(-1).link);
    await alert(page).getByRole('button', { name: 'Yes' }).click();
    await findAnna(page);
  });
});

test.describe('a guest', () => {
  test.use({ customer: null });

  test('comes to what a link names once they have left the welcome', async ({ page }) => {
    await page.goto('/');
    await expect(title(page, 'Welcome to Lumet')).toBeVisible();
    // The link comes while the welcome is still open. It has to be kept until Close is pressed,
    // and then open without being handed over again.
    await receiveLink(page, '/?qv_screen=event&qv_element_id=701');
    await page.getByRole('button', { name: 'Close' }).click();
    await expect(title(page, 'Morning flow')).toBeVisible();
  });

  test('who takes a place and signs in by a mailed link is back at the class', async ({ page, request }) => {
    await openAsGuest(page);
    await page.getByRole('button', { name: /Morning flow/ }).click();
    await page.getByRole('button', { name: 'Take a place' }).click();
    await alert(page).getByRole('button', { name: 'Yes' }).click();
    await expect(page.getByRole('textbox', { name: 'Email' })).toBeVisible();
    const { data } = await (await request.post('/control/session', { data: { email: 'frank@lumet.test' } })).json();
    // The link takes the place of the sign-in form that is open. The booking begun before it has
    // to finish by itself: the alert reports the place, and the class then offers to leave it.
    await receiveLink(page, `/?qv_payload[authorization]=${data.sid}`);
    await expect(alert(page)).toContainText('Your place is reserved.');
    await alert(page).getByRole('button').click();
    await expect(page.getByRole('button', { name: 'Leave the class' })).toBeVisible();
  });
});

test('customers are asked before a link signs them out', async ({ page, baseURL }) => {
  await page.goto(`/?url=${encodeURIComponent(`${baseURL}/referral/ANNA25`)}`);
  await expect(alert(page)).toContainText('This invitation is for new customers.');
  // Declining keeps the customer signed in and leads to the home page.
  await alert(page).getByRole('button', { name: 'No' }).click();
  await expect(home(page)).toBeVisible();

  await menu(page, 'More').click();
  await receiveLink(page, '/?qv_screen=logout');
  await alert(page).getByRole('button', { name: 'No' }).click();
  // The name on the More page shows that the no left the session alone. The same link is then sent
  // again and accepted, after which the login row appears.
  await expect(page.getByText('Ben Cole')).toBeVisible();
  await receiveLink(page, '/?qv_screen=logout');
  await alert(page).getByRole('button', { name: 'Yes' }).click();
  await expect(home(page)).toBeVisible();
  await menu(page, 'More').click();
  await expect(page.getByTestId('login')).toBeVisible();
});

test.describe('before the menus', () => {
  // Matches messages that begin with "WebSocket connection" or contain 503 anywhere, since the
  // anchor belongs to the first alternative alone. The 503 is the answer that the first test below
  // asks for.
  test.use({ expectedErrors: /^WebSocket connection|503/ });

  test('the latest link waits for them, also while the start stands still', async ({ page, request }) => {
    // The failed menus stop the start at an alert. The rule gives no number of times, and the test
    // counts on the next try getting through.
    await request.post('/control/rule', { data: { path: 'menus', status: 503 } });
    await page.goto('/');
    await expect(alert(page)).toContainText('Please connect to network and try again!');
    // Two links come while the start stands still, and the later one replaces the earlier. That is
    // why Back leads from the class to the home page and not to the recording.
    await receiveLink(page, '/media?id=601');
    await receiveLink(page, '/?qv_screen=event&qv_element_id=701');
    await alert(page).getByRole('button', { name: 'Try again' }).click();
    await expect(title(page, 'Morning flow')).toBeVisible();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(home(page)).toBeVisible();
  });

  test('a link and a notification that are tapped during the film open after it', async ({ page, request }) => {
    // The loop below loads the page twice and needs the film both times; a maximum of 5 leaves
    // room for that.
    await request.post('/control/config', { data: { application: { settings: { max_intro_open_times: 5 } } } });
    const patch = { preferences: { allow_mk_push_notification: true } };
    await request.post('/control/record', { data: { kind: 'user', id: 2, patch } });
    // Runs before the page's own scripts on both loads, so the permission is already there when
    // the application starts.
    await page.addInitScript(() => localStorage.setItem('push_permission', 'granted'));
    const custom = JSON.stringify({ cta_button: { deep_link: 'screen=event&element_id=701' } });
    // Functions, so that nothing is sent until the loop calls them, after a fresh load and with
    // the film open. Both lead to class 701.
    const tap = [
      () => request.post('/control/push', { data: { opened: true, data: { action: 22, custom } } }),
      () => receiveLink(page, '/?qv_screen=event&qv_element_id=701'),
    ];
    for (const open of tap) {
      await page.goto('/');
      await expect(page.getByRole('button', { name: 'Close' })).toBeVisible();
      await page.waitForTimeout(1000); // the start attaches its watches
      await open();
      await page.waitForTimeout(1000);
      // The film must still be there a second after the tap, so the link has waited. Being
      // attached is enough, as the title need not be visible while the film plays. Going back then
      // leaves the film and lets the class open.
      await expect(title(page, 'Intro')).toBeAttached();
      await page.goBack();
      await expect(title(page, 'Morning flow')).toBeVisible();
    }
  });
});
