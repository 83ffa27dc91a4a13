import { expect, test } from '../fixtures';
import { getPosition } from '../getPosition';

test.use({ viewport: { width: 390, height: 844 }, expectedErrors: /^WebSocket connection|ERR_FAILED/ });

test('a recording whose file can not be had at first plays as soon as it can, pauses and goes on', async ({ page }) => {
  const file = /rain\.wav/;
  let asked = 0;
  await page.route(file, (route) => {
    // Only asks for the content type.
    if (route.request().method() === 'HEAD') return route.continue();
    asked++;
    return route.abort();
  });
  await page.goto('/');
  await page.getByRole('button', { name: 'More', expanded: false }).click();
  await page.getByRole('button', { name: 'Mornings' }).click();
  await expect(page.getByRole('heading', { name: 'Morning practice' })).toBeVisible();
  await page.getByRole('button', { name: /^Rain on leaves/ }).click();
  await expect.poll(() => asked).toBeGreaterThan(1);
  await page.unroute(file);
  await expect.poll(() => getPosition(page)).toBeGreaterThan(1);
  await page.getByRole('button', { name: 'Pause' }).click();
  const play = page.getByRole('button', { name: 'Play', exact: true });
  await expect(play).toBeVisible();
  const paused = await getPosition(page);
  await page.waitForTimeout(1000);
  expect(await getPosition(page)).toBe(paused);
  await play.click();
  await expect.poll(() => getPosition(page)).toBeGreaterThan(paused);
});

for (const legacy_player of [false, true])
  test(`the next recording follows a film without timers and without a press, as behind the lock screen; legacy player: ${legacy_player}`, async ({
    page,
    request,
  }) => {
    await request.post('/control/config', { data: { media_library: { settings: { legacy_player } } } });
    const patch = { url: '/files/breathing.mp4', mime_type: 'video/mp4', type: 'video', duration: 32 };
    await request.post('/control/record', { data: { kind: 'media', id: 601, patch } });
    // In Safari a press allows sound to the element that it starts, and to no other.
    await page.addInitScript(() => {
      const allowed = new WeakSet<HTMLMediaElement>();
      let isPressed = false;
      addEventListener('click', () => (isPressed = true), true);
      const { play } = Object.getOwnPropertyDescriptors(HTMLMediaElement.prototype);
      HTMLMediaElement.prototype.play = async function () {
        if (isPressed) allowed.add(this);
        isPressed = false;
        if (!allowed.has(this)) throw new DOMException('', 'NotAllowedError');
        return play.value!.call(this);
      };
    });
    // A phone takes the lock screen's entry away unless the next one follows in the same moment, and behind the application
    // Android may then refuse that one.
    await page.addInitScript(() => {
      const metadata = Object.getOwnPropertyDescriptor(MediaSession.prototype, 'metadata')!;
      Object.defineProperty(MediaSession.prototype, 'metadata', {
        ...metadata,
        set(value) {
          metadata.set!.call(this, value);
          queueMicrotask(() => this.metadata ?? Object.assign(globalThis, { hasLostEntry: true }));
        },
      });
    });
    await page.clock.install();
    await page.goto('/');
    await page.getByRole('button', { name: 'More', expanded: false }).click();
    await page.getByRole('button', { name: 'Mornings' }).click();
    await expect(page.getByRole('heading', { name: 'Morning practice' })).toBeVisible();
    await page.getByRole('button', { name: /^Sun salutation/ }).click();
    await expect.poll(() => getPosition(page)).toBeGreaterThan(0);
    await page.clock.pauseAt(await page.evaluate(() => Date.now() + 100));
    await page.locator('video').evaluate((film: HTMLVideoElement) => (film.currentTime = film.duration - 0.5));
    const getEntry = () =>
      page.evaluate(() => [navigator.mediaSession.metadata?.title, navigator.mediaSession.playbackState]);
    await expect.poll(getEntry).toEqual(['Body scan', 'playing']);
    expect(await page.evaluate(() => 'hasLostEntry' in globalThis)).toBe(false);
    await expect.poll(() => getPosition(page)).toBeGreaterThan(0);
  });
