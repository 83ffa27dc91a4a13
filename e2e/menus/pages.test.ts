/*
 * Tests a page of sixty sections on a touch screen: only part of it is drawn at first, more
 * follows on scrolling, and pulling it down at the top loads it again. The answers come from a
 * route inside the test, so the titles tell which load a section belongs to.
 */
import { expect, test } from '../fixtures';

test.use({ hasTouch: true, viewport: { width: 390, height: 844 } });

test('a long page is drawn as the customer comes near, and reloads when it is pulled', async ({ page }) => {
  let title = 'Session';
  // The title is read when a request is answered. Changing it later leaves the drawn sections
  // alone and shows up only after a reload.
  await page.route('**/menus/1/content', async (route) => {
    const data = Array.from({ length: 60 }, (_, place) => ({
      template: 'text',
      content: { title: `${title} ${place}`, text: 'Ten quiet minutes.' },
    }));
    await route.fulfill({ json: { data } });
  });
  await page.goto('/');
  const sections = page.getByRole('heading');
  await expect(page.getByText('Session 0')).toBeVisible();
  // Enough for the window and the next swipe, however often the page measures itself.
  await expect.poll(() => sections.count()).toBeGreaterThan(9);
  expect(await sections.count()).toBeLessThan(40);
  await page.getByText('Session 9', { exact: true }).scrollIntoViewIfNeeded();
  await page.mouse.move(195, 400);
  // The page grows while it is scrolled, so one turn of the wheel may not reach the end. The turns
  // are repeated until section 59 is in view.
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(page.getByText('Session 59')).toBeInViewport({ timeout: 50 });
  }).toPass({ intervals: [50] });

  title = 'New session';
  // Not by the wheel, which pulls as well once the page stands at its top.
  await page.getByText('Session 0', { exact: true }).evaluate((first) => first.scrollIntoView({ block: 'end' }));
  const touch = await page.context().newCDPSession(page);
  // Without y the list of touches is empty, as the end of a touch requires.
  const move = (type: string, y?: number) =>
    touch.send('Input.dispatchTouchEvent', { type: type as 'touchMove', touchPoints: y ? [{ x: 195, y }] : [] });
  await expect(page.getByText('Session 0', { exact: true })).toBeInViewport();
  await move('touchStart', 200);
  // Fourteen moves from 220 to 480, which make a pull of 280 from the start at 200.
  for (let y = 220; y < 500; y += 20) await move('touchMove', y);
  await move('touchEnd');
  await expect(page.getByText('New session 0', { exact: true })).toBeVisible();
});
